import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewInstance, ViewStyle } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { useInteractionManager } from '@/hooks/timers';
import { Film, getVideoTitle, SiteVideo } from '@/platform/video';
import type { SiteVideoHandle, SiteVideoState } from '@/platform/video/types';
import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';

import { createImageUrlFromSource } from '../content/readers';
import { ContentPicture } from '../modules/ContentPicture';
import { useIsInSight } from '../modules/place';
import { mediaHeight, mediaWidth } from './layout';

interface Props {
  /** A path below the platform, or the address of the video's page on the video site. */
  videoSource: string;
  videoProvider: string;
  /** The address of the picture that stands in for the film. */
  thumbnail: string;
  outerContainerStyle?: StyleProp<ViewStyle>;
  autoplay?: boolean;
  loop?: boolean;
  hideControls?: boolean;
}

/** The video of a page such as "https://www.youtube.com/watch?v=abc". */
const getSiteVideoId = (source: string): string | undefined =>
  source.includes('youtube') ? /\?v=([^&#]+)/.exec(source)?.[1] : undefined;

type Action = 'playing' | 'paused';

/** Logs when the shopper plays or pauses a film. The automatic pause out of sight is not logged. */
function useLogAction(isInSight: boolean) {
  const isResting = useRef(false);
  return async (action: Action, time: number, getTitle: () => Promise<string> | string) => {
    const wasResting = isResting.current;
    isResting.current = action === 'paused' && !isInSight;
    if (wasResting || isResting.current) return;
    const title = await getTitle();
    logEventWithParams('collectionVideoAction', { title, action, time: String(Math.round(time)) });
  };
}

/** True as soon as the screen is being left, so that the player is removed before the screen. */
function useIsLeaving(): boolean {
  const navigation = useNavigation();
  const [isLeaving, setIsLeaving] = useState(false);
  useEffect(() => navigation.addListener('beforeRemove', () => setIsLeaving(true)), [navigation]);
  return isLeaving;
}

/** A film with a preview picture, which stays visible if the film can't be played. */
export function MKVideo({
  videoSource,
  videoProvider,
  thumbnail,
  outerContainerStyle,
  autoplay = true,
  loop = false,
  hideControls = false,
}: Props) {
  const box = useRef<ViewInstance>(null);
  const sitePlayer = useRef<SiteVideoHandle>(null);
  const time = useRef(0);
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const isInSight = useIsInSight(box);
  const hasSlidIn = useInteractionManager();
  const isLeaving = useIsLeaving();

  const siteVideoId = videoProvider === 'Youtube' ? getSiteVideoId(videoSource) : undefined;
  const isPlayable = (siteVideoId || videoProvider === 'MediaLibrary') && state !== 'failed';

  const logAction = useLogAction(isInSight);
  const getSiteVideoTitle = async () => (await getVideoTitle(siteVideoId!)) ?? 'Collections Video';

  const followSitePlayer = (change: SiteVideoState, moment: number) => {
    if (change !== 'ended') void logAction(change, moment, getSiteVideoTitle);
    else if (loop) sitePlayer.current?.seekTo(0);
  };
  const player = {
    autoplay,
    isInSight,
    onReady: () => setState('ready'),
    onError: () => setState('failed'),
  };
  return (
    <View ref={box} style={[styles.box, outerContainerStyle]}>
      {state !== 'ready' && <ContentPicture address={thumbnail} style={styles.picture} />}
      {isPlayable && (
        <View style={StyleSheet.absoluteFill}>
          {siteVideoId
            ? hasSlidIn &&
              !isLeaving && (
                <SiteVideo
                  {...player}
                  onStateChange={followSitePlayer}
                  ref={sitePlayer}
                  videoId={siteVideoId}
                />
              )
            : !isLeaving && (
                <Film
                  {...player}
                  hideControls={hideControls}
                  loop={loop}
                  onPlayingChange={isPlaying =>
                    void logAction(isPlaying ? 'playing' : 'paused', time.current, () => videoSource)
                  }
                  onProgress={seconds => {
                    time.current = seconds;
                  }}
                  poster={thumbnail}
                  uri={createImageUrlFromSource(videoSource)}
                />
              )}
        </View>
      )}
      {isPlayable && state === 'loading' && (
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, SharedStyles.centerAll]}>
          <LoadingSpinner />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    backgroundColor: Colors.white248s,
    height: mediaHeight,
    overflow: 'hidden',
    width: mediaWidth,
  },
  picture: { height: '100%', width: '100%' },
});
