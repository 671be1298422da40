import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/** Changes how a stack handles "navigate": a screen that is open already is gone back to, not opened again. */
export const returnToOpenScreens = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const isNavigate = action.type === 'NAVIGATE';
    const changed = isNavigate ? { ...action, payload: { ...action.payload, pop: true } } : action;
    return original.getStateForAction(state, changed, options);
  },
});
