import { Images } from '@/assets/images';
import { GracefulImage } from '@/components/atoms/GracefulImage';
import { LoyaltyBoxedImage } from '@/components/atoms/LoyaltyBoxedImage';
import { MKView } from '@/components/atoms/MKView';

export default { title: 'Kit/GracefulImage' };

const size = { height: 160, width: 160 };

/** A picture that needs no network. */
const drawing = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="160" height="160"><rect width="160" height="160" fill="#a41d23"/></svg>',
)}`;

export const Loaded = () => (
  <MKView pAllpx={20}>
    <GracefulImage source={{ uri: drawing }} style={size} />
  </MKView>
);

export const Failed = () => (
  <MKView pAllpx={20}>
    <GracefulImage source={{ uri: 'data:image/png,' }} style={size} />
  </MKView>
);

export const OwnPlaceholder = () => (
  <MKView pAllpx={20}>
    <GracefulImage placeholder={Images.nikeCommonBanner} source={{ uri: '' }} style={size} />
  </MKView>
);

export const Boxed = () => <LoyaltyBoxedImage imageUri={drawing} pVpx={20} />;
