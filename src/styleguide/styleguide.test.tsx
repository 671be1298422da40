import { render, screen, userEvent } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';
import { readFrame } from '@/platform/frame';
import { defaultSpacing, StyleGuideConfiguration } from './configuration';
import { DimensionUtility } from './DimensionUtility';
import { FormInput } from './FormInput';
import * as provider from './MKThemeProvider';
import { StyleGuideConfig, ThemeProvider } from './ThemeProvider';
import { getTypefaces } from './typefaces';

jest.mock('@/platform/frame', () => {
  const frame = { width: 375, height: 667 };
  return { frame, readFrame: jest.fn(() => frame) };
});
const resizeWindow = (width: number, height: number) =>
  jest.mocked(readFrame).mockReturnValue({ width, height });

test('typefaces grow with the window', () => {
  const getSizes = () => Object.values(getTypefaces()).map(({ fontSize }) => fontSize);
  expect(getSizes()).toEqual([36, 24, 16, 16, 14, 12, 16, 12, 10]);
  resizeWindow(414, 896);
  expect(getSizes()).toEqual([46, 31, 21, 21, 18, 15, 21, 15, 13]);
});

test('lengths of a design follow the window, to the pixel', () => {
  resizeWindow(414, 896);
  jest.spyOn(PixelRatio, 'get').mockReturnValue(2);
  const { convertHeightToDP, convertWidthToDP } = new DimensionUtility({ wireframeWidth: null });
  expect([convertWidthToDP(20), convertHeightToDP(16)]).toEqual([22, 21.5]);
  expect(new DimensionUtility().convertNumberToPercentageOfWireframe(75)).toBe(20);
});

test('a configuration names what it changes; its spacing replaces the scale', () => {
  const { MKColors, MKTheme } = StyleGuideConfiguration({
    colorConfiguration: { primary: '#000' },
    spacing: { small: 10 },
  });
  expect(MKColors).toMatchObject({ primary: '#000', accent: '#00DBDE' });
  expect(MKTheme.spacing).toEqual({ small: 10 });
  expect(StyleGuideConfiguration({}).MKTheme.spacing).toBe(defaultSpacing);
});

test("the app's look is in force once its provider is shown", async () => {
  expect(provider.MainStyleGuideConfig).not.toBe(StyleGuideConfig);
  await render(<ThemeProvider />);
  expect(provider.MainStyleGuideConfig).toBe(StyleGuideConfig);
});

test('a disabled field can still explain itself', async () => {
  const onPress = jest.fn();
  await render(<FormInput disabled editable={false} label="Country*" onPress={onPress} value="US" />);
  await userEvent.setup().press(screen.getByRole('button', { name: 'Country*, US' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
