import { queryClient } from '@/api/queryClient';
import { preparePicture } from '@/platform/picture';

import { homeContentQuery } from './homeContent';
import { parseHomeCMSDataToComponentData } from './homeModules';

/** Loads the first slide's picture, the largest on the tab, as soon as the content tells of it. */
export function prepareFirstPicture(): void {
  const modules = parseHomeCMSDataToComponentData(queryClient.getQueryData(homeContentQuery.queryKey));
  const carousel = modules?.find(module => module.name === 'carousel');
  const source = carousel?.slides[0]?.image.source;
  if (source) preparePicture({ uri: source });
}
