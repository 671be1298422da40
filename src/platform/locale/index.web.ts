import type { LocaleModule } from './types';

const LANGUAGE_KEY = 'mirelka.language';
const REGION_KEY = 'mirelka.region';

/** Null if the browser blocks its storage. The app then follows the browser's languages at every start. */
function readStored(key: string): string | null {
  try {
    return window.localStorage.getItem(key);
  } catch {
    return null;
  }
}

/** The region of the first language that has one: "GB" for ["en", "en-GB"]. */
function browserRegion(): string {
  const withRegion = /[-_]([A-Z]{2})\b/;
  return navigator.languages.map(tag => withRegion.exec(tag)?.[1]).find(Boolean) ?? '';
}

/** Screen readers speak the page in this language. */
function setPageLanguage(language: string) {
  document.documentElement.lang = language;
}

const language = readStored(LANGUAGE_KEY) ?? navigator.language;
setPageLanguage(language);

export const localeModule: LocaleModule = {
  language,
  region: readStored(REGION_KEY) ?? browserRegion(),
  async setAppLanguage(chosen) {
    window.localStorage.setItem(LANGUAGE_KEY, chosen);
    setPageLanguage(chosen);
  },
  setAppRegion: async region => window.localStorage.setItem(REGION_KEY, region),
  onStoredElsewhere(listener) {
    const follow = ({ key, newValue }: StorageEvent) => {
      if (newValue && (key === LANGUAGE_KEY || key === REGION_KEY)) listener(newValue);
    };
    window.addEventListener('storage', follow);
    return () => window.removeEventListener('storage', follow);
  },
};
