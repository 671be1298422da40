import { LoadingSpinner as Spinner } from '@/components/atoms/LoadingSpinner';
import { MKView } from '@/components/atoms/MKView';

export default { title: 'Other' };

export const LoadingSpinner = () => (
  <MKView alignItems="center" flex={1} justifyContent="space-evenly">
    <Spinner />
    <Spinner dimensions={{ width: 100, height: 100 }} tintColor="bloodRed" />
    <Spinner size="small" />
  </MKView>
);
