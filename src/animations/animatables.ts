import { Image, Text, View } from 'react-native';
import { makeAnimatable } from '@/platform/motion/makeAnimatable';

export const AnimatableView = makeAnimatable(View);
export const AnimatableText = makeAnimatable(Text);
export const AnimatableImage = makeAnimatable(Image);
