import { Keyboard } from 'react-native';

/** Leaves the field from which a form was sent: the keyboard would cover the answer. */
export const leaveSentField = () => Keyboard.dismiss();
