import type { InitialChoice } from '../list/useListing';

type Props = {
  categories: readonly { id: number; name: string }[];
  startingIndex?: number;
  choice: InitialChoice;
};

export const ChildListings = (_: Props) => null;
