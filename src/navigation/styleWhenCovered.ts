import { coveredScreens } from '@/platform/coveredScreens';

type Screen = {
  navigation: { getState(): { index: number; routes: { key: string }[] } };
  route: { key: string };
};

/** Checks only the screen's own navigator. If that is covered as a whole, its parent screen hides it. */
export function styleWhenCovered({ navigation, route }: Screen) {
  const { index, routes } = navigation.getState();
  return routes[index]?.key === route.key ? undefined : coveredScreens.style;
}
