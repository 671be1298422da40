import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { authLandingTexts } from '@/localization/texts/authLandingTexts';
import { getCNPrivacyTOCLink } from '@/localization/webPages';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { convertWidth } from '@/styles/dimensions';

/** The names of the two documents are the pieces that contain the shop's name. */
const isLink = (piece: string) => piece.includes('Mirelka');

/** Names the agreement and the privacy policy, each a link to its page. */
export function PrivacyLine() {
  const { navigate } = useRootNavigation();
  const open = (label: string) => navigate('WebViewScreen', { label, url: getCNPrivacyTOCLink(label).url });
  const pieces = Object.keys(authLandingTexts.privacyAndTOC).map(piece => (
    <MKText
      bold
      color="white"
      key={piece}
      onPress={isLink(piece) ? () => open(piece) : undefined}
      size={3}
      text={piece}
      underline={isLink(piece)}
    />
  ));
  return <MKText size={3} style={styles.line} text={pieces} textAlign="center" />;
}

/** Wider than the elements around it, so that the sentence fits on one line on narrow phones. */
const styles = StyleSheet.create({
  line: { marginBottom: convertWidth(16), marginHorizontal: -convertWidth(10) },
});
