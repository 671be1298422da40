import { ErrorComponent } from '@/components/molecules/errors/ErrorComponent';
import { FullError } from '@/components/molecules/errors/FullError';

export default { title: 'Kit/ErrorComponent' };

const refresh = () => {};

export const Normal = () => <ErrorComponent onCtaButtonPress={refresh} />;

export const Busy = () => <ErrorComponent isLoading onCtaButtonPress={refresh} />;

export const Offline = () => <FullError error="network" handlePressFromError={refresh} />;
