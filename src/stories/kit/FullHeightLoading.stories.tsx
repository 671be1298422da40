import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';

export default { title: 'Kit/FullHeightLoading' };

export const FullHeight = () => <FullHeightLoading />;

export const OverAPicture = () => (
  <FullHeightLoading backgroundColor="black50" loadingSpinnerProps={{ color: 'white' }} />
);
