import { StyleSheet, View } from 'react-native';

import { LoyaltyBoxedImage } from '@/components/atoms/LoyaltyBoxedImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { FootMark } from '@/components/atoms/PageEnd';
import { IOS } from '@/platform/device';
import { ContentPicture } from '@/storefront/modules/ContentPicture';
import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';
import { LOYALTY_FONT_FAMILY_BOLD } from '@/styles/fonts';

import type { SectionData } from '../content';
import { GoldButton, SerifText } from '../look';
import type { LoyaltyUserDetails } from '../requests';

/** Sections of the landing page that mostly show editorial content. */

interface HeaderProps {
  cmsData: SectionData<'loyalty-header-content'>;
  /** None for a guest. */
  userData?: LoyaltyUserDetails;
  onCtaPress?: () => void;
}

const getGreeting = (
  { subHeaderLoggedIn, bodyLoggedIn }: HeaderProps['cmsData'],
  { first_name, last_name }: LoyaltyUserDetails,
) => `${subHeaderLoggedIn} ${first_name} ${last_name}!\n\n${bodyLoggedIn}`;

const getStanding = ({ vip_tier_name, points_balance }: LoyaltyUserDetails) =>
  `${vip_tier_name} Member${points_balance === undefined ? '' : ` | ${points_balance} Points`}`;

/** Introduces the programme to guests, and shows members their tier and points. */
export const Header = ({ cmsData, userData, onCtaPress }: HeaderProps) => (
  <View style={styles.header}>
    <ContentPicture
      accessibilityLabel={cmsData.image.alt}
      address={cmsData.image.source}
      style={styles.picture}
    />
    <View style={styles.card}>
      <MKText
        accessibilityRole="header"
        color="white"
        fontFamily={LOYALTY_FONT_FAMILY_BOLD}
        fontWeight="600"
        style={styles.title}
        text={cmsData.header}
      />
      {userData && <SerifText color="white" size={1} text={getStanding(userData)} />}
      <MKText
        color="white"
        lineHeight={24}
        mTpx={userData && 32}
        text={userData ? getGreeting(cmsData, userData) : `${cmsData.subHeader}\n\n${cmsData.body}`}
      />
      <GoldButton
        alignSelf="flex-start"
        mTpx={48}
        onPress={onCtaPress}
        text={userData ? 'Rewards History' : cmsData.ctaButtonText}
      />
    </View>
  </View>
);

interface FAQProps {
  data: SectionData<'loyalty-faq'>;
  onLinkPress: () => void;
}

/** Links to the frequently asked questions, if the content names their page. */
export const FAQ = ({ data, onLinkPress }: FAQProps) => (
  <View style={styles.faq}>
    <MKText color="white" text={data.title} textAlign="center" />
    <SerifText color="white" hOrP="h" mTpx={8} size={5} text={data.body} textAlign="center" />
    {data.webUrl && (
      <>
        <MKText color="white" mTpx={24} size={3} text="For any questions, visit" textAlign="center" />
        <MKText
          accessibilityRole="link"
          color="white"
          onPress={onLinkPress}
          pVpx={12}
          text="Frequently Asked Questions"
          textAlign="center"
          underline
        />
      </>
    )}
  </View>
);

interface FooterProps {
  data: SectionData<'loyalty-footer-content' | 'loyalty-footer-feedback'>;
  onCtaPress: () => void;
}

/** Ends the page with an invitation. */
export const Footer = ({ data, onCtaPress }: FooterProps) => (
  <View style={styles.footer}>
    <FootMark />
    <LoyaltyBoxedImage imageUri={data.image.source} />
    <MKView mTpx={32} useDefaultPadX>
      <MKText color="gray101s" fontWeight="400" size={3} text={data.title} />
      <SerifText color="loyaltyPrimary" hOrP="h" mTpx={8} size={5} text={data.header} />
      <MKText color="gray101s" fontWeight="400" lineHeight={24} mTpx={12} text={data.body} />
      <GoldButton alignSelf="flex-start" mTpx={24} onPress={onCtaPress} text={data.ctaButtonText} />
    </MKView>
  </View>
);

const SIDE = 16;
const PICTURE_SHAPE = 0.6245;

const styles = StyleSheet.create({
  header: { backgroundColor: Colors.white, padding: SIDE },
  picture: {
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    height: Math.round((WIDTH - 2 * SIDE) * PICTURE_SHAPE),
    width: '100%',
  },
  /** Joined to the picture above it. */
  card: {
    backgroundColor: Colors.black19s,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    padding: 16,
    paddingTop: IOS ? 24 : 16,
  },
  title: { fontSize: 48, lineHeight: 64 },
  faq: { alignItems: 'center', backgroundColor: Colors.black19s, padding: 40, paddingBottom: 28 },
  footer: { backgroundColor: Colors.gray239s, paddingBottom: 202, paddingTop: 40 },
});
