import { MKText } from '@/components/atoms/MKText';
import type { ColorName } from '@/styles/colors';

import { getNumAuthScreens } from './slideOrder';

type Props = { slideNum: number; testID: string; color?: ColorName };

/** The number of the slide, such as "2/4". */
export const SlideCounter = ({ slideNum, testID, color = 'gray101s' }: Props) => (
  <MKText
    color={color}
    mTpx={16}
    size={3}
    testID={testID}
    text={`${slideNum}/${getNumAuthScreens()}`}
    textAlign="center"
  />
);
