import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WebViewProps } from './types';

type PageWindow = Window & { ReactNativeWebView?: { postMessage(data: string): void }; eval(script: string): void };

/** The window of a page that this origin may reach into. */
function getOwnWindow(frame: HTMLIFrameElement): PageWindow | undefined {
  try {
    const page = frame.contentWindow as PageWindow;
    return page.location.href ? page : undefined;
  } catch {
    return undefined;
  }
}

/** The status under which the server sent the page, 0 where the browser doesn't tell. */
function getStatus(page: PageWindow): number {
  const [entry] = page.performance.getEntriesByType('navigation') as (PerformanceEntry & { responseStatus?: number })[];
  return entry?.responseStatus ?? 0;
}

/** A key that means the app, not the page. */
const passEscapeOn = (page: PageWindow) =>
  page.addEventListener('keyup', ({ key }) => {
    if (key === 'Escape') document.dispatchEvent(new KeyboardEvent('keyup', { key, bubbles: true }));
  });

/** The addresses that were shown, to know where one can go. */
function usePageHistory() {
  const history = useRef({ urls: [] as string[], index: -1, step: 0 });
  return {
    /** Remembers that the next page comes from a step back or forward. */
    step(by: number) {
      history.current.step = by;
    },
    visit(url: string) {
      const { urls, index, step } = history.current;
      const isNew = step === 0 && urls[index] !== url;
      const next = isNew ? index + 1 : index + step;
      history.current = { urls: isNew ? [...urls.slice(0, next), url] : urls, index: next, step: 0 };
      return { canGoBack: next > 0, canGoForward: next < history.current.urls.length - 1 };
    },
  };
}

export function WebView({
  ref,
  source,
  injectedJavaScript,
  renderLoading,
  startInLoadingState,
  onLoad,
  onLoadProgress,
  onLoadEnd,
  onHttpError,
  onNavigationStateChange,
  onMessage,
  style,
  containerStyle,
  testID,
  'aria-label': label,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setIsLoading] = useState(true);
  const history = usePageHistory();

  useImperativeHandle(ref, () => {
    const getPage = () => frame.current && getOwnWindow(frame.current);
    const go = (by: number) => {
      history.step(by);
      getPage()?.history.go(by);
    };
    return {
      injectJavaScript: script => getPage()?.eval(script),
      reload: () => getPage()?.location.reload(),
      goBack: () => go(-1),
      goForward: () => go(1),
    };
  });

  const handleLoad = ({ currentTarget }: { currentTarget: HTMLIFrameElement }) => {
    const page = getOwnWindow(currentTarget);
    const url = page?.location.href ?? source.uri;
    setIsLoading(false);
    if (page) {
      page.ReactNativeWebView = { postMessage: data => onMessage?.({ nativeEvent: { data } }) };
      passEscapeOn(page);
      if (injectedJavaScript) page.eval(injectedJavaScript);
      const statusCode = getStatus(page);
      if (statusCode >= 400) onHttpError?.({ nativeEvent: { url, statusCode, description: '' } });
    }
    onNavigationStateChange?.({ url, loading: false, ...history.visit(url) });
    onLoadProgress?.({ nativeEvent: { progress: 1 } });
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
        title={label}
      />
      {isLoading && startInLoadingState && <View style={StyleSheet.absoluteFill}>{renderLoading?.()}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, width: '100%' },
  page: { borderWidth: 0, flex: 1, height: '100%', width: '100%' },
});
