import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { WORD, wordMark } from '../../scripts/assets/wordMark.ts';

/** What a template puts into a page is text, unless it was made by `html` itself. */
export class Html {
  readonly text: string;
  constructor(text: string) {
    this.text = text;
  }
}

const SIGNS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

const render = (value: unknown): string => {
  if (value instanceof Html) return value.text;
  if (Array.isArray(value)) return value.map(render).join('');
  return String(value ?? '').replace(/[&<>"']/g, sign => SIGNS[sign] ?? sign);
};

export const html = (parts: TemplateStringsArray, ...values: unknown[]): Html =>
  new Html(parts.reduce((text, part, index) => text + render(values[index - 1]) + part));

/** The app's own font. It comes with the page, which may stand in a frame of any origin. */
const fontFace = (weight: number, name: string): string => {
  const file = join(import.meta.dirname, '..', '..', 'src', 'assets', 'fonts', `${name}.woff2`);
  const source = `url(data:font/woff2;base64,${readFileSync(file, 'base64')})`;
  return `@font-face { font-family: Figtree; font-weight: ${weight}; src: ${source}; }`;
};

const STYLE = `
  ${fontFace(400, 'Figtree-Regular')}
  ${fontFace(700, 'Figtree-Bold')}
  *, *::before, *::after { box-sizing: border-box; }
  :root { --ink: rgb(19, 19, 19); --quiet: rgb(101, 101, 101); --line: rgb(227, 227, 227); --red: rgb(164, 29, 35); }
  body { margin: 0; background: #fff; color: var(--ink);
    font: 16px/1.5 Figtree, "Helvetica Neue", Helvetica, Arial, "PingFang SC", "Noto Sans CJK SC", sans-serif;
    -webkit-font-smoothing: antialiased; -webkit-text-size-adjust: 100%; }
  main { max-width: 640px; margin: 0 auto; padding: 28px 20px 48px; }
  h1 { margin: 0 0 20px; font-size: 26px; line-height: 1.15; letter-spacing: -0.01em; text-transform: uppercase; }
  h2 { margin: 32px 0 8px; font-size: 15px; letter-spacing: 0.04em; text-transform: uppercase; }
  p { margin: 0 0 14px; }
  ul { margin: 0 0 14px; padding-left: 20px; }
  a { color: inherit; text-underline-offset: 3px; }
  .quiet { color: var(--quiet); font-size: 14px; }
  .error { color: var(--red); font-size: 14px; min-height: 21px; margin: 6px 0 0; }
  label { display: block; margin: 0 0 6px; font-size: 13px; font-weight: 600; }
  input { width: 100%; height: 48px; margin: 0 0 16px; padding: 0 14px; border: 1px solid rgb(196, 196, 196);
    border-radius: 2px; background: #fff; color: inherit; font: inherit; appearance: none; }
  input:focus { outline: 0; border-color: var(--ink); }
  input[aria-invalid="true"] { border-color: var(--red); }
  .button { display: flex; align-items: center; justify-content: center; width: 100%; min-height: 48px; margin: 0 0 12px;
    padding: 0 16px; border: 1px solid var(--ink); border-radius: 2px; background: var(--ink); color: #fff;
    font-family: inherit; font-size: 14px; font-weight: 600; letter-spacing: 0.06em; text-transform: uppercase;
    text-decoration: none; cursor: pointer; }
  .button.red { background: var(--red); border-color: var(--red); }
  .button.plain { background: #fff; color: var(--ink); }
  .button:focus-visible { outline: 2px solid var(--red); outline-offset: 2px; }
  header { display: flex; align-items: center; justify-content: space-between; padding: 14px 20px; background: var(--ink);
    color: #fff; }
  header svg { display: block; height: 14px; }
  header span { font-size: 13px; color: rgb(196, 196, 196); }
`;

export interface Page {
  title: string;
  language?: string;
  body: Html;
  /** More rules than all pages share. */
  style?: string;
  /** Runs at the end of the page. */
  script?: string;
}

/** A whole page in the shop's plain black, white and red. */
export const page = ({ title, language = 'en', body, style = '', script }: Page): string =>
  html`<!doctype html>
    <html lang="${language}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          ${new Html(STYLE + style)}
        </style>
      </head>
      <body>
        ${body}
        ${
          script === undefined
            ? ''
            : html`<script>
                ${new Html(script)};
              </script>`
        }
      </body>
    </html>`.text;

const LOGO = new Html(
  `<svg viewBox="0 0 ${WORD.width} ${WORD.height}" role="img" aria-label="Mirelka">${wordMark('#fff')}</svg>`,
);

export const shopHeader = (note = ''): Html =>
  html`<header>
    ${LOGO}
    <span>${note}</span>
  </header>`;

export const problemPage = (message: string): string =>
  page({
    title: 'Mirelka',
    body: html`${shopHeader()}
      <main><p>${message}</p></main>`,
  });
