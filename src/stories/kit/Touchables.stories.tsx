/*
 * Shows the two touchable wrappers, one that dims and one that highlights. Each prints how often
 * its handler ran, so a swallowed press can be told from one that got through.
 */
import { useState } from 'react';
import { HiTouch } from '@/components/atoms/HiTouch';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';

export default { title: 'Kit/Touchables' };

/** Counts the presses that got through. */
function useCount() {
  const [count, setCount] = useState(0);
  // Returned as a fixed pair, so the text and the handler keep their own types when taken apart.
  return [`Pressed ${count} times`, () => setCount(count + 1)] as const;
}

/**
 * Debouncing is on unless a story turns it off; quick presses in both stories show the difference
 * in the count.
 */
function Dimming({ shouldDebounce = true }) {
  const [text, press] = useCount();
  return (
    <OpTouch
      backgroundColor="white238s"
      mAllpx={20}
      onPress={press}
      pAllpx={20}
      shouldDebounce={shouldDebounce}>
      <MKText text={text} />
    </OpTouch>
  );
}

function Highlighted() {
  const [text, press] = useCount();
  return (
    <HiTouch onPress={press} style={{ padding: 20 }}>
      <MKText text={text} />
    </HiTouch>
  );
}

export const Opacity = () => <Dimming />;

export const EveryPressCounts = () => <Dimming shouldDebounce={false} />;

export const Highlight = () => <Highlighted />;

export const Disabled = () => (
  <OpTouch backgroundColor="red" disabled mAllpx={20} pAllpx={20}>
    <MKText color="white" text="Disabled" />
  </OpTouch>
);
