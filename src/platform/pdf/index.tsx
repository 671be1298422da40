import { shareAsync } from 'expo-sharing';
import { StyleSheet } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import Pdf from 'react-native-pdf';

import type { PdfFile, PdfViewProps, SharedPdf } from './types';

/** Fills its parent with the pages of a document. */
export const PdfView = ({ file, renderLoading, onLoad, onError }: PdfViewProps) => (
  <Pdf
    fitPolicy={0}
    onError={onError}
    onLoadComplete={onLoad}
    renderActivityIndicator={renderLoading}
    source={{ uri: file.url, headers: file.headers }}
    style={styles.pages}
    trustAllCerts={false}
  />
);

async function download({ url, headers }: PdfFile, path: string) {
  const answer = await ReactNativeBlobUtil.config({ path }).fetch('GET', url, headers);
  // Error responses are saved to the file too.
  const { status } = answer.info();
  if (status !== 200) throw new Error(`The document could not be loaded: ${status}`);
}

/** Opens the system's share sheet with the document. Resolves when the sheet has closed. */
export async function sharePdf({ file, name, title }: SharedPdf): Promise<void> {
  const { fs } = ReactNativeBlobUtil;
  const path = `${fs.dirs.DocumentDir}/${name}`;
  try {
    await download(file, path);
    await shareAsync(`file://${path}`, { dialogTitle: title, mimeType: 'application/pdf' });
  } finally {
    await fs.unlink(path).catch(() => undefined);
  }
}

const styles = StyleSheet.create({ pages: { flex: 1, width: '100%' } });
