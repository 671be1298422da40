import { StyleSheet, View } from 'react-native';

import { GracefulImage } from '@/components/atoms/GracefulImage';
import { getImageSource } from '@/styles/records';

import type { MediaBlock } from './collectionModules';
import { CollectionStyles, mediaHeight, mediaWidth } from './layout';
import { MKVideo } from './MKVideo';

/** Films and pictures, one below the other. */
export const CuratedSelectionsMedia = ({ mediaBlocks }: { mediaBlocks: MediaBlock[] }) => (
  <View style={[CollectionStyles.module, CollectionStyles.parts]}>
    {mediaBlocks.map(({ image, video: { source, provider, ...options } }, index) =>
      source ? (
        <MKVideo
          {...options}
          key={`${source}-${index}`}
          thumbnail={image.source}
          videoProvider={provider}
          videoSource={source}
        />
      ) : (
        <GracefulImage
          accessibilityLabel={image.alt}
          key={`-${index}`}
          source={getImageSource(image.source)}
          style={styles.picture}
          useLoadingPlaceholder={false}
        />
      ),
    )}
  </View>
);

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', height: mediaHeight, width: mediaWidth },
});
