import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { WebViewModal } from '@/components/organisms/modals/WebViewModal';
import { TENANT_ID, TENANT_NAME } from '@/api/constants';
import { useToggle } from '@/hooks/useToggle';
import { getLanguage } from '@/localization/locale';
import { accountScreenRowTexts } from '@/localization/texts/accountScreenRowTexts';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { createAccountTexts } from '@/localization/texts/createAccountTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { IOS } from '@/platform/device';
import type { PageState } from '@/platform/webView/types';
import { ButtonStyles } from '@/styles/buttons';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { MKTappableRow } from '../accountTab/MKTappableRow';
import { TEST_IDS } from '../accountTab/testIds';

type Props = { userName: string; userId: string; userEmailAddress: string };

const PAGE_MARGINS = { marginHorizontal: DEFAULT_PAD_HORIZONTAL, marginVertical: DEFAULT_PAD_VERTICAL };

/** Opens the web form for deleting the account. The platform handles the request. */
export function DeleteAccountRow({ userName, userId, userEmailAddress }: Props) {
  const { navigate } = useRootNavigation();
  const [isFormVisible, toggleForm] = useToggle();
  const { description, button } = createAccountTexts.deleteAccount;
  const { terms, privacy } = accountScreenRowTexts.our_promise_web_views;

  const query = new URLSearchParams({
    id: userId,
    name: userName,
    email: userEmailAddress,
    tenantId: String(TENANT_ID),
    tenantName: TENANT_NAME,
    lang: getLanguage(),
  });
  /** The web form's own "close" link navigates back to its first page: then only "forward" is possible. */
  const closeAtTheEnd = ({ canGoBack, canGoForward }: PageState) => {
    if (!canGoBack && canGoForward) toggleForm(false);
  };

  return (
    <MKView pBpx={DEFAULT_PAD_VERTICAL}>
      <MKText color="gray101s" size={3} style={PAGE_MARGINS} text={description} />
      {[terms, privacy].map(({ label, url = '' }) => (
        <MKTappableRow key={label} onPress={() => navigate('WebViewScreen', { url, label })}>
          <MKText text={label} />
        </MKTappableRow>
      ))}
      <MKButton
        backgroundColor="white"
        containerStyle={ButtonStyles.redBorder}
        onPress={toggleForm}
        style={PAGE_MARGINS}
        text={buttonTexts.deleteAccount}
      />
      <WebViewModal
        mkModalProps={{
          visible: isFormVisible,
          onRequestClose: () => toggleForm(false),
          navTitle: button.label,
        }}
        url={`${button.url}?${query}`}
        webViewProps={{
          testID: TEST_IDS.deleteAccountWebviewModal,
          ...(IOS
            ? { onNavigationStateChange: closeAtTheEnd }
            : { onLoadProgress: ({ nativeEvent }) => closeAtTheEnd(nativeEvent) }),
        }}
      />
    </MKView>
  );
}
