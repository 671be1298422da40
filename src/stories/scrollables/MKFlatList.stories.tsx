import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { MKFlatList as List } from '@/components/molecules/lists/MKFlatList';
import type { MKFlatListHandle } from '@/components/molecules/lists/MKFlatList';
import { WIDTH } from '@/styles/dimensions';

export default { title: 'Scrollables' };

const SHOES = ['👟', '🥾', '👠', '⛸️', '🥿', '👡', '👢', '👞'];

const chooseFrom = <Item,>(items: readonly Item[]) => items[Math.floor(Math.random() * items.length)] as Item;

const ITEMS = Array.from({ length: 5 }, () => {
  const grey = Math.floor(Math.random() * 255);
  return { shoe: chooseFrom(SHOES), color: `rgb(${grey}, ${grey}, ${grey})` };
});

/** Including the copies at both ends of a looping list. */
const PAGES = ITEMS.length + 2;

const INTERVAL = 1500;

/** Scrolls automatically until it is touched. */
export const MKFlatList = () => {
  const list = useRef<MKFlatListHandle>(null);
  const [page, setPage] = useState(0);
  const [isTouched, setIsTouched] = useState(false);

  useEffect(() => {
    if (isTouched) return undefined;
    // From the copy of the first page the list has gone on to the first page itself.
    const timer = setInterval(() => setPage(current => (current === PAGES - 1 ? 2 : current + 1)), INTERVAL);
    return () => clearInterval(timer);
  }, [isTouched]);

  useEffect(() => list.current?.scrollToIndex(page, true), [page]);

  return (
    <List
      data={ITEMS}
      horizontal
      keyExtractor={({ shoe }, index) => `${shoe}-${index}`}
      loop
      onScrollBeginDrag={() => setIsTouched(true)}
      ref={list}
      renderItem={({ item }) => (
        <View style={[styles.page, { backgroundColor: item.color }]}>
          <Text style={styles.shoe}>{item.shoe}</Text>
        </View>
      )}
      showDots
    />
  );
};

const styles = StyleSheet.create({
  page: { alignItems: 'center', height: WIDTH, justifyContent: 'center', width: WIDTH },
  shoe: { color: 'green', fontSize: 128, textAlign: 'center' },
});
