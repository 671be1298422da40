import { useCallback } from 'react';

import { useStoreDispatch } from '@/store/hooks';

import { hideAlert, setAlertProps } from './slice';
import type { AlertProps } from './slice';

export function useSetAlertProps() {
  const dispatch = useStoreDispatch();
  return useCallback((props: AlertProps) => void dispatch(setAlertProps(props)), [dispatch]);
}

export function useHideAlert() {
  const dispatch = useStoreDispatch();
  return useCallback(() => void dispatch(hideAlert()), [dispatch]);
}
