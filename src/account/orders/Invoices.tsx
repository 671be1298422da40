import { useEffect, useState } from 'react';

import { logEvent } from '@/analytics/events';
import { SectionTitle } from '@/checkout/summary/sections';
import { Divider } from '@/components/atoms/Divider';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { RoomAtEnd } from '@/components/atoms/PageEnd';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { MKModal } from '@/components/organisms/modals/MKModal';
import { useBusy } from '@/hooks/useBusy';
import { errorTexts } from '@/localization/texts/errorTexts';
import { invoiceScreenText } from '@/localization/texts/invoiceScreenText';
import { PdfView } from '@/platform/pdf';
import type { PdfFile } from '@/platform/pdf/types';

import { getInvoiceFile, shareInvoice } from './invoiceFile';
import type { Invoice } from './invoiceFile';

export const TEST_IDS = { shareButton: 'invoice_modal_share_button' } as const;

type Props = { validInvoiceFileIds?: string[]; orderId: string };

/** Links to the invoices of an order, which open in a modal. */
export function Invoices({ validInvoiceFileIds = [], orderId }: Props) {
  const [fileId, setFileId] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  if (validInvoiceFileIds.length === 0) return null;

  const open = (chosenId: string) => {
    logEvent('orderDetailsInvoiceTap');
    setFileId(chosenId);
    setIsOpen(true);
  };
  return (
    <>
      <Divider />
      <MKView mBpx={30} useDefaultPadX>
        <SectionTitle text={invoiceScreenText.invoices} textTransform="uppercase" />
        {validInvoiceFileIds.map((id, index) => (
          <MKText
            alignSelf="flex-start"
            color="red"
            key={id}
            onPress={() => open(id)}
            pVpx={8}
            text={`${invoiceScreenText.invoice} no.${index + 1}`}
            underline
          />
        ))}
      </MKView>
      <InvoiceModal fileId={fileId} isOpen={isOpen} onClose={() => setIsOpen(false)} orderId={orderId} />
    </>
  );
}

type ModalProps = Invoice & { isOpen: boolean; onClose: () => void };

function InvoiceModal({ isOpen, onClose, ...invoice }: ModalProps) {
  const { banner, show } = useFlashBanner();
  const [isSharing, share] = useBusy(shareInvoice);

  const download = () => {
    logEvent('invoiceDownloadTap');
    share(invoice).catch(() => show(errorTexts.genericAPIError));
  };
  return (
    <MKModal
      navRightProps={{
        icon: 'download',
        testID: TEST_IDS.shareButton,
        onPress: download,
        disabled: isSharing,
        children: isSharing && <LoadingSpinner size="small" />,
      }}
      navTitle={invoiceScreenText.invoice}
      onRequestClose={onClose}
      visible={isOpen}>
      <MKContainer>
        <FlashBanner {...banner} useDefaultPaddingV />
        <InvoicePages {...invoice} key={invoice.fileId} />
        <RoomAtEnd />
      </MKContainer>
    </MKModal>
  );
}

/** Mounted only while the modal is open, so that every opening loads the file again. */
function InvoicePages({ orderId, fileId }: Invoice) {
  const [file, setFile] = useState<PdfFile>();
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    getInvoiceFile({ orderId, fileId }).then(setFile, () => setHasFailed(true));
  }, [orderId, fileId]);

  if (hasFailed) {
    return (
      <MKView flex={1} justifyContent="center" useDefaultPadX>
        <MKText color="gray101s" text={invoiceScreenText.errorViewingPdf} textAlign="center" />
      </MKView>
    );
  }
  if (!file) return <FullHeightLoading />;
  return (
    <PdfView
      aria-label={invoiceScreenText.invoice}
      file={file}
      onError={() => setHasFailed(true)}
      onLoad={() => logEvent('invoicePdfLoaded')}
      renderLoading={() => <FullHeightLoading />}
    />
  );
}
