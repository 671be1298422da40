import { LOCAL_PATHS } from '../../config/localPlatform.ts';
import { recordIn, textIn } from '../input.ts';
import type { Router } from '../router.ts';
import type { SandboxContext } from '../types.ts';

interface PushDevice {
  externalUserId: string | null;
  tags: Record<string, string>;
}

const devices = ({ store }: SandboxContext) => store.collection<PushDevice>('pushDevices');

/**
 * The push service's record of a device. `PATCH` {`tags`?, `externalUserId`?} changes what it names; a tag or
 * user id of null is removed. Notifications are opened through the control surface.
 */
export const registerPush = (root: Router, context: SandboxContext): void => {
  const path = `${LOCAL_PATHS.push}/:deviceId` as const;
  const find = (id: string): PushDevice => devices(context).get(id) ?? { externalUserId: null, tags: {} };

  root.get(path, ({ params }) => find(params.deviceId));

  root.patch(path, ({ params, body }) => {
    const device = find(params.deviceId);
    for (const [name, value] of Object.entries(recordIn(body, 'tags'))) {
      if (value === null) delete device.tags[name];
      else device.tags[name] = String(value);
    }
    if (body['externalUserId'] !== undefined) device.externalUserId = textIn(body, 'externalUserId') || null;
    return devices(context).put(params.deviceId, device);
  });
};
