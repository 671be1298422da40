/*
 * Shows MKInput empty, filled, controlled by an owner, as a password, in error, filled by a
 * picker, over several lines and with long or Chinese text. The stories pass fixed props, apart
 * from the controlled one, whose text goes up through the change handler and comes back as the
 * value. Each input stands in a padded view, so its edges can be seen.
 */
import { useState } from 'react';
import { MKImage } from '@/components/atoms/MKImage';
import { MKInput } from '@/components/atoms/MKInput';
import { MKView } from '@/components/atoms/MKView';

export default { title: 'Kit/MKInput' };

export const Normal = () => (
  <MKView pAllpx={20}>
    <MKInput label="Email*" stateKey="email" />
  </MKView>
);

export const Filled = () => (
  <MKView pAllpx={20}>
    <MKInput label="First Name*" stateKey="firstName" value="Mirela" />
  </MKView>
);

/**
 * Owns the text: each change is stored by setText, and the render that follows hands it back as
 * value. Without that handler the value passed in would stay empty.
 */
function KeptByItsOwner() {
  const [text, setText] = useState('');
  return (
    <MKInput
      errorMessage="Please enter a valid email address"
      onChangeText={setText}
      placeholder="Email Address"
      stateKey="email"
      value={text}
    />
  );
}

export const Controlled = () => (
  <MKView pAllpx={20}>
    <KeptByItsOwner />
  </MKView>
);

/**
 * The handler for a forgotten password does nothing here; passing it is what sets this story's
 * props apart from a plain filled field.
 */
export const Password = () => (
  <MKView pAllpx={20}>
    <MKInput label="Password*" onPressForgotPassword={() => {}} stateKey="password" value="sneakers" />
  </MKView>
);

/**
 * The error flag is set from outside, so the state does not depend on typing a bad code first.
 */
export const Wrong = () => (
  <MKView pAllpx={20}>
    <MKInput
      error
      errorMessage="Please enter a valid promo code"
      isCustomInput
      label="Promo Code"
      stateKey="promoCode"
      value="SUMMER"
    />
  </MKView>
);

/**
 * The arrow is positioned absolutely, 12 from the right edge, so it takes no space in the layout.
 */
export const FilledByAPicker = () => (
  <MKView pAllpx={20}>
    <MKInput
      RightElement={
        <MKImage
          dimensions={{ width: 8, height: 4, position: 'absolute', right: 12 }}
          image="arrowDropdown"
        />
      }
      label="State*"
      onPress={() => {}}
      stateKey="state"
      value="California"
    />
  </MKView>
);

export const SeveralLines = () => (
  <MKView pAllpx={20}>
    <MKInput inputStyle={{ height: 120 }} multiline placeholder="Type response" stateKey="feedback" />
  </MKView>
);

/**
 * Both the label and the value are long, to show how each copes with a lack of room.
 */
export const LongText = () => (
  <MKView pAllpx={20}>
    <MKInput
      label="A label that is longer than the field it stands in, and then some more"
      stateKey="addressLine1"
      value="1600 Amphitheatre Parkway, Building 43, Second Floor, Room 2417"
    />
  </MKView>
);

export const Chinese = () => (
  <MKView pAllpx={20}>
    <MKInput label="电子邮件*" stateKey="email" />
  </MKView>
);
