import { useRef, useState } from 'react';
import { StatusBar } from 'react-native';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { RoomAtEnd } from '@/components/atoms/PageEnd';
import { useRetryOnline } from '@/hooks/useRetryOnline';
import { isBranchLink, openBranchURL } from '@/platform/deepLinks';
import { WebView } from '@/platform/webView';
import type { PageState } from '@/platform/webView/types';

import { useRootNavigation, useRootRoute } from '../screenNavigation';

/** A page of the shop's web site, or of any other that content leads to. */
export function WebViewScreen() {
  const navigation = useRootNavigation();
  const { label, url } = useRootRoute<'WebViewScreen'>().params;
  const hasLeft = useRef(false);
  const [hasFailed, setHasFailed] = useState(false);
  const [retries, setRetries] = useState(0);
  useRetryOnline(hasFailed, () => {
    setHasFailed(false);
    setRetries(retries + 1);
  });

  /** A link into the app is followed there, once, however often the page reports it. */
  const followLinksIntoApp = (page: PageState) => {
    if (hasLeft.current || !isBranchLink(page.url)) return;
    hasLeft.current = true;
    navigation.goBack();
    void openBranchURL(page.url);
  };

  return (
    <>
      {/* Also above the pictures of onboarding. */}
      <StatusBar barStyle="dark-content" />
      <WebView
        aria-label={label}
        javaScriptEnabled
        key={retries}
        onError={() => setHasFailed(true)}
        onNavigationStateChange={followLinksIntoApp}
        renderLoading={() => <FullHeightLoading />}
        source={{ uri: url }}
        startInLoadingState
        userAgent="mk-mobile-app"
      />
      <RoomAtEnd />
    </>
  );
}
