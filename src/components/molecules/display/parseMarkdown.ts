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

/** The sign that starts a heading or a list item; the group holds that of a heading. */
const BLOCK_START = /^\s*(?:(#{1,6})|[-*+]|\d+[.)])\s+/;

/** [label](link), **bold** and *italic*, in the order of the groups. */
const MARKED = /\[([^\]]*)\]\(([^)\s]+)\)|\*\*([^*]+)\*\*|\*([^*\s][^*]*)\*/g;

function parsePieces(text: string): MarkdownPiece[] {
  const pieces: MarkdownPiece[] = [];
  let end = 0;
  for (const match of text.matchAll(MARKED)) {
    const [whole, label, link, bold, italic] = match;
    if (match.index > end) pieces.push({ text: text.slice(end, match.index) });
    if (link) pieces.push({ text: label || link, link });
    else if (bold) pieces.push({ text: bold, isBold: true });
    else if (italic) pieces.push({ text: italic, isItalic: true });
    end = match.index + whole.length;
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
      blocks.push({ kind: start[1] ? 'heading' : 'item', text: content });
      isContinued = !start[1];
    } else if (isContinued && last) last.text += ` ${content}`;
    else {
      blocks.push({ kind: 'paragraph', text: content });
      isContinued = true;
    }
  }
  return blocks.map(({ kind, text: content }) => ({ kind, pieces: parsePieces(content) }));
}
