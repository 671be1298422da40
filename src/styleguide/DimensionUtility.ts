import { PixelRatio } from 'react-native';
import { readFrame } from '@/platform/frame';

/** The frame that a designer worked in. */
export interface DimensionConfiguration {
  wireframeWidth?: number | null;
  wireframeHeight?: number | null;
}

/** Turns lengths of a design into lengths of the window as it is at the moment. */
export class DimensionUtility {
  readonly wireframeWidth: number;
  readonly wireframeHeight: number;

  constructor(configuration?: DimensionConfiguration | null) {
    this.wireframeWidth = configuration?.wireframeWidth ?? 375;
    this.wireframeHeight = configuration?.wireframeHeight ?? 667;
  }

  // Arrow functions, because callers take these four out of their object.

  convertWidthToDP = (length: number) =>
    PixelRatio.roundToNearestPixel((length / this.wireframeWidth) * readFrame().width);

  convertHeightToDP = (length: number) =>
    PixelRatio.roundToNearestPixel((length / this.wireframeHeight) * readFrame().height);

  convertNumberToPercentageOfDimension = (percentage: number, dimension?: string) =>
    (percentage / 100) * readFrame()[dimension === 'height' ? 'height' : 'width'];

  /** Grows with the window's diagonal. */
  getResponsiveFontSize = (percentage: number) => {
    const { width, height } = readFrame();
    return Math.round((percentage / 100) * Math.hypot(width, height));
  };

  getFractionOfWidthFromWireframe(length: number) {
    return length / this.wireframeWidth;
  }

  getFractionOfHeightFromWireframe(length: number) {
    return length / this.wireframeHeight;
  }

  convertNumberToPercentageOfWireframe(length: number, dimension?: string) {
    const fraction =
      dimension === 'height'
        ? this.getFractionOfHeightFromWireframe(length)
        : this.getFractionOfWidthFromWireframe(length);
    return fraction * 100;
  }
}
