import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';

import type { MKFlatListHandle } from '@/components/molecules/lists/MKFlatList';
import { useFnAfterValueHasChanged } from '@/hooks/useFnAfterValueHasChanged';
import { WIDTH } from '@/styles/dimensions';

/** The two lists of a product's pictures. Whichever is opened shows the picture that the other one showed. */
export function useSlideshow(imageCount: number) {
  const carouselRef = useRef<MKFlatListHandle>(null);
  const slideshowRef = useRef<MKFlatListHandle>(null);
  const [isVisible, setIsVisible] = useState(false);
  /** False while a picture is zoomed. */
  const [arePageDotsShown, setArePageDotsShown] = useState(true);
  /** As the lists count: the first picture is page 1, unless it is the only one. */
  const [activePage, setActivePage] = useState(1);

  useFnAfterValueHasChanged(isVisible, () => {
    const opened = isVisible ? slideshowRef : carouselRef;
    opened.current?.scrollToOffset(imageCount > 1 ? activePage * WIDTH : 0, false);
  });
  const close = useCallback(() => setIsVisible(false), []);
  useFocusEffect(useCallback(() => close, [close]));

  return {
    carouselRef,
    slideshowRef,
    isVisible,
    setIsVisible,
    close,
    arePageDotsShown,
    setArePageDotsShown,
    setActivePage,
    /** A zoomed picture takes all movements for itself. */
    canSwipe: !isVisible || arePageDotsShown,
  };
}
