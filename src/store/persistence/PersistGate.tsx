import { useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';

import type { Persistor } from './persistor';

type Props = PropsWithChildren<{
  persistor: Persistor;
  /** Runs after the state has been restored, and before anything is shown. Errors are ignored. */
  onBeforeLift?: () => Promise<void>;
}>;

/** Renders its children when the stored state has been restored. */
export function PersistGate({ persistor, onBeforeLift, children }: Props) {
  const [isOpen, setIsOpen] = useState(false);

  useEffect(() => {
    const open = () => setIsOpen(true);
    persistor.restored.then(onBeforeLift).then(open, open);
    // Once: the gate never closes again.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  return isOpen && children;
}
