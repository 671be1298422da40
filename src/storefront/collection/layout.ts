import { StyleSheet } from 'react-native';

import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

/** What the modules of a collection share. */
export const CURATED_COMPONENTS_INTER_SPACING = 32;
export const CURATED_COMPONENT_HORIZONTAL_PADDING = 16;

export const CollectionStyles = StyleSheet.create({
  module: { backgroundColor: Colors.white, paddingTop: CURATED_COMPONENTS_INTER_SPACING },
  /** Between the parts of a module. */
  parts: { rowGap: 10 },
});

const ASPECT_RATIO = 16 / 9;

export const mediaWidth = WIDTH - 2 * DEFAULT_PAD_HORIZONTAL;
export const mediaHeight = mediaWidth / ASPECT_RATIO;
