import type { ReactNode } from 'react';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { HomeTabLogo } from '@/navigation/header/HomeTabLogo';
import { secondaryHeaderLeft } from '@/navigation/header/NavLeft';
import { makeNavLeftElement } from '@/components/molecules/header/NavLeftElement';
import { defaultHeaderRight, makeNavRightContainer } from '@/navigation/header/NavRight';
import { OrderLookup } from '@/navigation/header/OrderLookup';

export default { title: 'Kit/Header' };

const Bar = ({ left, title, right }: { left?: ReactNode; title?: ReactNode; right?: ReactNode }) => (
  <MKView alignItems="center" backgroundColor="white" flexDirection="row" mBpx={20} style={{ height: 56 }}>
    {left}
    <MKView flex={1}>{title}</MKView>
    {right}
  </MKView>
);

export const StandardSides = () => (
  <MKView backgroundColor="white238s" flex={1}>
    <Bar right={defaultHeaderRight()} title={<HomeTabLogo />} />
    <Bar left={secondaryHeaderLeft()} right={defaultHeaderRight()} title={<MKText text="Sneakers" />} />
    <Bar
      right={makeNavRightContainer({ children: <OrderLookup /> })()}
      title={<MKText mLpx={20} text="My Orders" />}
    />
    <Bar left={makeNavLeftElement({})()} title={<MKText mLpx={20} text="Checkout" />} />
    <Bar left={makeNavLeftElement({ icon: 'closeX' })()} />
    <Bar left={makeNavLeftElement({ mkTextProps: { text: 'CANCEL', size: 4 } })()} />
  </MKView>
);
