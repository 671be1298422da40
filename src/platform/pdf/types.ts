import type { ReactElement } from 'react';

/** A document that needs an authorization header. */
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
  /** The file name, with its extension. */
  name: string;
  /** Of the share sheet, where it has one. */
  title: string;
}
