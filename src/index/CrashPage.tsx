import { ErrorComponent } from '@/components/molecules/errors/ErrorComponent';
import { plainStorage } from '@/platform/plainStorage';
import { restartApp } from '@/platform/restart';
import { persistor } from '@/providers/store';
import { rootReducer } from '@/providers/store/reducers';
import { withTimeLimit } from '@/utils/withTimeLimit';

const LAST_REFRESH = 'lastRefreshAfterCrash';
/** How long, in ms, another crash counts as the same one. */
const SAME_CRASH = 60 * 60 * 1000;
const LONGEST_PREPARATION = 2000;

/** When a fresh start hasn't helped, the next one goes without what the platform can tell again. */
async function prepareRestart() {
  const lastRefresh = Number(await plainStorage.read(LAST_REFRESH));
  await plainStorage.write(LAST_REFRESH, String(Date.now()));
  if (Date.now() - lastRefresh > SAME_CRASH) return;
  const { categories, products, bag, ovcConfig } = rootReducer(undefined, { type: '' });
  persistor.restore({ categories, products, bag, ovcConfig });
  await persistor.flush();
}

async function refresh() {
  await withTimeLimit(prepareRestart(), LONGEST_PREPARATION, () => undefined).catch(() => undefined);
  await restartApp();
}

/** Takes the place of the whole app when rendering has failed. */
export const CrashPage = () => <ErrorComponent onCtaButtonPress={() => void refresh()} />;
