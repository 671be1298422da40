/*
 * Checks how windows and the layers inside them share Android's back button, and how a window
 * above all others affects the keyboard and the return of focus.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';

import { useBackPress } from '@/hooks/useBackPress';

import { ModalWindow } from '.';

type LayerProps = { isOpen: boolean; close: () => void };

function Layer({ isOpen, close }: LayerProps) {
  useBackPress(isOpen, close);
  return null;
}

test("Android's back button closes what lies on top in a window before the window", async () => {
  const closed: string[] = [];
  const draw = (isQuestionOpen: boolean) => (
    <ModalWindow onRequestClose={() => void closed.push('window')} testID="window">
      <Layer close={() => closed.push('wheels')} isOpen={false} />
      <Layer close={() => closed.push('question')} isOpen={isQuestionOpen} />
    </ModalWindow>
  );
  // The first request stops at the open question. Once that is drawn closed, the second finds no
  // layer to handle it and reaches the window, so each name is noted once.
  await render(draw(true));
  await fireEvent(screen.getByTestId('window'), 'requestClose');
  await screen.rerender(draw(false));
  await fireEvent(screen.getByTestId('window'), 'requestClose');
  expect(closed).toEqual(['question', 'window']);
});

test('no field behind an alert has the keyboard, which would cover it', async () => {
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  const focusNextField = jest.fn();
  const draw = (isLookupOpen: boolean, isAlertOpen: boolean) => (
    <>
      <ModalWindow returnFocus={focusNextField} visible={isLookupOpen} />
      <ModalWindow isAboveAll visible={isAlertOpen} />
    </>
  );
  await render(draw(true, false));
  expect(closeKeyboard).not.toHaveBeenCalled();
  await screen.rerender(draw(true, true));
  expect(closeKeyboard).toHaveBeenCalledTimes(1);
  // The lookup closes while the alert still counts as above, so its `returnFocus` is held back. It
  // runs only in the last step, where the lookup closes with no alert open.
  await screen.rerender(draw(false, true));
  expect(focusNextField).not.toHaveBeenCalled();
  await screen.rerender(draw(true, false));
  await screen.rerender(draw(false, false));
  expect(focusNextField).toHaveBeenCalledTimes(1);
});
