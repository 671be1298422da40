import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { getLanguage } from '@/localization/locale';

import type { HomeTabParams } from '../routeParams';
import { homeTabRoutes } from './homeTabRoutes';

type Props = { routeName: keyof HomeTabParams; focused: boolean; text: string };

/** A tab's picture. A Chinese label is short enough to stand beside it. */
export function TabBarIcon({ routeName, focused, text }: Props) {
  const { icon, focusedIcon } = homeTabRoutes[routeName];
  const color = focused ? 'red' : 'gray101s';
  const image = { image: focused ? focusedIcon : icon, resizeMode: 'contain', tintColor: color } as const;

  if (getLanguage() !== 'zh') return <MKImage {...image} size={22} alignSelf="center" />;
  return (
    <MKView flexDirection="row" alignItems="center" justifyContent="center">
      <MKImage {...image} />
      <MKText
        allowFontScaling={false}
        text={text}
        size={2}
        bold={focused}
        color={color}
        flexShrink={0}
        textAlign="center"
        mLpx={4}
      />
    </MKView>
  );
}
