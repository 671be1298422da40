import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKView } from '@/components/atoms/MKView';

export default { title: 'Kit/LoadingSpinner', component: LoadingSpinner };

export const Sizes = () => (
  <MKView alignItems="center" flexDirection="row" pAllpx={20}>
    <LoadingSpinner mRpx={20} />
    <LoadingSpinner mRpx={20} size="small" />
    <LoadingSpinner dimensions={{ width: 64, height: 64 }} tintColor="bloodRed" />
  </MKView>
);

export const FullHeight = () => <FullHeightLoading />;

export const OverAPicture = () => (
  <FullHeightLoading backgroundColor="black50" loadingSpinnerProps={{ color: 'white' }} />
);
