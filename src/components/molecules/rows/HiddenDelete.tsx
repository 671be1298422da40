import { StyleSheet } from 'react-native';

import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { convertWidth } from '@/styles/dimensions';
import { RIGHT_SWIPE_OPEN_VALUE } from '@/styles/lists';

interface HiddenDeleteProps<Item> {
  item: Item;
  removeItem: (item: Item) => void;
  text?: string;
  /** What it deletes, for screen readers. */
  name?: string;
  disabled?: boolean;
  /** "spin" shows a spinner in place of the text while disabled. */
  disableType?: 'default' | 'spin';
}

/** The delete button behind a row that slides aside. */
export function HiddenDelete<Item>({
  item,
  removeItem,
  text,
  name,
  disabled,
  disableType = 'default',
}: HiddenDeleteProps<Item>) {
  return (
    <OpTouch
      accessibilityLabel={name ? `${text} ${name}` : text}
      backgroundColor="black19s"
      disabled={disabled}
      onPress={() => removeItem(item)}
      style={styles.button}>
      {disabled && disableType === 'spin' ? (
        <LoadingSpinner color="white" size="small" style={styles.spinner} />
      ) : (
        <MKText color="white" mRpx={40} size={3} text={text} textAlign="center" />
      )}
    </OpTouch>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'flex-end', height: '100%', justifyContent: 'center' },
  /** In the middle of the opening. */
  spinner: { marginRight: RIGHT_SWIPE_OPEN_VALUE / 2 - convertWidth(8) },
});
