/**
 * Everything the app knows about the current shopper. Each part adds itself beside its reducer, as slices do with
 * `RootState`.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface UserState {}

declare module '@/store/rootState' {
  interface RootState {
    user: UserState;
  }
}
