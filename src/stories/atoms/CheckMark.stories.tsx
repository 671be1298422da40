import { MKView } from '@/components/atoms/MKView';
import { CheckMark as Box } from '@/components/molecules/rows/CheckMark';

export default { title: 'Atoms' };

export const CheckMark = () => (
  <MKView alignItems="center" flexDirection="row" justifyContent="space-evenly" mAllpx={16}>
    <Box isToggled={false} />
    <Box isToggled />
  </MKView>
);
