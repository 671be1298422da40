import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { BORDER_COLOR } from '@/styles/layout';

type Props = {
  /** Values by their labels, in the order in which they are shown. */
  details: Readonly<Record<string, string>>;
};

/** Names of colours are long, and joined without a blank. */
const breakAtSlashes = (text: string) => text.replaceAll('/', '/\u200B');

/** Two cells a row. Neighbours share a line, which is drawn by the one before. */
export const DetailsTable = ({ details }: Props) => (
  <MKView style={styles.table}>
    {Object.entries(details).map(([label, value], index) => (
      <MKView
        key={label}
        style={[styles.cell, index % 2 === 1 && styles.noLeftLine, index > 1 && styles.noUpperLine]}>
        <MKText color="gray101s" size={5} text={label} textTransform="uppercase" />
        <MKText size={3} text={breakAtSlashes(value)} />
      </MKView>
    ))}
  </MKView>
);

const styles = StyleSheet.create({
  table: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { borderColor: BORDER_COLOR, borderWidth: 1, padding: 10, width: '50%' },
  noLeftLine: { borderLeftWidth: 0 },
  noUpperLine: { borderTopWidth: 0 },
});
