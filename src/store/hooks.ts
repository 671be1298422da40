import { useDispatch, useSelector } from 'react-redux';

import type { Dispatch } from './actions';
import type { RootState } from './rootState';

export const useStoreSelector = useSelector.withTypes<RootState>();
export const useStoreDispatch = useDispatch.withTypes<Dispatch>();
