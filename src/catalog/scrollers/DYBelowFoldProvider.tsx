import { createContext, useCallback, useContext, useMemo, useRef } from 'react';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import type { ViewInstance } from 'react-native';

import { useReportUserDYEvent } from '@/analytics/personalisation/hooks';
import { useIsMounted } from '@/hooks/useIsMounted';
import { HEIGHT } from '@/styles/dimensions';

type BelowFold = { dyBelowFoldTapEvent: (type: string) => void };

const BelowFoldContext = createContext<BelowFold>({ dyBelowFoldTapEvent: () => undefined });

/** Reports taps on content that could first be seen only by scrolling. Does nothing outside a provider. */
export const useDYBelowFoldTapContext = () => useContext(BelowFoldContext);

/** Content that starts below this line isn't visible before the page is scrolled. */
const FOLD_LINE = HEIGHT - 60;

export function DYBelowFoldProvider({ children }: PropsWithChildren) {
  const container = useRef<ViewInstance>(null);
  const isBelowFold = useRef(false);
  const isMounted = useIsMounted();
  const reportEvent = useReportUserDYEvent();

  /** Only the first position counts, not that after scrolling. */
  const measure = () =>
    container.current?.measureInWindow((_, top) => {
      if (isMounted.current && top > FOLD_LINE) isBelowFold.current = true;
    });

  const dyBelowFoldTapEvent = useCallback(
    (type: string) => {
      if (!isBelowFold.current) return;
      reportEvent({ events: [{ name: 'Below the Fold Tap', properties: { type } }] });
    },
    [reportEvent],
  );
  const value = useMemo(() => ({ dyBelowFoldTapEvent }), [dyBelowFoldTapEvent]);

  return (
    <BelowFoldContext value={value}>
      <View onLayout={measure} ref={container}>
        {children}
      </View>
    </BelowFoldContext>
  );
}
