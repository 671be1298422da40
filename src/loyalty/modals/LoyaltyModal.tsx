import { useIsMutating, useMutation } from '@tanstack/react-query';
import { Fragment, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { logCustomScreenEvent } from '@/analytics/events';
import { useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { MKModal } from '@/components/organisms/modals/MKModal';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { getCurrentRouteName } from '@/navigation/rootNavigation';

/** Logs a modal as a screen view, and the screen beneath it when it is dismissed. */
export function useModalScreenEvents({
  visible,
  modalScreenName,
}: {
  visible: boolean;
  modalScreenName: string;
}) {
  useFnAfterValueHasChanged(visible, () =>
    logCustomScreenEvent(visible ? modalScreenName : getCurrentRouteName()),
  );
}

interface Props {
  visible: boolean;
  /** For analytics. */
  name: string;
  title: string;
  onRequestClose: () => void;
  children: ReactNode;
}

/** A modal whose content is mounted anew at every opening. What has to outlive that is the owner's state. */
export function LoyaltyModal({ visible, name, title, onRequestClose, children }: Props) {
  const [last, setLast] = useState({ visible, opening: 0 });
  if (visible !== last.visible) setLast({ visible, opening: last.opening + Number(visible) });
  useModalScreenEvents({ visible, modalScreenName: name });

  return (
    <MKModal navTitle={title} onRequestClose={onRequestClose} visible={visible}>
      <Fragment key={last.opening}>{children}</Fragment>
    </MKModal>
  );
}

interface ModalRequest<Answer> {
  name: string;
  send: () => Promise<Answer>;
  /** Called also when the modal has been dismissed meanwhile. */
  onSuccess: (answer: Answer) => unknown;
  failureText: string;
}

/** The request of a modal. It goes on when the modal is dismissed, and none is sent while another one runs. */
export function useModalRequest<Answer>({ name, send, onSuccess, failureText }: ModalRequest<Answer>) {
  const { banner, show } = useFlashBanner();
  const mutation = useMutation({
    mutationKey: [name],
    mutationFn: send,
    onSuccess,
    onError: () => show(failureText),
  });
  const isSending = useIsMutating({ mutationKey: [name] }) > 0;
  return { ...mutation, isSending, banner, showBanner: show };
}

export const ModalStyles = StyleSheet.create({
  /** In a field. */
  arrow: { height: 4, position: 'absolute', right: 12, width: 8 },
  field: { marginTop: 24 },
});
