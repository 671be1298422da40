import { coveredScreens } from '@/platform/coveredScreens';

type Screen = {
  navigation: { getState(): { index: number; routes: { key: string }[] } };
  route: { key: string };
};

/** Asks only the screen's own navigator: what covers that one as a whole hides the screen with it. */
export function styleWhenCovered({ navigation, route }: Screen) {
  const { index, routes } = navigation.getState();
  return routes[index]?.key === route.key ? undefined : coveredScreens.style;
}
