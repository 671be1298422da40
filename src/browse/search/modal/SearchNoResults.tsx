import { MKBanners } from '@/components/atoms/MKBanners';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';

/** Where a list is empty: well-known brands to go on with. */
export const SearchNoResults = () => (
  <MKContainer shouldAnimate>
    <MKScrollView>
      <MKBanners />
    </MKScrollView>
  </MKContainer>
);
