import { useState } from 'react';

import { MKButton } from '@/components/atoms/MKButton';
import { MKView } from '@/components/atoms/MKView';
import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';

export default { title: 'Kit/FlashBanner' };

const Stage = ({ text }: { text: string }) => {
  const [visible, setVisible] = useState(false);
  return (
    <MKView flex={1}>
      <FlashBanner hideBanner={() => setVisible(false)} text={text} useDefaultPaddingV visible={visible} />
      <MKView flex={1} justifyContent="center" pAllpx={20}>
        <MKButton onPress={() => setVisible(!visible)} text="Show or hide" />
      </MKView>
    </MKView>
  );
};

export const Normal = () => <Stage text="Added to your bag" />;

export const LongText = () => (
  <Stage text="Your delivery address could not be saved, since the postal code does not belong to the city. Please check both and try again." />
);

export const Chinese = () => <Stage text="有些不对劲。 请再试一次。" />;
