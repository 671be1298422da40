import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { GracefulImage } from '@/components/atoms/GracefulImage';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { getStringFlagValue } from '@/featureFlags/flags';
import { getDimensionsFromAspectRatio } from '@/localization/format/measures';
import { toTitleCase } from '@/localization/format/names';
import { commonTexts } from '@/localization/texts/commonTexts';
import { getWebViewByKeyword } from '@/localization/webPages';
import { rootNavigate } from '@/navigation/rootNavigation';
import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { getImageSource } from '@/styles/records';

type Props = {
  /** Where the banner stands. */
  source: string;
  /** Without these it has texts of its own; an empty one stays empty. */
  title?: string;
  body?: string;
  /** `aspectRatio` is the width for a height of 1. */
  image?: { aspectRatio: number; source: string };
  style?: StyleProp<ViewStyle>;
};

const IMAGE_WIDTH = 74;

const getDefaultTitle = () =>
  commonTexts.formatString(commonTexts.referAFriendBannerTitle, {
    amount: getStringFlagValue('referAFriendBannersEarningAmount'),
  });

function handleReferAFriendBannerTap(source: string) {
  const { url, label } = getWebViewByKeyword('refer');
  logEventWithParams('referAFriendTap', { source });
  rootNavigate('WebViewScreen', {
    url: `${url}?traffic_source=${encodeURIComponent(source)}`,
    label: toTitleCase(label),
  });
}

/** Leads to the page on which shoppers invite their friends. */
export const ReferAFriendBanner = ({ source, title, body, image, style }: Props) => (
  <OpTouch onPress={() => handleReferAFriendBannerTap(source)} style={[styles.banner, style]}>
    {image ? (
      <GracefulImage
        source={getImageSource(image.source)}
        style={getDimensionsFromAspectRatio({ aspectRatio: image.aspectRatio, desiredWidth: IMAGE_WIDTH })}
      />
    ) : (
      <MKImage dimensions={styles.dollarBill} image="dollarBill" resizeMode="contain" />
    )}
    <MKView style={styles.texts}>
      <MKText bold color="gray101s" text={title ?? getDefaultTitle()} />
      <MKText color="gray101s" size={4} text={body ?? commonTexts.referAFriendBannerText} />
    </MKView>
    <MKImage image="grayRightArrow" resizeMode="contain" size={14} />
  </OpTouch>
);

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    backgroundColor: Colors.white248s,
    flexDirection: 'row',
    gap: DEFAULT_PAD_VERTICAL,
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL,
    paddingVertical: DEFAULT_PAD_VERTICAL,
    width: WIDTH,
  },
  dollarBill: { height: 44, width: IMAGE_WIDTH },
  texts: { flexShrink: 1, flexGrow: 1 },
});
