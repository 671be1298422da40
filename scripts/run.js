/**
 * `node scripts/run.js <command>`: installs what is missing, then runs `scripts/<command>.ts`.
 * This file runs on a new machine: plain JavaScript for Node 20, nothing imported but Node itself.
 */
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { createInterface } from 'node:readline';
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

const readLock = () => readText(join(root, 'package-lock.json'));
const hashLock = () => createHash('sha256').update(readLock()).digest('hex');

/** Runs npm and shows how far it is. Returns its exit code and what it says about a failure. */
async function installPackages() {
  const tenth = Math.ceil(Object.keys(JSON.parse(readLock()).packages).length / 10);
  const npm = spawn('npm', ['install', '--no-audit', '--no-fund', '--loglevel=http'], {
    cwd: root,
    stdio: ['ignore', 'ignore', 'pipe'],
    shell: process.platform === 'win32',
  });
  npm.on('error', () =>
    stop('\nnpm is missing. Install Node.js 20 or later from https://nodejs.org, which brings it.'),
  );
  const ended = once(npm, 'close');
  const problems = [];
  let loaded = 0;
  for await (const line of createInterface(npm.stderr)) {
    if (/^npm (error|ERR!)/.test(line)) problems.push(line);
    if (!/^npm http .*\.tgz/.test(line)) continue;
    loaded += 1;
    if (loaded % tenth === 0) process.stdout.write(` ${(loaded / tenth) * 10} %`);
  }
  process.stdout.write('\n');
  const [code] = await ended;
  return { code, problems };
}

async function install() {
  if (readText(marker) === hashLock() && isComplete()) return;

  process.stdout.write('Installing packages (up to a few minutes, only when they have changed) …');
  const { code, problems } = await installPackages();
  if (code !== 0 || !isComplete()) {
    stop(`The packages could not be installed. Check the network and try again.\n${problems.join('\n')}`);
  }
  // Read again, because the installed version of npm may have reformatted the lock file.
  writeFileSync(marker, hashLock());
}

const [command, ...args] = process.argv.slice(2);
if (Number(process.versions.node.split('.')[0]) < 20)
  stop('Node.js 20 or later is needed; this is ' + process.version);
await install();

const child = spawn(node, [join(root, 'scripts', `${command}.ts`), ...args], {
  cwd: root,
  stdio: 'inherit',
  env: {
    ...process.env,
    PATH: [join(modules, 'node', 'bin'), join(modules, '.bin'), process.env.PATH].join(delimiter),
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_DEPENDENCY_VALIDATION: '1',
    // It would lead to an app that can't run this one.
    EXPO_NO_QR_CODE: '1',
  },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
child.on('exit', (code, signal) => process.exit(code ?? (signal ? 130 : 1)));
