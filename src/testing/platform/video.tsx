import { useEffect, useImperativeHandle } from 'react';

import type { FilmProps, SiteVideoHandle, SiteVideoProps } from '@/platform/video/types';

/** The player that was rendered last: tests speak for it, and read where it was sent. */
export const player = {
  film: undefined as FilmProps | undefined,
  siteVideo: undefined as SiteVideoProps | undefined,
  seekTo: jest.fn<void, [number]>(),
};

export function Film(props: FilmProps) {
  useEffect(() => void Object.assign(player, { film: props }));
  return null;
}

export function SiteVideo({ ref, ...props }: SiteVideoProps) {
  useImperativeHandle(ref, (): SiteVideoHandle => ({ seekTo: player.seekTo }));
  useEffect(() => void Object.assign(player, { siteVideo: props }));
  return null;
}

export const getVideoTitle = async (videoId: string) => `Film ${videoId}`;
