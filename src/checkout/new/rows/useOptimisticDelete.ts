import { useState } from 'react';

/** Hides a row as soon as it is deleted. If the request fails, the row appears again. */
export function useOptimisticDelete<Row extends { id: string }>(sendDeletion: (row: Row) => Promise<void>) {
  const [hiddenIds, setHiddenIds] = useState<string[]>([]);
  return {
    withoutDeleted: (rows: Row[]) => rows.filter(({ id }) => !hiddenIds.includes(id)),
    async deleteRow(row: Row, onError: () => void) {
      setHiddenIds(ids => [...ids, row.id]);
      await sendDeletion(row).catch(onError);
      setHiddenIds(ids => ids.filter(id => id !== row.id));
    },
  };
}
