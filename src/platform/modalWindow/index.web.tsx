import { useEffect, useState } from 'react';
import { Modal } from 'react-native';

import type { ModalWindowProps } from './types';

/**
 * Exists from its opening until it has gone from sight. So it stands above the windows that were opened before it,
 * and a closed one costs nothing.
 */
export function ModalWindow({ visible = true, isAboveAll: _, onDismiss, ...props }: ModalWindowProps) {
  const [exists, setExists] = useState(visible);
  if (visible && !exists) setExists(true);

  const dismiss = () => {
    setExists(false);
    onDismiss?.();
  };
  return exists ? <OpenWindow {...props} onDismiss={dismiss} visible={visible} /> : null;
}

/** The platform's window forgets who had the focus when a field inside takes it at once. */
function OpenWindow(props: ModalWindowProps) {
  const [opener] = useState(() => document.activeElement);

  useEffect(
    () => () => {
      if (opener instanceof HTMLElement && document.activeElement === document.body) opener.focus();
    },
    [opener],
  );
  return <Modal {...props} />;
}
