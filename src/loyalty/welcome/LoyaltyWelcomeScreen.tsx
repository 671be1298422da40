import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logEvent } from '@/analytics/events';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { LoyaltyBoxedImage, TEST_IDS } from '@/components/atoms/LoyaltyBoxedImage';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { goBack, rootNavigate } from '@/navigation/rootNavigation';
import { plainStorage } from '@/platform/plainStorage';
import { contentQuery } from '@/storefront/content/contentQuery';
import { Colors } from '@/styles/colors';
import { convertHeight } from '@/styles/dimensions';

import { parseLoyaltyCMSDataToComponentData } from '../content';
import type { SectionData } from '../content';
import { GoldButton, SerifText } from '../look';
import { WELCOME_SEEN_KEY } from './showLoyaltyWelcome';

type Welcome = SectionData<'loyalty-welcome'>;

const BUILT_IN: Welcome = {
  title: 'Welcome to Vantrel',
  body: "Thank you for joining Vantrel, Mirelka' exclusive loyalty program. Now you can start enjoying the benefits of Vantrel. The more you shop with Mirelka, the more perks you earn.",
  ctaButtonTitle: 'LEARN MORE',
  startShoppingButtonTitle: 'Start Shopping',
  image: { source: '', alt: '', aspectRatio: 1 },
};

function useWelcome() {
  const { data, isLoading } = useQuery({
    ...contentQuery('loyalty-welcome', 'loyalty-welcome'),
    select: parseLoyaltyCMSDataToComponentData,
  });
  const [first] = data ?? [];
  return { welcome: first?.name === 'loyalty-welcome' ? first : BUILT_IN, isLoading };
}

/** Greets a member of the loyalty programme, once on each device. */
export function LoyaltyWelcomeScreen() {
  const { welcome, isLoading } = useWelcome();
  const { top } = useSafeAreaInsets();

  useEffect(() => {
    plainStorage.write(WELCOME_SEEN_KEY, 'true').catch(() => undefined);
  }, []);

  const close = () => {
    logEvent('loyaltyWelcomeClose');
    goBack();
  };
  return (
    <MKScrollView contentContainerStyle={{ paddingTop: top }} style={styles.page}>
      <OpTouch
        accessibilityLabel="Close"
        alignSelf="flex-end"
        onPress={close}
        pAllpx={16}
        testID={TEST_IDS.closeButton}>
        <MKImage image="closeXLoyalty" />
      </OpTouch>
      {isLoading ? (
        <MKView alignItems="center" pVpx={convertHeight(150)}>
          <LoadingSpinner />
        </MKView>
      ) : (
        <WelcomeContent {...welcome} />
      )}
    </MKScrollView>
  );
}

function WelcomeContent({ image, title, body, ctaButtonTitle, startShoppingButtonTitle }: Welcome) {
  const learnMore = () => {
    logEvent('loyaltyWelcomeLearnMore');
    rootNavigate('LoyaltyLandingScreen');
  };
  const startShopping = () => {
    logEvent('loyaltyWelcomeStartShopping');
    goBack();
  };
  return (
    <>
      <LoyaltyBoxedImage imageUri={image.source} pVpx={16} />
      <MKView pVpx={16} useDefaultPadX>
        <SerifText accessibilityRole="header" color="loyaltyPrimary" hOrP="h" size={5} text={title} />
        <MKText color="gray101s" fontWeight="400" lineHeight={24} mTpx={12} text={body} />
        <GoldButton alignSelf="flex-start" mTpx={24} onPress={learnMore} text={ctaButtonTitle} />
        <MKText
          alignSelf="flex-start"
          color="loyaltyPrimary"
          mTpx={8}
          onPress={startShopping}
          pVpx={12}
          text={startShoppingButtonTitle}
          underline
        />
      </MKView>
    </>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: Colors.gray239s } });
