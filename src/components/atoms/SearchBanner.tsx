import type { ImageSourcePropType } from 'react-native';
import { Picture } from '@/platform/picture';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';
import { ImageStyles } from '@/styles/pictures';
import { Divider } from './Divider';
import { MKText } from './MKText';
import { OpTouch } from './OpTouch';

interface SearchBannerProps {
  title: string;
  image: ImageSourcePropType;
  onPress: (title: string) => void;
  isLast?: boolean;
}

/** A wide row with a picture that starts a search. */
export const SearchBanner = ({ title, image, onPress, isLast }: SearchBannerProps) => (
  <>
    <OpTouch
      alignItems="center"
      flexDirection="row"
      justifyContent="space-between"
      onPress={() => onPress(title)}
      pAllpx={DEFAULT_PAD_HORIZONTAL}
      width="100%">
      <MKText bold flexShrink={1} size={1} text={title} />
      <Picture resizeMode="contain" source={image} style={ImageStyles.searchBannerImage} />
    </OpTouch>
    {!isLast && <Divider height={1.5} />}
  </>
);
