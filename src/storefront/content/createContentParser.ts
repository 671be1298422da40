import { constants } from '@/api/constants';

import type { ContentComponent, ContentSearchResponse } from './requests';

/** The answer contains the entries of all environments. */
const getRelevantEntryFromContentRes = (response?: ContentSearchResponse | null) =>
  response?.entries?.find(({ environmentCode }) => environmentCode === constants.environmentCode);

const isCustomComponent = ({ type }: ContentComponent): boolean => type === 'custom';
const isListComponent = ({ type }: ContentComponent): boolean => type === 'list';

/** Makes the record of a custom component of one type. */
type Converter<Module> = (component: ContentComponent) => Module;

/**
 * Makes the parser of a page that editors put together. It finds the entry for this environment and turns its
 * components into records, in their order and however deep they stand in lists. Types without a converter are left
 * out. A page without any record is as good as none.
 */
export function createContentParser<Module>(converters: Readonly<Record<string, Converter<Module>>>) {
  const convert = (component: ContentComponent): Module[] => {
    if (isListComponent(component)) return (component.components ?? []).flatMap(convert);
    const { customType = '' } = component;
    const isKnown = isCustomComponent(component) && Object.hasOwn(converters, customType);
    return isKnown ? [converters[customType]!(component)] : [];
  };

  return (response?: ContentSearchResponse | null): Module[] | undefined => {
    const modules = getRelevantEntryFromContentRes(response)?.components.flatMap(convert) ?? [];
    return modules.length > 0 ? modules : undefined;
  };
}
