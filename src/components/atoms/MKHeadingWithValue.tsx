import { MKText } from './MKText';
import { MKView } from './MKView';

/** A value under its small grey label, for summaries. */
export const MKHeadingWithValue = ({ title, value }: { title: string; value: string }) => (
  <MKView flexDirection="row" justifyContent="space-between">
    <MKView>
      <MKText color="gray101s" size={5} text={title} textTransform="capitalize" />
      <MKText text={value} />
    </MKView>
  </MKView>
);
