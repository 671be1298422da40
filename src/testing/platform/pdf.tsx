import { useEffect } from 'react';

import type { PdfViewProps, SharedPdf } from '@/platform/pdf/types';

/** The document that is shown: a test says how loading it has ended. */
export const shownPdf: { view?: PdfViewProps } = {};

export function PdfView(props: PdfViewProps) {
  useEffect(() => {
    shownPdf.view = props;
    return () => void (shownPdf.view = undefined);
  });
  return null;
}

export const sharePdf = jest.fn<Promise<void>, [SharedPdf]>().mockResolvedValue(undefined);
