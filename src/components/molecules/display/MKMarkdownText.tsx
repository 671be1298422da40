import { useMemo } from 'react';
import { Linking, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';

import { parseMarkdown } from './parseMarkdown';
import type { MarkdownBlock, MarkdownPiece } from './parseMarkdown';

const BODY: MKTextProps = { color: 'gray101s', size: 2 };

const open = (link: string) => void Linking.openURL(link).catch(() => undefined);

const renderPiece = ({ text, link, isBold, isItalic }: MarkdownPiece, index: number) => {
  const look = { ...BODY, bold: isBold, style: isItalic && ITALIC };
  return link ? (
    <MKText {...look} color="red" key={index} onPress={() => open(link)} text={text} underline />
  ) : (
    <MKText {...look} key={index} text={text} />
  );
};

const renderBlock = ({ kind, pieces }: MarkdownBlock, index: number) => (
  <MKText
    {...BODY}
    bold={kind === 'heading'}
    key={index}
    mVpx={10}
    text={[kind === 'item' && '•  ', ...pieces.map(renderPiece)]}
  />
);

interface MKMarkdownTextProps {
  text: string;
  style?: StyleProp<ViewStyle>;
}

/** A text with links and simple formatting, written as Markdown. */
export function MKMarkdownText({ text, style }: MKMarkdownTextProps) {
  const blocks = useMemo(() => parseMarkdown(text), [text]);
  return <View style={style}>{blocks.map(renderBlock)}</View>;
}

const ITALIC = { fontStyle: 'italic' } as const;
