import { MKText } from './MKText';
import type { MKTextProps } from './MKText';

/** "white" is an upper-case title over a thin rule; any other look a title in a grey band. */
export type HeadingType = 'white' | 'gray';

interface MKHeadingTitleProps extends Omit<MKTextProps, 'text'> {
  children?: MKTextProps['text'];
  titleType?: HeadingType;
}

export const MKHeadingTitle = ({
  children,
  titleType,
  textTransform = titleType === 'white' ? 'uppercase' : undefined,
  ...rest
}: MKHeadingTitleProps) => <MKText {...rest} semiBold text={children} textTransform={textTransform} />;
