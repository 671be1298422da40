import { useEffect } from 'react';
import { Linking, StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hideWelcome } from '@/account/onboarding/earlyStart';
import { logCustomScreenEvent, logEvent } from '@/analytics/events';
import { MKButton } from '@/components/atoms/MKButton';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { commonTexts } from '@/localization/texts/commonTexts';
import { forceUpdateScreenTexts } from '@/localization/texts/forceUpdateScreenTexts';
import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';
import { convertHeight, convertWidth } from '@/styles/dimensions';
import { SharedStyles } from '@/styles/layout';

function openStore() {
  logEvent('forceUpdateButtonPress');
  void Linking.openURL(IOS ? commonTexts.appStoreURL : commonTexts.googlePlayURL);
}

/** All that a locked app shows. */
export function ForceUpdateScreen() {
  useEffect(() => {
    hideWelcome();
    logCustomScreenEvent('ForceUpdateScreen');
  }, []);

  return (
    <SafeAreaView style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <MKImage image="logoLarge" resizeMode="contain" style={styles.logo} tintColor="white" />
      <MKView style={styles.upperPart}>
        <MKImage image="forceUpdate" resizeMode="cover" style={styles.picture} />
      </MKView>
      <MKView style={styles.lowerPart}>
        <MKView style={styles.texts}>
          <MKText bold color="white" hOrP="h" size={5} text={forceUpdateScreenTexts.title} />
          <MKText color="white" style={styles.content} text={forceUpdateScreenTexts.content} />
        </MKView>
        <MKButton onPress={openStore} style={styles.button} text={forceUpdateScreenTexts.updateButton} />
      </MKView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  button: { marginBottom: 30 },
  content: { marginTop: 16 },
  logo: {
    alignSelf: 'center',
    height: convertHeight(46.22),
    marginTop: convertWidth(60),
    width: convertWidth(120),
  },
  lowerPart: { ...StyleSheet.flatten(SharedStyles.defaultPadX), flex: 4, justifyContent: 'space-between' },
  picture: { height: '100%', width: '100%' },
  screen: { backgroundColor: Colors.black, flex: 1 },
  texts: { marginVertical: 24 },
  upperPart: { flex: 6 },
});
