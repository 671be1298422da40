/*
 * Opens sheets and dialogs over a small screen and closes them again. A shared stage holds the
 * open flag and passes it, with a function to close, to a render function in which each story puts
 * its own overlay. All of them show the same content, whose button calls that function. Behind the
 * overlay, a second button counts its presses.
 */
import { useState } from 'react';
import type { ReactNode } from 'react';

import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { AnimatedBottomSheetModal } from '@/components/molecules/overlays/AnimatedBottomSheetModal';
import { BottomSheet } from '@/components/molecules/overlays/BottomSheet';
import { MKDialog } from '@/components/molecules/overlays/MKDialog';

export default { title: 'Kit/Sheets' };

/**
 * The children are a function and not elements, because the overlays name their props differently.
 * Its result is drawn after the screen's content, inside the same full-height view.
 */
const Stage = ({ children }: { children: (isOpen: boolean, close: () => void) => ReactNode }) => {
  const [isOpen, setIsOpen] = useState(false);
  // Makes it visible whether a press reaches the screen while an overlay is open.
  const [presses, setPresses] = useState(0);
  return (
    <MKView flex={1}>
      <MKView flex={1} justifyContent="center" pAllpx={20}>
        <MKButton mBpx={12} onPress={() => setIsOpen(true)} text="Open" />
        <MKButton
          backgroundColor="white238s"
          onPress={() => setPresses(presses + 1)}
          text={`Pressed ${presses}`}
        />
      </MKView>
      {children(isOpen, () => setIsOpen(false))}
    </MKView>
  );
};

/**
 * With the default of 3 lines the prices are 7, 7.5 and 8. React Native views do not shrink by
 * default, so flexShrink lets the content give way to a limited height: the lines then scroll and
 * the button stays in view.
 */
const Content = ({ close, lines = 3 }: { close: () => void; lines?: number }) => (
  <MKView backgroundColor="white" flexShrink={1} pAllpx={20}>
    <MKScrollView>
      {Array.from({ length: lines }, (_, line) => (
        <MKText key={line} mBpx={12} text={`US ${7 + line / 2}  运动鞋`} />
      ))}
    </MKScrollView>
    <MKButton onPress={close} text="Add to bag" />
  </MKView>
);

export const InsideTheScreen = () => (
  <Stage>
    {(isOpen, close) => (
      <AnimatedBottomSheetModal isVisible={isOpen} onClose={close}>
        <Content close={close} />
      </AnimatedBottomSheetModal>
    )}
  </Stage>
);

/**
 * Differs from the story above only in useModal.
 */
export const InAWindow = () => (
  <Stage>
    {(isOpen, close) => (
      <AnimatedBottomSheetModal isVisible={isOpen} onClose={close} useModal>
        <Content close={close} />
      </AnimatedBottomSheetModal>
    )}
  </Stage>
);

/**
 * Thirty lines, ending at 21.5, make the content taller than a usual screen.
 */
export const LongContent = () => (
  <Stage>
    {(isOpen, close) => (
      <AnimatedBottomSheetModal isVisible={isOpen} onClose={close}>
        <Content close={close} lines={30} />
      </AnimatedBottomSheetModal>
    )}
  </Stage>
);

/**
 * This overlay takes visible and onRequestClose, where the sheets above take isVisible and
 * onClose.
 */
export const FullScreen = () => (
  <Stage>
    {(isOpen, close) => (
      <BottomSheet onRequestClose={close} visible={isOpen}>
        <Content close={close} />
      </BottomSheet>
    )}
  </Stage>
);

/**
 * Mixes the two namings: isVisible with onRequestClose.
 */
export const Dialog = () => (
  <Stage>
    {(isOpen, close) => (
      <MKDialog isVisible={isOpen} onRequestClose={close}>
        <Content close={close} />
      </MKDialog>
    )}
  </Stage>
);
