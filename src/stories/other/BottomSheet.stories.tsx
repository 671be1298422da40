import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { BottomSheet as Sheet } from '@/components/molecules/overlays/BottomSheet';
import { useToggle } from '@/hooks/useToggle';

export default { title: 'Other' };

export const BottomSheet = () => {
  const [isVisible, setIsVisible] = useToggle(true);
  const close = () => setIsVisible(false);
  return (
    <MKView flex={1} justifyContent="center" pAllpx={20}>
      <MKButton backgroundColor="bloodRed" onPress={() => setIsVisible(true)} text="Open BottomSheet" />
      <Sheet
        onRequestClose={close}
        style={{ alignItems: 'center', justifyContent: 'space-evenly', left: 0, top: 0 }}
        visible={isVisible}>
        <MKText text="Here's the content of the BottomSheet!" />
        <MKButton backgroundColor="black" onPress={close} pHpx={20} text="Close BottomSheet" />
      </Sheet>
    </MKView>
  );
};
