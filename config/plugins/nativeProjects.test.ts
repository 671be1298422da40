/*
 * Runs Expo's prebuild in a temporary copy of the project and checks its exit status, its output
 * and the Xcode project it writes. The copy keeps the generated folders out of the working tree.
 * The tests share it and differ in the variables they pass, which override inherited ones of the
 * same name.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

const copy = mkdtempSync(join(tmpdir(), 'native-projects-'));

beforeAll(() => {
  for (const part of ['app.config.ts', 'config', 'package.json', 'src/assets'])
    cpSync(part, join(copy, part), { recursive: true });
  // The target must be absolute, because a relative one would be looked up from the copy.
  symlinkSync(resolve('node_modules'), join(copy, 'node_modules'));
});
afterAll(() => rmSync(copy, { recursive: true, force: true }));

/** Expo writes them for a release where it is told that a build service asks for them. */
function writeNativeProjects(env: Record<string, string>) {
  const { status, stdout, stderr } = spawnSync('expo', ['prebuild', '--no-install'], {
    cwd: copy,
    encoding: 'utf8',
    env: { ...process.env, EAS_BUILD: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
  });
  return { status, output: stdout + stderr };
}

test('a release names the settings that it lacks, and no key of the local platform gets into it', () => {
  const { status, output } = writeNativeProjects({ LOCAL_PLATFORM: '', BRANCH_KEY: 'key_live' });
  expect(status).not.toBe(0);
  // Names come in the order of SETTINGS. BRANCH_KEY stands between the last two there, so their
  // adjacency shows that a setting which was given isn't reported.
  expect(output).toMatch(/lacks the settings .*APPLE_TEAM_ID.*BUGSNAG_API_KEY, BRANCH_DOMAIN/);
  expect(output).not.toContain('RELEASE_DESCRIPTION');
}, 60000);

test('a wrong setting stops the build', () => {
  const { status, output } = writeNativeProjects({ LOCAL_PLATFORM: '1', BUILD_NUMBER: 'abc' });
  expect(status).not.toBe(0);
  expect(output).toContain('wrong value: BUILD_NUMBER=abc.');
}, 60000);

test('every plugin finds its place in the projects that this version of Expo writes', () => {
  const { status, output } = writeNativeProjects({ LOCAL_PLATFORM: '1' });
  if (status !== 0) throw new Error(output);
  // Xcode asks for the team when the settings name none.
  const project = readFileSync(join(copy, 'ios/Mirelka.xcodeproj/project.pbxproj'), 'utf8');
  // Matches both the target attribute `DevelopmentTeam` and the build setting `DEVELOPMENT_TEAM`.
  expect(project).not.toMatch(/Development_?Team/i);
}, 120000);
