import { useIsMutating, useMutation } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { logCustomScreenEvent } from '@/analytics/events';
import { getRefusal } from '@/api/errors/failureKinds';
import { MKContainer } from '@/components/atoms/MKContainer';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { MKModal } from '@/components/organisms/modals/MKModal';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { getCurrentRouteName } from '@/navigation/rootNavigation';

type ModalEvents = { visible: boolean; modalScreenName: string };

/** Logs a modal as a screen view, and the screen beneath it when it is dismissed. */
export const useModalScreenEvents = ({ visible, modalScreenName }: ModalEvents) =>
  useFnAfterValueHasChanged(visible, () =>
    logCustomScreenEvent(visible ? modalScreenName : getCurrentRouteName()),
  );

interface ModalRequest<Input, Answer> {
  /** Identifies the request, so that different modals don't block each other. */
  name: string;
  visible: boolean;
  send: (input: Input) => Promise<Answer>;
  /** Called also when the modal has been dismissed meanwhile. */
  onSuccess: (answer: Answer) => unknown;
  /** Shown unless the platform gives a reason. */
  failureText: string;
}

/**
 * The request of a modal. It continues when the modal is dismissed, and blocks further ones until it has ended. A
 * reopened modal shows the result of a request that is still running, but not of an earlier one.
 */
export function useModalRequest<Answer, Input = void>(request: ModalRequest<Input, Answer>) {
  const { name, visible, send, onSuccess, failureText } = request;
  const { banner, show, hide } = useFlashBanner();
  const mutation = useMutation({
    mutationKey: [name],
    mutationFn: send,
    onMutate: hide,
    onSuccess,
    onError: error => visible && show(getRefusal(error)?.message || failureText),
  });
  const isSending = useIsMutating({ mutationKey: [name] }) > 0;

  useFnAfterValueHasChanged(visible, () => {
    hide();
    if (visible && !mutation.isPending) mutation.reset();
  });
  return { ...mutation, isSending, banner, showBanner: show };
}

interface Props {
  visible: boolean;
  /** For analytics. */
  name: string;
  title: string;
  banner: ReturnType<typeof useFlashBanner>['banner'];
  onRequestClose: () => void;
  /** Rendered above the content, which scrolls. */
  above?: ReactNode;
  children: ReactNode;
}

export function LoyaltyModal({ visible, name, title, banner, onRequestClose, above, children }: Props) {
  useModalScreenEvents({ visible, modalScreenName: name });
  return (
    <MKModal navTitle={title} onRequestClose={onRequestClose} visible={visible}>
      <MKContainer>
        <FlashBanner {...banner} useDefaultPaddingV />
        <KeyboardAvoidingScrollView
          contentContainerStyle={ModalStyles.content}
          keyboardShouldPersistTaps="handled"
          useDefaultPadding>
          {children}
        </KeyboardAvoidingScrollView>
        {above}
      </MKContainer>
    </MKModal>
  );
}

export const ModalStyles = StyleSheet.create({
  content: { paddingVertical: 24 },
  /** In a field. */
  field: { marginTop: 24 },
});
