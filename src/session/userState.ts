/**
 * Everything the app knows of the current shopper. Its parts add themselves beside their reducers, as slices do with
 * `RootState`.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface UserState {}

declare module '@/store/rootState' {
  interface RootState {
    user: UserState;
  }
}
