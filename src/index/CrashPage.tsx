import { ErrorComponent } from '@/components/molecules/errors/ErrorComponent';
import { plainStorage } from '@/platform/plainStorage';
import { restartApp } from '@/platform/restart';
import { persistor, store } from '@/providers/store';
import { rootReducer } from '@/providers/store/reducers';
import { withTimeLimit } from '@/utils/withTimeLimit';

const LAST_REFRESH = 'lastRefreshAfterCrash';
/** How long, in ms, a further crash counts as a repetition. */
const SAME_CRASH = 60 * 60 * 1000;
const LONGEST_PREPARATION = 2000;

/**
 * If the app crashes again after a restart, the stored data that can be fetched again is deleted before the next one.
 */
async function prepareRestart() {
  const lastRefresh = Number(await plainStorage.read(LAST_REFRESH));
  await plainStorage.write(LAST_REFRESH, String(Date.now()));
  if (Date.now() - lastRefresh > SAME_CRASH) return;
  const { categories, products, bag, ovcConfig } = rootReducer(undefined, { type: '' });
  // A guest's bag that hasn't reached the account yet is known by its merge only.
  const { merges } = store.getState().bag;
  persistor.restore({ categories, products, bag: { ...bag, merges }, ovcConfig });
  await persistor.flush();
}

async function refresh() {
  await withTimeLimit(prepareRestart(), LONGEST_PREPARATION, () => undefined).catch(() => undefined);
  await restartApp();
}

/** Replaces the whole app after a rendering error. */
export const CrashPage = () => <ErrorComponent onCtaButtonPress={() => void refresh()} />;
