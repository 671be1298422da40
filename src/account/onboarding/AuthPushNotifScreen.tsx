import { MKContainer } from '@/components/atoms/MKContainer';
import { useRootNavigation } from '@/navigation/screenNavigation';

import { useEarlySlide } from './earlyStart';
import { PushNotifPage } from './PushNotifPage';

export function AuthPushNotifScreen() {
  const { navigate } = useRootNavigation();
  const goOn = () => navigate('AuthLocationScreen');
  const isCovered = useEarlySlide(2, goOn);
  return isCovered ? <MKContainer /> : <PushNotifPage onAnswer={goOn} />;
}
