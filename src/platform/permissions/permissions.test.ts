import { permissionFacility } from './facility';
import { requestLocationPermission } from './index';
import type { PermissionStatus } from './types';

test.each<[string, () => Promise<PermissionStatus>, string]>([
  ['allows it', () => Promise.resolve('granted'), 'granted'],
  ['refuses it', () => Promise.resolve('denied'), 'denied'],
  ['can not be asked', () => Promise.reject(new Error('Not on this phone')), 'denied'],
])('a shopper who %s goes on', async (_, answer, expected) => {
  jest.spyOn(permissionFacility, 'requestLocation').mockImplementation(answer);
  const outcome: string[] = [];
  await requestLocationPermission(
    () => outcome.push('granted'),
    () => outcome.push('denied'),
  );
  expect(outcome).toEqual([expected]);

  const goOn = jest.fn();
  await requestLocationPermission(goOn);
  expect(goOn).toHaveBeenCalledTimes(1);
});
