import { useEffect, useRef } from 'react';

import { pushService } from '@/platform/push';
import { removeOneSignalTags, setOneSignalTags } from '@/platform/push/tags';
import { useRegisteredProfile } from '@/session/hooks';

/** The push service knows a signed-in shopper by the account's id. */
export function useSetOneSignalUserTags() {
  const id = useRegisteredProfile()?.id;
  const previousId = useRef<number>(undefined);

  useEffect(() => {
    const hadAccount = previousId.current !== undefined;
    previousId.current = id;
    if (id !== undefined) {
      pushService.setExternalUserId(String(id));
      setOneSignalTags({ externalUserId: String(id) });
    } else if (hadAccount) {
      // First the tags: they belong to whoever the service takes the shopper for.
      (['email', 'firstName', 'lastName'] as const).forEach(removeOneSignalTags);
      pushService.removeExternalUserId();
    }
  }, [id]);
}
