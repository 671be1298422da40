import { MKBanners } from '@/components/atoms/MKBanners';
import { MKText } from '@/components/atoms/MKText';

/** An empty list, with well-known brands to go on with. */
export const EmptyProducts = ({ text }: { text: string }) => (
  <>
    <MKText size={1} text={text} textAlign="center" />
    <MKBanners />
  </>
);
