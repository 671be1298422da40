export interface MarkdownPiece {
  text: string;
  /** The address that the piece leads to. */
  link?: string;
  isBold?: boolean;
  isItalic?: boolean;
}

export interface MarkdownBlock {
  kind: 'paragraph' | 'heading' | 'item';
  pieces: MarkdownPiece[];
}

const BLOCK_START = /^\s*(?:(?<heading>#{1,6})|[-*+]|\d+[.)])\s+/;
const LINK = /\[(?<label>[^\]]*)\]\((?<link>[^)\s]+)\)/;
const BOLD = /\*\*(?<bold>[^*]+)\*\*|__(?<bold2>[^_]+)__/;
const ITALIC = /\*(?<italic>[^*\s][^*]*)\*/;
const MARKED = new RegExp([LINK, BOLD, ITALIC].map(({ source }) => source).join('|'), 'g');

function parsePieces(text: string): MarkdownPiece[] {
  const pieces: MarkdownPiece[] = [];
  let end = 0;
  for (const match of text.matchAll(MARKED)) {
    const { label, link, bold, bold2, italic } = match.groups ?? {};
    if (match.index > end) pieces.push({ text: text.slice(end, match.index) });
    if (link) pieces.push({ text: label ?? link, link });
    else if (italic) pieces.push({ text: italic, isItalic: true });
    else pieces.push({ text: bold ?? bold2 ?? '', isBold: true });
    end = match.index + match[0].length;
  }
  if (end < text.length) pieces.push({ text: text.slice(end) });
  return pieces;
}

/** Paragraphs, headings and list items with links, bold and italic texts: what the shop's texts use. */
export function parseMarkdown(text: string): MarkdownBlock[] {
  const blocks: { kind: MarkdownBlock['kind']; text: string }[] = [];
  let isContinued = false;
  for (const line of text.split('\n')) {
    const start = BLOCK_START.exec(line);
    const content = line.replace(BLOCK_START, '').trim();
    const last = blocks.at(-1);
    if (!content) isContinued = false;
    else if (start) {
      blocks.push({ kind: start.groups?.heading ? 'heading' : 'item', text: content });
      isContinued = !start.groups?.heading;
    } else if (isContinued && last) last.text += ` ${content}`;
    else {
      blocks.push({ kind: 'paragraph', text: content });
      isContinued = true;
    }
  }
  return blocks.map(({ kind, text: content }) => ({ kind, pieces: parsePieces(content) }));
}
