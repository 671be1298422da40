import { render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { MKButton } from './MKButton';
import { MKText } from './MKText';
import { Page, useRoomAtEnd } from './PageEnd';

const BAR = { top: 0, right: 0, bottom: 48, left: 0 };
const Scroller = () => <MKText text={`${useRoomAtEnd()} free`} />;

const draw = (hasButton: boolean, isClear = false) => (
  <SafeAreaInsetsContext value={BAR}>
    <Page isClear={isClear}>
      <Scroller />
      <MKButton onPress={() => {}} text="In the page" />
      {hasButton && <MKButton onPress={() => {}} text="Below it" useBottomDefaults />}
    </Page>
  </SafeAreaInsetsContext>
);

test("either a scroller or the button below it keeps clear of the system's bar, never both", async () => {
  await render(draw(true));
  expect(screen.getByText('0 free')).toBeOnTheScreen();
  await screen.rerender(draw(false));
  expect(screen.getByText('48 free')).toBeOnTheScreen();
  await screen.rerender(draw(false, true));
  expect(screen.getByText('0 free')).toBeOnTheScreen();
});
