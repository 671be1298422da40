import { Text, View } from 'react-native';
import { makeAnimatable } from '@/platform/motion/makeAnimatable';
import { Picture } from '@/platform/picture';

export const AnimatableView = makeAnimatable(View);
export const AnimatableText = makeAnimatable(Text);
export const AnimatableImage = makeAnimatable(Picture);
