/**
 * `node scripts/run.js <command>`: installs what is missing, then runs `scripts/<command>.ts`.
 * This file runs on a new machine: plain JavaScript for Node 20, nothing imported but Node itself.
 */
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const modules = join(root, 'node_modules');
const marker = join(modules, '.installed-lock');
/** The toolchain's own Node, whatever the machine has. */
const node = join(modules, 'node', 'bin', process.platform === 'win32' ? 'node.exe' : 'node');
const expo = join(modules, '.bin', 'expo');
const isComplete = () => existsSync(node) && existsSync(expo);

const readText = file => (existsSync(file) ? readFileSync(file, 'utf8') : '');

function stop(message) {
  console.error(message);
  process.exit(1);
}

const hashLock = () =>
  createHash('sha256')
    .update(readText(join(root, 'package-lock.json')))
    .digest('hex');

function install() {
  if (readText(marker) === hashLock() && isComplete()) return;

  console.log('Installing packages (about a minute, only when they have changed) …');
  const { status, stderr, error } = spawnSync(
    'npm',
    ['install', '--no-audit', '--no-fund', '--loglevel=error'],
    {
      cwd: root,
      encoding: 'utf8',
      shell: process.platform === 'win32',
    },
  );
  if (error) stop('npm is missing. Install Node.js 20 or later from https://nodejs.org, which brings it.');
  if (status !== 0 || !isComplete()) {
    stop(`The packages could not be installed. Check the network and try again.\n${stderr.trim()}`);
  }
  // Read again, because the installed version of npm may have reformatted the lock file.
  writeFileSync(marker, hashLock());
}

const [command, ...args] = process.argv.slice(2);
if (Number(process.versions.node.split('.')[0]) < 20)
  stop('Node.js 20 or later is needed; this is ' + process.version);
install();

const child = spawn(node, [join(root, 'scripts', `${command}.ts`), ...args], {
  cwd: root,
  stdio: 'inherit',
  env: {
    ...process.env,
    PATH: [join(modules, 'node', 'bin'), join(modules, '.bin'), process.env.PATH].join(delimiter),
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_DEPENDENCY_VALIDATION: '1',
  },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
child.on('exit', (code, signal) => process.exit(code ?? (signal ? 130 : 1)));
