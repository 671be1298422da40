/*
 * Shows a web page in an iframe behind the props and handle of the native web view. Each load
 * event leads to `handleLoad`, which looks for the page's window, connects to it and then calls
 * the owner's callbacks. This works fully for pages of the app's own origin. For others, scripts,
 * messages and history calls do nothing, and the load is reported with the address from `source`.
 */
import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { localOrigin } from '@/platform/settings/localOrigin';

import type { PageState, WebViewProps } from './types';

type PageWindow = Omit<Window, 'navigation'> & {
  ReactNativeWebView?: { postMessage(data: string): void };
  eval(script: string): void;
  /** Older browsers lack it. */
  navigation?: Navigation;
};

/** The window of a page from the app's own origin. Other pages can't be accessed. */
function getOwnWindow(frame: HTMLIFrameElement | null): PageWindow | undefined {
  try {
    const page = frame?.contentWindow as PageWindow | null | undefined;
    // Reading the address of a page from another origin throws, which is how such a page is told
    // apart.
    return page?.location.href ? page : undefined;
  } catch {
    return undefined;
  }
}

const getHistory = (page?: PageWindow) => ({
  canGoBack: page?.navigation?.canGoBack ?? false,
  canGoForward: page?.navigation?.canGoForward ?? false,
});

/** The page's HTTP status, or 0 in browsers that don't provide it. */
function getStatus(page: PageWindow): number {
  const [entry] = page.performance.getEntriesByType('navigation') as (PerformanceEntry & {
    responseStatus?: number;
  })[];
  return entry?.responseStatus ?? 0;
}

/** Forwards the Escape key from the page to the app, which closes its window. */
const passEscapeOn = (page: PageWindow) =>
  page.addEventListener('keyup', ({ key }) => {
    // Key events in a frame don't reach the document around it, so an equal one is made there. It
    // bubbles, so listeners on `window` hear it too.
    if (key === 'Escape') document.dispatchEvent(new KeyboardEvent('keyup', { key, bubbles: true }));
  });

export function WebView(props: WebViewProps) {
  const { ref, source, renderLoading, startInLoadingState, style, containerStyle, testID } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  // Never becomes true again, so later loads neither show the loading view nor count as a failed
  // first load.
  const [isLoading, setIsLoading] = useState(true);

  // Listeners are added once per page, so they read the current props from this ref.
  const owner = useRef(props);
  useLayoutEffect(() => {
    owner.current = props;
  });

  useImperativeHandle(ref, () => {
    const getPage = () => getOwnWindow(frame.current);
    return {
      // Each call looks the window up anew, and does nothing if the page can't be accessed.
      injectJavaScript: script => getPage()?.eval(script),
      reload: () => getPage()?.location.reload(),
      goBack: () => getPage()?.history.back(),
      goForward: () => getPage()?.history.forward(),
    };
  }, []);

  const reportState = (state: PageState) => owner.current.onNavigationStateChange?.(state);
  // A frame has no event for the start of a load, so a new address is reported from here.
  useEffect(() => {
    reportState({ url: source.uri, loading: true, ...getHistory() });
  }, [source.uri]);

  // What is attached to a page goes away with its document, so this is repeated at each load.
  const connect = (page: PageWindow) => {
    page.ReactNativeWebView = {
      postMessage: data => owner.current.onMessage?.({ nativeEvent: { data, url: page.location.href } }),
    };
    // A jump within the document, to `#top` say, fires no load event. It is reported with
    // `loading: false`, as nothing would end the loading later.
    page.navigation?.addEventListener('navigate', ({ destination }) =>
      reportState({ url: destination.url, loading: !destination.sameDocument, ...getHistory(page) }),
    );
    passEscapeOn(page);
  };

  const handleLoad = () => {
    const page = getOwnWindow(frame.current);
    const state = { url: page?.location.href ?? source.uri, loading: false, ...getHistory(page) };
    const { injectedJavaScript, onError, onHttpError, onLoadProgress, onLoad, onLoadEnd } = owner.current;
    setIsLoading(false);
    // If a page can't be loaded, the browser shows an error page of its own, which can't be accessed.
    if (isLoading && !page && source.uri.startsWith(`${localOrigin()}/`)) {
      // Just addresses of the app's own origin are judged, since a foreign page can't be accessed
      // even when it has loaded well. `onLoad` is left out here, but `onLoadEnd` still comes.
      onError?.({ nativeEvent: { url: source.uri, description: '' } });
      onLoadEnd?.();
      return;
    }
    if (page) {
      connect(page);
      // Runs after `connect`, so the script can already post messages.
      if (injectedJavaScript) page.eval(injectedJavaScript);
      const statusCode = getStatus(page);
      // A page with status 404 has still loaded, so the calls below follow. An unknown status is 0
      // and passes as no error.
      if (statusCode >= 400) onHttpError?.({ nativeEvent: { ...state, statusCode, description: '' } });
    }
    reportState(state);
    onLoadProgress?.({ nativeEvent: { ...state, progress: 1 } });
    onLoad?.();
    onLoadEnd?.();
  };

  return (
    <View style={[styles.container, containerStyle]}>
      <iframe
        data-testid={testID}
        onLoad={handleLoad}
        ref={frame}
        src={source.uri}
        style={StyleSheet.flatten([styles.page, style]) as object}
        title={props['aria-label']}
      />
      {isLoading && startInLoadingState && <View style={StyleSheet.absoluteFill}>{renderLoading?.()}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, width: '100%' },
  page: { borderWidth: 0, flex: 1, height: '100%', width: '100%' },
});
