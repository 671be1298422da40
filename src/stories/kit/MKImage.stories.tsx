/*
 * Draws a catalogue of the bundled icons and images, and one icon in several tints. The two
 * galleries walk the asset maps themselves, so a new entry appears without a change here, labelled
 * with the name to pass as the image prop.
 */
import { ScrollView } from 'react-native';
import { Icons } from '@/assets/icons';
import type { IconName } from '@/assets/icons';
import { Images } from '@/assets/images';
import type { ImageName } from '@/assets/images';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { SharedStyles } from '@/styles/layout';

export default { title: 'Kit/MKImage' };

/**
 * Object.keys is typed as string[], so the cast brings back the union of names. At a width of 25%,
 * four cells fill a row.
 */
export const AllIcons = () => (
  <ScrollView contentContainerStyle={SharedStyles.flexRowWrap}>
    {(Object.keys(Icons) as IconName[]).map(name => (
      <MKView alignItems="center" backgroundColor="white248s" key={name} pAllpx={6} width="25%">
        <MKImage dimensions={{ width: 32, height: 32 }} image={name} resizeMode="contain" />
        <MKText mTpx={4} size={7} text={name} />
      </MKView>
    ))}
  </ScrollView>
);

/**
 * Full width, a fixed height of 160 and contain show each picture whole, whatever its proportions.
 */
export const AllImages = () => (
  <ScrollView>
    {(Object.keys(Images) as ImageName[]).map(name => (
      <MKView key={name} pAllpx={10}>
        <MKImage dimensions={{ width: '100%', height: 160 }} image={name} resizeMode="contain" />
        <MKText size={5} text={name} />
      </MKView>
    ))}
  </ScrollView>
);

export const Tints = () => (
  <MKView flexDirection="row" pAllpx={20}>
    {(['black19s', 'red', 'gray162s', 'hyperlink'] as const).map(color => (
      <MKImage image="heartFilled" key={color} mRpx={12} resizeMode="contain" size={32} tintColor={color} />
    ))}
  </MKView>
);
