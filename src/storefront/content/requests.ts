import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { list, maybe, number, orElse, record, recordOf, text } from '@/api/shapes';
import type { Shape, ValueOf } from '@/api/shapes';
import type { Query } from '@/api/urlParts';
import { getLanguageCodeForContentAPI, getLocalizationHeaders } from '@/localization/locale';

type Value = string | number | boolean | null;

/** A node of a page's content. Editors can leave every field empty except `type`. */
export interface ContentComponent {
  /** "custom", "list", or one of the kinds that hold a value. */
  type: string;

  /** Custom components. */
  customType?: string;
  /** The editor's label. */
  name?: string;
  fields?: Partial<Record<string, ContentComponent>>;
  displayOptions?: Partial<Record<string, string>>;

  /** Lists. */
  components?: ContentComponent[];

  /** Plain values. */
  value?: Value;
  /** Links. */
  url?: string;
  text?: string;
  /** Dates. */
  utcDate?: string;
  /** References to something in the catalogue. */
  facets?: { key: string; value: string }[];
  /** Pictures. */
  alt?: string;
  assets?: { source: string; width: number; height: number }[];
  /** Videos. */
  provider?: string;
  source?: string;
}

const isPlain = (value: unknown): value is Value => value === null || typeof value !== 'object';

const componentShape: Shape<ContentComponent> = value =>
  record({
    type: text,
    customType: maybe(text),
    name: maybe(text),
    fields: maybe(recordOf(componentShape)),
    displayOptions: maybe(recordOf(text)),
    components: maybe(list(componentShape)),
    value: content => (isPlain(content) ? content : undefined),
    url: maybe(text),
    text: maybe(text),
    utcDate: maybe(text),
    facets: maybe(list(record({ key: text, value: text }))),
    alt: maybe(text),
    assets: maybe(list(record({ source: text, width: orElse(number, 0), height: orElse(number, 0) }))),
    provider: maybe(text),
    source: maybe(text),
  })(value);

/** On entries about a product `contentTypeCode` tells which of its attributes this is. */
const contentSearchShape = record({
  entries: maybe(
    list(
      record({
        environmentCode: orElse(text, ''),
        contentTypeCode: maybe(text),
        components: list(componentShape),
      }),
    ),
  ),
});
export type ContentSearchResponse = ValueOf<typeof contentSearchShape>;

/** The content service takes the region as a parameter only. */
const searchContent = (name: string, query: Query, headers = {}) =>
  request({ name, path: constants.url_paths.content.search, query, headers, answer: contentSearchShape });

/** Reads what the editors have published, such as `{ codes: ['mobile-home-v2'] }`. */
export const fetchContent = (params: Query = {}) =>
  searchContent('fetchContent', {
    ...params,
    environmentCode: constants.environmentCode,
    'target.language': getLanguageCodeForContentAPI(),
  });

/** Reads the attributes of products, an entry for each; `codes` are the products' ids. */
export const fetchProductAttributeContent = (params: Query) =>
  searchContent(
    'fetchProductAttributeContent',
    { spaceCode: 'mk_products', 'target.language': getLanguageCodeForContentAPI().toLowerCase(), ...params },
    getLocalizationHeaders(),
  );
