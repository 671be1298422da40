import { MKText } from '@/components/atoms/MKText';

export default { title: 'Atoms' };

export const WithBorders = () => (
  <MKText style={{ borderColor: 'red', borderWidth: 0.5 }} text="With Border" />
);

WithBorders.storyName = 'MKText with borders';
