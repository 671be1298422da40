import { LayoutAnimation } from 'react-native';

import { performLayoutAnimation } from './performLayoutAnimation';

test('on iOS every request animates from the start, unless it is to be ignored', () => {
  const configureNext = jest.spyOn(LayoutAnimation, 'configureNext').mockImplementation();
  performLayoutAnimation();
  performLayoutAnimation({ preset: 'spring' });
  performLayoutAnimation({ force: true, ignore: true });
  expect(configureNext.mock.calls.map(([config]) => config)).toEqual([
    LayoutAnimation.Presets.easeInEaseOut,
    LayoutAnimation.Presets.spring,
  ]);
});
