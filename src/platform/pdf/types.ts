import type { ReactElement } from 'react';

/** A document that its owner alone may load. */
export interface PdfFile {
  url: string;
  headers: Record<string, string>;
}

export interface PdfViewProps {
  file: PdfFile;
  renderLoading: () => ReactElement;
  /** The document is shown. */
  onLoad: () => void;
  onError: () => void;
  /** What a screen reader calls the document. */
  'aria-label': string;
}

export interface SharedPdf {
  file: PdfFile;
  /** The name that the document gets, with its ending. */
  name: string;
  /** Of the share sheet, where it has one. */
  title: string;
}
