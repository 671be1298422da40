import { useImperativeHandle, useRef } from 'react';
import type { ComponentType, Ref } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export interface PageHandle {
  run: (script: string) => void;
}

interface Props {
  ref: Ref<PageHandle>;
  html: string;
  /** The page counts as one of this address. */
  baseUrl: string;
  userAgent?: string;
  /** Called with the page's messages. */
  onMessage: (text: string) => void;
  onError: () => void;
}

/** The library's types resolve to no props at all. */
const AnyWebView = WebView as unknown as ComponentType<Record<string, unknown>>;

/** A small web page of the app's own in a web view. Phones show all video players in one. */
export function Page({ ref, html, baseUrl, onMessage, ...rest }: Props) {
  const view = useRef<{ injectJavaScript: (script: string) => void }>(null);
  useImperativeHandle(ref, () => ({ run: script => view.current?.injectJavaScript(`${script}; true`) }), []);
  return (
    <AnyWebView
      {...rest}
      allowsInlineMediaPlayback
      bounces={false}
      mediaPlaybackRequiresUserAction={false}
      onMessage={({ nativeEvent }: { nativeEvent: { data: string } }) => onMessage(nativeEvent.data)}
      originWhitelist={ANY_ORIGIN}
      ref={view}
      scrollEnabled={false}
      source={{ html, baseUrl }}
      style={styles.page}
    />
  );
}

const ANY_ORIGIN = ['*'];

const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });
