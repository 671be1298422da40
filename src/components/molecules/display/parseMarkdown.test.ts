import { parseMarkdown } from './parseMarkdown';

test.each([
  ['a paragraph over several lines', '\n  One\ntwo \n\nThree', ['paragraph: One two', 'paragraph: Three']],
  [
    'headings and lists',
    '# Title\nText\n- one\n2. two\n  more',
    ['heading: Title', 'paragraph: Text', 'item: one', 'item: two more'],
  ],
  ['a link', 'See [the rules](https://x.y/a_b*c)!', ['paragraph: See |the rules>https://x.y/a_b*c|!']],
  ['bold and italic', '**Free** and *easy*', ['paragraph: Free(b)| and |easy(i)']],
  ['signs that mark nothing', '3 * 4 * 5 [sic] a_b', ['paragraph: 3 * 4 * 5 [sic] a_b']],
])('%s', (_, text, expected) => {
  const blocks = parseMarkdown(text).map(({ kind, pieces }) => {
    const drawn = pieces.map(
      piece =>
        piece.text +
        (piece.link ? `>${piece.link}` : '') +
        (piece.isBold ? '(b)' : '') +
        (piece.isItalic ? '(i)' : ''),
    );
    return `${kind}: ${drawn.join('|')}`;
  });
  expect(blocks).toEqual(expected);
});
