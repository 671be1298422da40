/*
 * Asks for consent in a window that covers the screen: a scrolling text with links, and below it a
 * button to agree and one to disagree. It keeps no state. Either answer goes straight to the
 * parent's callback, and the window stays until the parent passes visible as false. A link takes
 * another path: it first asks the parent to close the window and then navigates to a web page.
 */
import { StyleSheet } from 'react-native';

import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { cnPrivacyTACModalTexts as texts } from '@/localization/texts/cnPrivacyTACModalTexts';
import { getWebViewByKeyword } from '@/localization/webPages';
import type { WebPageKey } from '@/localization/webPages';
import { rootNavigate } from '@/navigation/rootNavigation';
import { ButtonStyles } from '@/styles/buttons';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { MKModal } from './MKModal';

interface CNPrivacyTACModalProps {
  visible: boolean;
  /**
   * Neither answer calls onRequestClose as well, so both handlers have to see to the hiding
   * themselves.
   */
  onAgreePress: () => void;
  onDisagreePress: () => void;
  /** Also called before one of the links is opened. */
  onRequestClose?: () => void;
}

const PLAIN: MKTextProps = { size: 3, color: 'gray101s' };
const EMPHASISED: MKTextProps = { size: 3, color: 'black19s', bold: true, underline: true };
/**
 * Used for the whole line and again for the name inside it, which adds the underline.
 */
const LINK: MKTextProps = { size: 3, color: 'red' };

/** Asks shoppers who use the app in Chinese to accept the terms. The parent stores the answer and hides the modal. */
export function CNPrivacyTACModal({
  visible,
  onAgreePress,
  onDisagreePress,
  onRequestClose,
}: CNPrivacyTACModalProps) {
  // The close request goes out first, because this window covers the screen the page is about to
  // open on. Without onRequestClose the navigation still happens.
  const openPage = (key: WebPageKey) => {
    onRequestClose?.();
    rootNavigate('WebViewScreen', { label: '', url: getWebViewByKeyword(key).url });
  };
  // Expects the text in three pieces, in reading order. The middle one is underlined, but the
  // press belongs to the outer text, so the words around the name open the page too.
  const renderLink = ([start, name, end]: readonly string[], page: WebPageKey, margins: MKTextProps) => (
    <MKText
      {...LINK}
      {...margins}
      onPress={() => openPage(page)}
      text={[start, <MKText {...LINK} key="name" text={name} underline />, end]}
    />
  );
  // This one element is placed twice below, after the request and after the confirmation. React
  // mounts each place separately, so they share nothing.
  const links = (
    <>
      {renderLink(texts.userRegistrationAgreement, 'terms-and-conditions', { mTpx: DEFAULT_PAD_VERTICAL })}
      {renderLink(texts.privacyPolicy, 'privacy-policy', { mVpx: 2 })}
    </>
  );

  // The close X is told to hide, yet onRequestClose is still passed on, since MKModal uses it for
  // the back button too.
  return (
    <MKModal
      navContainerStyle={styles.header}
      navLeftProps={{ hide: true }}
      navTitleTextProps={{ bold: true, text: texts.navTitle }}
      onRequestClose={onRequestClose}
      visible={visible}>
      <MKContainer useDefaultPadX>
        <MKScrollView>
          <MKText
            mTpx={DEFAULT_PAD_VERTICAL}
            text={[
              <MKText {...PLAIN} key="introduction" text={texts.body1[0]} />,
              <MKText {...EMPHASISED} key="request" text={texts.body1[1]} />,
            ]}
          />
          {links}
          <MKText
            mTpx={DEFAULT_PAD_VERTICAL}
            text={[
              <MKText {...EMPHASISED} key="notice" text={texts.body2[0]} />,
              <MKText {...PLAIN} key="service" text={texts.body2[1]} />,
            ]}
          />
          <MKText mTpx={DEFAULT_PAD_VERTICAL} size={3} text={texts.agreeConfirmation} />
          {links}
          <MKText {...EMPHASISED} mVpx={DEFAULT_PAD_VERTICAL} text={texts.willingnessToShare} />
          <MKText {...PLAIN} mVpx={DEFAULT_PAD_VERTICAL} text={texts.cannotUseAppOnDisagree} />
        </MKScrollView>
      </MKContainer>
      <MKBottomButtonContainer>
        <MKButton mBpx={DEFAULT_PAD_VERTICAL / 2} onPress={onAgreePress} text={texts.agree} useDefaults />
        <MKButton
          backgroundColor="white"
          containerStyle={ButtonStyles.redBorder}
          onPress={onDisagreePress}
          text={texts.disagree}
          useDefaults
        />
      </MKBottomButtonContainer>
    </MKModal>
  );
}

/**
 * MKModal puts its own header placement after this style, so a margin or height it sets there
 * would win over one added here.
 */
const styles = StyleSheet.create({ header: { borderBottomColor: 'transparent' } });
