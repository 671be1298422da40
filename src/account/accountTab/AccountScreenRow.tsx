import type { ReactElement } from 'react';

import { logEventWithParams } from '@/analytics/events';
import { MKImage } from '@/components/atoms/MKImage';
import type { MKImageProps } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { getCatalogRegion, getLanguage } from '@/localization/locale';
import { accountScreenRowTexts } from '@/localization/texts/accountScreenRowTexts';
import type { AccountRowItem } from '@/localization/texts/accountScreenRowTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';

import { MKTappableRow } from './MKTappableRow';

type Props = AccountRowItem & {
  /** Takes the place of opening the row's screen or page. */
  onPress?: () => void;
  renderRight?: () => ReactElement;
  /** The picture on the left. */
  mkImageProps?: MKImageProps;
};

/** The tab's container has the horizontal padding. */
const NO_INSET = { paddingHorizontal: 0 };

export function AccountScreenRow({ label, url, screen, onPress, renderRight, mkImageProps }: Props) {
  const { navigate } = useRootNavigation();

  const open = () => {
    const isRegion = label === accountScreenRowTexts.region;
    logEventWithParams('accountRowTap', {
      rowName: label,
      url: url ?? '',
      currentRegion: isRegion ? getCatalogRegion() : '',
      language: isRegion ? getLanguage() : '',
    });
    if (onPress) onPress();
    else if (screen) navigate(screen.name);
    else if (url) navigate('WebViewScreen', { url, label });
  };
  return (
    <MKTappableRow
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={open}
      RightElement={renderRight?.()}
      style={NO_INSET}>
      <MKView alignItems="center" flexDirection="row" flexShrink={1}>
        {mkImageProps && <MKImage resizeMode="contain" {...mkImageProps} />}
        <MKText color="gray101s" flexShrink={1} text={label} textTransform="capitalize" />
      </MKView>
    </MKTappableRow>
  );
}
