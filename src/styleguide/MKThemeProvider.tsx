import { createContext, useContext, useEffect } from 'react';
import type { ReactNode } from 'react';
import { DefaultStyleGuideConfig } from './configuration';
import type { StyleGuideConfigRecord } from './configuration';

/** The configuration in force, for code outside components. Read it at the moment of use. */
export let MainStyleGuideConfig = DefaultStyleGuideConfig;

const setMainStyleGuideConfig = (configuration: StyleGuideConfigRecord) => {
  MainStyleGuideConfig = configuration;
};

const ThemeContext = createContext(DefaultStyleGuideConfig.MKTheme);

export const useTheme = () => useContext(ThemeContext);

export const useTypefaces = () => useTheme().typefaces;

interface MKThemeProviderProps {
  configuration?: StyleGuideConfigRecord;
  children?: ReactNode;
}

export function MKThemeProvider({ configuration = DefaultStyleGuideConfig, children }: MKThemeProviderProps) {
  useEffect(() => setMainStyleGuideConfig(configuration), [configuration]);

  return <ThemeContext value={configuration.MKTheme}>{children}</ThemeContext>;
}
