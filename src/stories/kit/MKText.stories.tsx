/*
 * Shows the type scale and the looks of MKText. Sizes 1 to 8 are drawn once as paragraphs and once
 * as headings, each labelled with its own number, so the two scales can be compared step by step.
 */
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';

export default { title: 'Kit/MKText' };

export const Paragraphs = () => (
  <MKView pAllpx={20}>
    {[1, 2, 3, 4, 5, 6, 7, 8].map(size => (
      <MKText key={size} mBpx={8} size={size} text={`p${size} Sneakers and streetwear 运动鞋`} />
    ))}
  </MKView>
);

/**
 * The same loop as for paragraphs; hOrP is what switches to the heading scale.
 */
export const Headings = () => (
  <MKView pAllpx={20}>
    {[1, 2, 3, 4, 5, 6, 7, 8].map(size => (
      <MKText hOrP="h" key={size} mBpx={8} size={size} text={`h${size} New releases`} />
    ))}
  </MKView>
);

/**
 * The last text is written "On black", and textTransform shows it in capitals without changing the
 * string.
 */
export const Looks = () => (
  <MKView pAllpx={20}>
    <MKText mBpx={8} semiBold text="Semi-bold" />
    <MKText bold mBpx={8} text="Bold" />
    <MKText color="red" mBpx={8} text="$120.00" />
    <MKText color="gray101s" disabled mBpx={8} text="Disabled" />
    <MKText color="hyperlink" mBpx={8} onPress={() => {}} text="A text to press" underline />
    <MKText
      backgroundColor="black19s"
      color="white"
      pHpx={8}
      pVpx={4}
      text="On black"
      textTransform="uppercase"
    />
  </MKView>
);

/**
 * The text is meant to need more than the two lines it is allowed.
 */
export const LongText = () => (
  <MKText
    mAllpx={20}
    numberOfLines={2}
    text="A name that goes on for longer than any shoe deserves, with colours, years, numbers and a collaboration"
  />
);
