type Color = 'black' | 'white' | 'grey' | 'red' | 'line';

const COLORS: Record<Color, string> = {
  black: '0.07 0.07 0.07',
  white: '1 1 1',
  grey: '0.4 0.4 0.4',
  red: '0.64 0.11 0.14',
  line: '0.89 0.89 0.89',
};

interface TextStyle {
  size?: number;
  isBold?: boolean;
  color?: Color;
  /** Space between letters. */
  spacing?: number;
}

/** An A4 page that is drawn from its top left corner, in points, with the fonts that every viewer has. */
export class PdfPage {
  static readonly width = 595;
  static readonly height = 842;
  readonly #drawing: string[] = [];

  text(x: number, y: number, text: string, style: TextStyle = {}): void {
    const { size = 10, isBold = false, color = 'black', spacing = 0 } = style;
    const isLatin = !/[^\u0020-\u00ff]/.test(text);
    const font = isLatin ? (isBold ? 'Bold' : 'Regular') : 'Chinese';
    const shown = isLatin ? `(${text.replace(/[\\()]/g, '\\$&')})` : `<${utf16(text)}>`;
    this.#drawing.push(
      `BT /${font} ${size} Tf ${COLORS[color]} rg ${spacing} Tc ${x} ${PdfPage.height - y} Td ${shown} Tj ET`,
    );
  }

  /** A number that ends at `x`. */
  amount(x: number, y: number, text: string, style: TextStyle = {}): void {
    const printable = text.replace('￥', '¥');
    const width = [...printable].reduce(
      (sum, sign) => sum + (/[.,]/.test(sign) ? 0.278 : /-/.test(sign) ? 0.333 : 0.556),
      0,
    );
    this.text(x - width * (style.size ?? 10), y, printable, style);
  }

  box(x: number, y: number, width: number, height: number, color: Color): void {
    this.#drawing.push(`${COLORS[color]} rg ${x} ${PdfPage.height - y - height} ${width} ${height} re f`);
  }

  get drawing(): string {
    return this.#drawing.join('\n');
  }
}

const font = (name: string) =>
  `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;

/** The pages as a file. */
export const writePdf = (pages: PdfPage[]): Uint8Array => {
  const shared = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${pages.map((_, index) => `${8 + index * 2} 0 R`).join(' ')}] /Count ${pages.length} >>`,
    font('Helvetica'),
    font('Helvetica-Bold'),
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [6 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /FontDescriptor 7 0 R /DW 1000 /W [1 95 500] ' +
      '/CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 4 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 ' +
      '/Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ];
  const drawn = pages.flatMap(({ drawing }, index) => [
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PdfPage.width} ${PdfPage.height}] /Contents ${9 + index * 2} 0 R ` +
      '/Resources << /Font << /Regular 3 0 R /Bold 4 0 R /Chinese 5 0 R >> >> >>',
    `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
  ]);
  let file = '%PDF-1.4\n';
  const places = [...shared, ...drawn].map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const size = places.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + end, 'latin1');
};

const utf16 = (text: string): string => Buffer.from(text, 'utf16le').swap16().toString('hex');
