import { useState } from 'react';

import { MKSwitch } from '@/components/atoms/MKSwitch';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { RangePicker } from '@/components/molecules/range/RangePicker';
import { HeaderTabs } from '@/components/molecules/tabs/HeaderTabs';
import { MKTagTabs } from '@/components/molecules/tabs/MKTagTabs';

export default { title: 'Kit/Choices' };

export const Tabs = () => {
  const [active, setActive] = useState('Shipping');
  return (
    <MKView pVpx={20}>
      <HeaderTabs
        activeToggle={active}
        labelConfigs={['Shipping', 'Billing'].map(text => ({ text, textAlign: 'center', pAllpx: 10 }))}
        onPress={setActive}
        shouldAnimate
      />
      <MKView pAllpx={20}>
        <MKTagTabs
          tagConfigs={['Shipping', 'Billing', '付款', 'Locked'].map(text => ({
            text,
            isActive: text === active,
            onPress: text === 'Locked' ? undefined : setActive,
            mRpx: 10,
          }))}
        />
      </MKView>
    </MKView>
  );
};

export const OnAndOff = () => {
  const [isOn, setIsOn] = useState(true);
  return (
    <MKView alignItems="flex-start" pAllpx={20}>
      <MKSwitch label="Same address" onChange={setIsOn} value={isOn} />
    </MKView>
  );
};

const STEPS = ['Free', '$10', '$20', '$30', '$40', '$50'].map(label => ({ label, value: label }));
/** The last two entries stand for the same bound. */
const PRICES = [...STEPS, { label: '$51+', value: '$50' }];

export const PriceRange = () => {
  const [range, setRange] = useState<{ from: string; until: string }>();
  return (
    <MKView pAllpx={20}>
      <RangePicker
        fromLabel="From"
        initialRange={range}
        items={PRICES}
        onChange={next => setRange(next)}
        untilLabel="To"
      />
      <MKText mTpx={20} text={`Current range is: ${range?.from} - ${range?.until}`} textAlign="center" />
    </MKView>
  );
};
