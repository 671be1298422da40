import { ANIMATIONS } from '@/animations/animatables';
import { MKImage } from '@/components/atoms/MKImage';

/** The shop's word mark, gently pulsing. */
export const MKAnimatedLogo = () => (
  <MKImage
    animation={ANIMATIONS.pulse}
    duration={1500}
    image="logo"
    iterationCount="infinite"
    useAnimatable
    useNativeDriver
  />
);
