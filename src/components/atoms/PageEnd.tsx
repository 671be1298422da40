import { createContext, useContext, useLayoutEffect, useMemo, useState } from 'react';
import type { Dispatch, ReactNode, SetStateAction } from 'react';
import { View } from 'react-native';

import { useBottomInset } from '@/hooks/useBottomInset';

type End = { isClear: boolean; setBars: Dispatch<SetStateAction<number>> };

const PageEnd = createContext<End>({ isClear: false, setBars: () => undefined });

type PageProps = {
  /** The page ends above the system's bar. */
  isClear?: boolean;
  children: ReactNode;
};

/**
 * Around each screen and window. Its scrollers end above the system's bar by themselves, unless there is a button
 * below them that does so.
 */
export function Page({ isClear = false, children }: PageProps) {
  const [bars, setBars] = useState(0);
  const end = useMemo(() => ({ isClear: isClear || bars > 0, setBars }), [isClear, bars]);
  return <PageEnd value={end}>{children}</PageEnd>;
}

/** Part of each bar at the foot of a page that leaves room for the system's bar. */
export function FootMark() {
  const { setBars } = useContext(PageEnd);
  useLayoutEffect(() => {
    setBars(count => count + 1);
    return () => setBars(count => count - 1);
  }, [setBars]);
  return null;
}

/** The room that a scroller leaves after its content. */
export function useRoomAtEnd(): number {
  const { isClear } = useContext(PageEnd);
  const inset = useBottomInset();
  return isClear ? 0 : inset;
}

/** The last part of what scrolls, or below what can't end above the system's bar by itself, such as a web page. */
export function RoomAtEnd() {
  const height = useRoomAtEnd();
  return height > 0 && <View style={{ height, width: '100%' }} />;
}
