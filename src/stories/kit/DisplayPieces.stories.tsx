import { ScrollView } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { HorizontalGradientOverlay } from '@/components/molecules/display/HorizontalGradientOverlay';
import { MKBadge } from '@/components/molecules/display/MKBadge';
import { MKMarkdownText } from '@/components/molecules/display/MKMarkdownText';

export default { title: 'Kit/DisplayPieces' };

const MARKDOWN = `
# A heading
A paragraph with **bold** and *italic* words,
and some [links](https://www.mirelka.com)!

- One thing
- 另一件事
`;

export const Markdown = () => <MKMarkdownText style={{ padding: 20 }} text={MARKDOWN} />;

export const BadgeAndFade = () => (
  <MKView pAllpx={20}>
    <MKView backgroundColor="white238s" style={{ height: 40, width: 40 }}>
      <MKBadge size={18} style={{ right: -9, top: -9 }}>
        <MKText color="white" size={6} text={3} />
      </MKBadge>
    </MKView>
    <MKView mTpx={20}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        <MKText numberOfLines={1} text="Sort, size, brand, colour, price, gender, release year, condition" />
      </ScrollView>
      <HorizontalGradientOverlay pointerEvents="none" />
    </MKView>
  </MKView>
);
