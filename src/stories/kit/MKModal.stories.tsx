/*
 * Opens modal windows from a button and closes them again. Most stories go through a shared
 * wrapper that holds the visible flag and fills the window with sample content and a Done button;
 * they vary only the bar at the top. The web page story keeps its own flag, because its modal
 * takes its props in another shape.
 */
import { useState } from 'react';

import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { MKModal } from '@/components/organisms/modals/MKModal';
import type { MKModalProps } from '@/components/organisms/modals/MKModal';
import { WebViewModal } from '@/components/organisms/modals/WebViewModal';

export default { title: 'Kit/MKModal' };

/**
 * The story's props come last in the spread, so one that passed visible or onRequestClose would
 * take the window out of this component's control.
 */
const Stage = (props: MKModalProps) => {
  const [visible, setVisible] = useState(false);
  return (
    <MKContainer justifyContent="center" pAllpx={20}>
      <MKButton onPress={() => setVisible(true)} text="Open" />
      <MKModal onRequestClose={() => setVisible(false)} visible={visible} {...props}>
        <MKContainer pAllpx={20}>
          <MKText text="What the window is for." />
        </MKContainer>
        <MKBottomButtonContainer>
          <MKButton onPress={() => setVisible(false)} text="Done" />
        </MKBottomButtonContainer>
      </MKModal>
    </MKContainer>
  );
};

export const Normal = () => <Stage navTitle="Sort by" />;

/**
 * The handler on the right does nothing, so pressing CLEAR leaves the flag, and with it the
 * window, as it was.
 */
export const WithARightElement = () => (
  <Stage navRightProps={{ onPress: () => {}, mkTextProps: { text: 'CLEAR', size: 4 } }} navTitle="Filter" />
);

/**
 * The long title has to share the bar with the element on its right.
 */
export const LongTitle = () => (
  <Stage
    navRightProps={{ onPress: () => {}, mkTextProps: { text: 'CLEAR', size: 4 } }}
    navTitle="Everything that we know about this address"
  />
);

export const Chinese = () => <Stage navTitle="注册协议及隐私政策" />;

/**
 * Here visible and onRequestClose travel inside mkModalProps together with the title, not as props
 * of the modal itself.
 */
export const WebPage = () => {
  const [visible, setVisible] = useState(false);
  return (
    <MKContainer justifyContent="center" pAllpx={20}>
      <MKButton onPress={() => setVisible(true)} text="Open" />
      <WebViewModal
        mkModalProps={{ navTitle: 'Terms', onRequestClose: () => setVisible(false), visible }}
        url="/status"
      />
    </MKContainer>
  );
};
