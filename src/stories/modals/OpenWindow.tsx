import type { ReactNode } from 'react';

import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { useToggle } from '@/hooks/useToggle';

/** Opens a window at once. It covers the way back to the list, so it can always be closed. */
export function OpenWindow({ children }: { children: (isVisible: boolean, close: () => void) => ReactNode }) {
  const [isVisible, toggleVisibility] = useToggle(true);
  return (
    <MKContainer pAllpx={20}>
      <MKButton onPress={() => toggleVisibility(true)} text="Open" />
      {children(isVisible, () => toggleVisibility(false))}
    </MKContainer>
  );
}
