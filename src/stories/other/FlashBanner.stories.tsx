import { MKView } from '@/components/atoms/MKView';
import { FlashBanner as Banner } from '@/components/molecules/overlays/FlashBanner';

export default { title: 'Other' };

/** A banner that stays visible. */
export const FlashBanner = () => (
  <MKView flex={1}>
    <Banner hideBanner={() => {}} text="Important Announcement" useDefaultPaddingV visible />
  </MKView>
);
