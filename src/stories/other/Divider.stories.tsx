import { Divider as Line } from '@/components/atoms/Divider';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';

export default { title: 'Other' };

export const Divider = () => (
  <MKView>
    <MKView mVpx={20}>
      <MKText text="I'm trying to say something up here" />
      <Line mVpx={12} />
      <MKText text="Which is separate from what I'm trying to say down here" />
    </MKView>
    <MKView mVpx={20}>
      <MKText text="Dividers can be custom styled" />
      <Line height={5} style={{ marginHorizontal: '10%' }} width="80%" />
      <MKText text="They can be thicc" />
    </MKView>
  </MKView>
);
