/*
 * Shows the agreement sentence with three tappable phrases spliced into it, and a single web view
 * modal that the three share. A press first stores the page found for its keyword, then opens the
 * modal, which takes both its title and its address from that stored page.
 */
import { useState } from 'react';

import { MKText } from '@/components/atoms/MKText';
import { WebViewModal } from '@/components/organisms/modals/WebViewModal';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { getWebViewByKeyword } from '@/localization/webPages';

/** The terms that apply to the order, with links to their pages. */
export function TermsAndPolicies({ disabled }: { disabled: boolean }) {
  const [isVisible, setIsVisible] = useState(false);
  // Closing the modal leaves this untouched, so title and address keep their last values until
  // another link is pressed.
  const [page, setPage] = useState({ label: '', url: '' });

  // The keyword doubles as the React key, which keeps the three links distinct among their
  // siblings.
  const renderLink = (key: Parameters<typeof getWebViewByKeyword>[0], text: string) => {
    const open = () => {
      setPage(getWebViewByKeyword(key));
      setIsVisible(true);
    };
    return (
      <MKText bold color="red" disabled={disabled} key={key} onPress={open} size={3} text={text} underline />
    );
  };
  const { tncAgreement, termsAndConditions, returnPolicy, privacyPolicy } = reviewOrderTexts;

  return (
    <>
      <MKText
        color="gray101s"
        mVpx={16}
        size={3}
        text={reviewOrderTexts.formatString(
          tncAgreement,
          renderLink('terms-and-conditions', termsAndConditions),
          renderLink('returns', returnPolicy),
          renderLink('privacy-policy', privacyPolicy),
        )}
      />
      <WebViewModal
        mkModalProps={{ visible: isVisible, navTitle: page.label, onRequestClose: () => setIsVisible(false) }}
        url={page.url}
      />
    </>
  );
}
