import { fork } from 'node:child_process';
import { constants, setPriority } from 'node:os';
import { join } from 'node:path';

/**
 * Has the pictures that shoppers see first drawn ahead, and returns what puts an end to it. Another process does
 * it at the lowest priority, so that neither this server nor whatever else the machine is busy with gets slower.
 */
export const startPreparing = (): (() => void) => {
  const painter = fork(join(import.meta.dirname, 'prepare.ts'), {
    execArgv: [],
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  // At once, since threads keep the priority that they were started with.
  if (painter.pid !== undefined) setPriority(painter.pid, constants.priority.PRIORITY_LOW);
  painter.on('error', error => console.error('The pictures could not be made ready.', error));
  painter.unref();
  painter.channel?.unref();
  return () => void painter.kill();
};
