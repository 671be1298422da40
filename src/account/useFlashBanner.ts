import { useMemo, useState } from 'react';

/** The state of a screen's flash banner: `banner` goes to the component, `show` lets it appear with a text. */
export function useFlashBanner() {
  const [state, setState] = useState({ text: '', visible: false });
  const actions = useMemo(
    () => ({
      show: (text: string) => setState({ text, visible: true }),
      // The text stays while the banner slides away.
      hide: () => setState(({ text }) => ({ text, visible: false })),
    }),
    [],
  );
  return { banner: { ...state, hideBanner: actions.hide }, ...actions };
}
