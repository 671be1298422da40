import { useEffect, useEffectEvent, useState } from 'react';

import type { PdfFile, PdfViewProps, SharedPdf } from './types';

const TIMEOUT = 60000;

async function load({ url, headers }: PdfFile): Promise<Blob> {
  const response = await fetch(url, { headers, signal: AbortSignal.timeout(TIMEOUT) });
  if (!response.ok) throw new Error(`The document could not be loaded: ${response.status}`);
  // Always typed as a PDF, because an HTML document would run with the app's origin.
  return new Blob([await response.arrayBuffer()], { type: 'application/pdf' });
}

/** Fills its parent with the browser's own viewer. */
export function PdfView({ file, renderLoading, onLoad, onError, 'aria-label': label }: PdfViewProps) {
  const [address, setAddress] = useState<string>();
  const fail = useEffectEvent(onError);

  useEffect(() => {
    let isShown = true;
    let blobAddress = '';
    const show = async () => {
      if (navigator.pdfViewerEnabled === false) throw new Error('This browser shows no documents');
      const document = await load(file);
      if (isShown) setAddress((blobAddress = URL.createObjectURL(document)));
    };
    show().catch(() => isShown && fail());
    return () => {
      isShown = false;
      URL.revokeObjectURL(blobAddress);
    };
  }, [file]);

  if (!address) return renderLoading();
  return <iframe onLoad={onLoad} src={`${address}#toolbar=0`} style={PAGES} title={label} />;
}

const PAGES = { borderWidth: 0, flex: 1, width: '100%' };

function saveAs(document: File) {
  const link = window.document.createElement('a');
  link.href = URL.createObjectURL(document);
  link.download = document.name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), TIMEOUT);
}

/** Opens the browser's share sheet. Where there is none, the document is saved. */
export async function sharePdf({ file, name, title }: SharedPdf): Promise<void> {
  const document = new File([await load(file)], name, { type: 'application/pdf' });
  if (!navigator.canShare?.({ files: [document] })) return saveAs(document);
  try {
    await navigator.share({ files: [document], title });
  } catch (error) {
    const reason = (error as Error).name;
    // The shopper has closed the sheet.
    if (reason === 'AbortError') return;
    // Browsers allow the share sheet only shortly after a press, and loading may have taken longer.
    if (reason !== 'NotAllowedError') throw error;
    saveAs(document);
  }
}
