import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { useFnAfterValueHasChanged } from './useFnAfterValueHasChanged';

/** Lets the layout slide into place whenever the value changes. */
export const useLayoutAnimation = (value: unknown): void =>
  useFnAfterValueHasChanged(value, performLayoutAnimation);

export const useLayoutAnimationOnChange = useLayoutAnimation;
