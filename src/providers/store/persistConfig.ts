import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { setAlertProps } from '@/components/organisms/alert/slice';
import { errorTexts } from '@/localization/texts/errorTexts';
import { getStore } from '@/store/getStore';
import type { PersistConfig } from '@/store/persistence/persistor';

import { mainMigrate, STATE_VERSION } from './migrations';
import { transforms } from './transforms';

export const persistConfig: PersistConfig = {
  key: 'OVC-2',
  version: STATE_VERSION,
  timeLimit: 10000,
  migrate: mainMigrate,
  transforms,
  getLogin: ({ auth }) => auth.email && auth.password,
  onWriteFailure(error) {
    bugsnagHandleError({ error, customMessage: 'persistor' });
    getStore().dispatch(
      setAlertProps({ title: errorTexts.genericLoginError, subtitle: errorTexts.genericAPIError }),
    );
  },
};
