import { FullError as ErrorPage } from '@/components/molecules/errors/FullError';

export default { title: 'Other' };

export const FullError = () => <ErrorPage error="" />;
