/*
 * Shows MKButton in the situations an app puts it in: plain, coloured, switched off, busy, with a
 * second element, with long or Chinese labels and at the foot of a page. Storybook takes the
 * default export as the group's title and each named export as a story. The stories hold no state,
 * so what they draw depends on their props alone.
 */
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { ButtonStyles } from '@/styles/buttons';

export default { title: 'Kit/MKButton' };

/**
 * Shared by the buttons below, so that a press has a handler to reach but changes nothing on the
 * page.
 */
const press = () => {};

export const Normal = () => <MKButton mAllpx={20} onPress={press} text="Add to bag" />;

/**
 * The const assertion keeps the names as literal types instead of widening them to string. Each
 * colour is also the key and the label, so the entries have to stay distinct.
 */
export const Colours = () => (
  <MKView pAllpx={20}>
    {(['red', 'black19s', 'gray196s', 'white248s', 'loyaltyPrimary'] as const).map(color => (
      <MKButton backgroundColor={color} key={color} mBpx={12} onPress={press} text={color} />
    ))}
    <MKButton backgroundColor="white" onPress={press} style={ButtonStyles.redBorder} text="Secondary" />
  </MKView>
);

export const Disabled = () => <MKButton disabled mAllpx={20} onPress={press} text="Add to bag" />;

/**
 * The first two pair disabled with the spin type, on the default and on a light background; the
 * third passes loading alone.
 */
export const Busy = () => (
  <MKView pAllpx={20}>
    <MKButton disableType="spin" disabled mBpx={12} onPress={press} text="Add to bag" />
    <MKButton backgroundColor="white248s" disableType="spin" disabled mBpx={12} onPress={press} text="Add" />
    <MKButton loading onPress={press} text="Loading keeps the label" />
  </MKView>
);

/**
 * Each button gets its second element by a different route: a second text, image props or a render
 * function. The left margin of 8 keeps that element off the label.
 */
export const SecondElements = () => (
  <MKView pAllpx={20}>
    <MKButton
      mBpx={12}
      mkTextProps2={{ fontWeight: '400', mLpx: 8 }}
      onPress={press}
      text="Pay"
      text2="$120.00"
    />
    <MKButton
      mBpx={12}
      mkImageProps={{ image: 'grayRightArrow', size: 12.5, tintColor: 'white', mLpx: 8 }}
      onPress={press}
      text="Continue"
    />
    <MKButton
      onPress={press}
      renderSecondElement={() => <MKText color="white" mLpx={8} text="(3)" />}
      text="Show"
    />
  </MKView>
);

export const LongText = () => (
  <MKButton
    mAllpx={20}
    onPress={press}
    text="Subscribe to news, releases and everything else we send"
    useDefaults
  />
);

export const Chinese = () => <MKButton mAllpx={20} onPress={press} text="选择其他付款方式" />;

export const AtTheFoot = () => <MKButton onPress={press} text="Checkout" useBottomDefaults />;
