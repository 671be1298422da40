import { spawn } from 'node:child_process';

type Outcome = { code: number; output: string };
type Environment = Record<string, string>;

/** Builds for the local platform don't read `.env.production.local`, where releases have their settings. */
function environmentWith(added: Environment) {
  const env = { ...process.env, ...added };
  return env.LOCAL_PLATFORM === '1' ? { ...env, EXPO_NO_DOTENV: '1' } : env;
}

/** Runs a command to its end and keeps what it prints. */
export function run(command: string, args: string[], env: Environment = {}): Promise<Outcome> {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, {
      env: environmentWith(env),
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    const chunks: Buffer[] = [];
    child.stdout.on('data', chunk => chunks.push(chunk));
    child.stderr.on('data', chunk => chunks.push(chunk));
    child.on('error', reject);
    child.on('close', code => resolve({ code: code ?? 1, output: Buffer.concat(chunks).toString() }));
  });
}

/** Runs a command that has to succeed; its output is what went wrong. */
export async function succeed(command: string, args: string[], env?: Environment): Promise<void> {
  const { code, output } = await run(command, args, env);
  if (code !== 0) throw new Error(output);
}

/** Gives the terminal to a program: this process ends with it, and it with this process. */
export function handOver(command: string, args: string[], env: Environment = {}): void {
  const child = spawn(command, args, { env: environmentWith(env), stdio: 'inherit' });
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => child.kill(signal));
  child.on('exit', code => process.exit(code ?? 0));
}
