/**
 * The state of the application store. Each slice adds itself beside its reducer:
 *
 *     declare module '@/store/rootState' {
 *       interface RootState { bag: BagState }
 *     }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RootState {}
