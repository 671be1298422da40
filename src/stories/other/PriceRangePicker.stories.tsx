import { useState } from 'react';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { RangePicker } from '@/components/molecules/range/RangePicker';

export default { title: 'Other' };

const PRICES = ['Free', '$10', '$20', '$30', '$40', '$50'].map(label => ({ label, value: label }));

export const PriceRangePicker = () => {
  const [range, setRange] = useState<{ from: string; until: string }>();
  return (
    <MKView pAllpx={20}>
      <RangePicker fromLabel="From" items={PRICES} onChange={setRange} untilLabel="To" />
      <MKText
        mTpx={20}
        size={1}
        text={range ? `Current range is: ${range.from} - ${range.until}` : 'No current range set yet.'}
        textAlign="center"
      />
    </MKView>
  );
};
