import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import type { MKTagProps } from '@/components/molecules/tabs/MKTag';
import { MKTagTabs as Tabs } from '@/components/molecules/tabs/MKTagTabs';

export default { title: 'Touchables' };

const TAGS: MKTagProps[] = [
  { text: 'Featured Categories', isActive: true },
  { text: 'Shop By Categories', onPress: () => {} },
  { text: 'All Brands', onPress: () => {} },
  { text: 'MIRELKA' },
];

const withSecondActive = (tags: MKTagProps[]) =>
  tags.map((tag, index) => ({ ...tag, isActive: index === 1 }));

const Caption = (props: MKTextProps) => <MKText bold mLpx={10} size={1} underline {...props} />;

export const MKTagTabs = () => (
  <>
    <Caption text="4 tags" />
    <Tabs tagConfigs={TAGS} />
    <Caption mVpx={10} text="2 tags" />
    <Tabs tagConfigs={withSecondActive(TAGS.slice(0, 2))} />
    <Caption mVpx={10} text="3 tags" />
    <Tabs tagConfigs={withSecondActive(TAGS.slice(0, 3))} />
  </>
);
