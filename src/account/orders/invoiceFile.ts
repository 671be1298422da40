import { getToken } from '@/api/tokens/provider';
import { constants } from '@/api/constants';
import { sharePdf } from '@/platform/pdf';
import type { PdfFile } from '@/platform/pdf/types';

const { documentByFileId } = constants.url_paths.account;

export type Invoice = { orderId: string; fileId: string };

/** Call it again for every download, because the token expires. */
export async function getInvoiceFile({ orderId, fileId }: Invoice): Promise<PdfFile> {
  const { accessToken } = await getToken();
  return {
    url: documentByFileId(orderId, fileId),
    headers: { Authorization: `Bearer ${accessToken}` },
  };
}

/** The id comes from the platform. Characters that could change the path are removed. */
const getFileName = (fileId: string) => `mk_invoice_${fileId.replace(/[^\w-]/g, '').slice(0, 6)}.pdf`;

export const shareInvoice = async (invoice: Invoice) =>
  sharePdf({
    file: await getInvoiceFile(invoice),
    name: getFileName(invoice.fileId),
    title: 'Download Invoice',
  });
