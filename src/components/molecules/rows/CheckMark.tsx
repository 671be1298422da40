import { StyleSheet, View } from 'react-native';

import { Icons } from '@/assets/icons';
import { MKImage } from '@/components/atoms/MKImage';
import { IOS } from '@/platform/device';
import { preparePicture } from '@/platform/picture';
import { Colors } from '@/styles/colors';
import { getSquareDims } from '@/styles/dimensions';
import { SharedStyles } from '@/styles/layout';

const TICK = IOS ? 'redCheckMark' : 'whiteAndroidCheck';

// Preloaded, because an initially ticked box would look empty until its picture has loaded.
preparePicture(Icons[TICK]);

/** A square box with a tick. The row around it takes the presses. */
export const CheckMark = ({ isToggled }: { isToggled?: boolean }) => (
  <View style={[SharedStyles.centerAll, SQUARE, styles.box]}>
    <View aria-hidden style={[SharedStyles.centerAll, SQUARE, styles.tick, { opacity: isToggled ? 1 : 0 }]}>
      <MKImage image={TICK} size={10} tintColor="white" />
    </View>
  </View>
);

const SQUARE = getSquareDims(20, true);

const styles = StyleSheet.create({
  box: { borderColor: Colors.black19s, borderWidth: 1 },
  tick: { backgroundColor: Colors.red },
});
