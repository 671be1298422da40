import { useEffect, useState } from 'react';
import type { PropsWithChildren } from 'react';

import type { Persistor } from './persistor';

type Props = PropsWithChildren<{
  persistor: Persistor;
  /** Runs with the kept state, before anything is shown. However it ends, the gate opens. */
  onBeforeLift?: () => Promise<void>;
}>;

/** Shows nothing until the kept state is in the store. */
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
