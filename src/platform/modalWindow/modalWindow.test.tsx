import { fireEvent, render, screen } from '@testing-library/react-native';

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
  await render(draw(true));
  await fireEvent(screen.getByTestId('window'), 'requestClose');
  await screen.rerender(draw(false));
  await fireEvent(screen.getByTestId('window'), 'requestClose');
  expect(closed).toEqual(['question', 'window']);
});
