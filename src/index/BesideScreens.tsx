import { useEffect, useState } from 'react';
import type { ComponentType } from 'react';

import { LoginExpiredModal } from '@/account/loginExpired/LoginExpiredModal';
import { whenIdle } from '@/utils/whenIdle';

const PAUSE = 3000;

/** The app-wide routines. Nothing stands in for them, so their code is asked for until it comes. */
async function loadAppLoader(): Promise<ComponentType> {
  try {
    return (await import('@/navigation/appLoader/AppLoader')).AppLoader;
  } catch {
    await new Promise(resolve => setTimeout(resolve, PAUSE));
    return loadAppLoader();
  }
}

/** What goes on beside the screens. It starts when the first of them has been drawn. */
export function BesideScreens() {
  const [AppLoader, setAppLoader] = useState<ComponentType>();

  useEffect(() => {
    void whenIdle()
      .then(loadAppLoader)
      .then(loaded => setAppLoader(() => loaded));
  }, []);

  if (!AppLoader) return null;
  return (
    <>
      <AppLoader />
      <LoginExpiredModal />
    </>
  );
}
