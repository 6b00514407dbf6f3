import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import {
  mkdir,
  readFile,
  readdir,
  readlink,
  rename,
  rm,
  stat,
  symlink,
  utimes,
} from 'node:fs/promises';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { buildValues } from './buildValues';
import { runCommand } from './runCommand.mjs';

export type Platform = 'web' | 'android' | 'ios';
/** The app for a platform, or the component catalogue as a page. */
type Bundle = Platform | 'catalogue';

const DIST = 'dist';
const SOURCES = [
  '.storybook',
  'app.config.ts',
  'babel.config.js',
  'index.ts',
  'metro.config.js',
  'package-lock.json',
  'public',
  'scripts/buildValues.js',
  'scripts/directImports.js',
  'scripts/googleServices.js',
  'scripts/ownChunks.js',
  'scripts/sharpPictures.js',
  'settings.json',
  'src',
  'tavro_library',
];
const ONLY_IN_CATALOGUE = /^\.storybook|\.stories\.tsx$/;
const KEPT_FOR = 24 * 60 * 60_000;

async function filesBelow(path: string): Promise<string[]> {
  if ((await stat(path)).isFile()) return [path];
  const entries = await readdir(path, { withFileTypes: true });
  const below = entries
    .filter(({ name }) => !/^(node_modules|dist)$|\.test\.tsx?$/.test(name))
    .map((entry) => filesBelow(join(path, entry.name)));
  return (await Promise.all(below)).flat();
}

async function hashOfSources(bundle: Bundle): Promise<string> {
  const hash = createHash('sha1');
  const files = (await Promise.all(SOURCES.map(filesBelow)))
    .flat()
    .filter((file) => bundle === 'catalogue' || !ONLY_IN_CATALOGUE.test(file))
    .sort();
  hash.update(buildValues());
  for (const file of files) hash.update(file).update(await readFile(file));
  return hash.digest('hex').slice(0, 12);
}

function isRunning(processId: number): boolean {
  try {
    return process.kill(processId, 0);
  } catch {
    return false;
  }
}

/** True for the one process that may build; its number tells the others whether to wait for it. */
async function takeTurn(turn: string): Promise<boolean> {
  try {
    await symlink(String(process.pid), turn);
    return true;
  } catch {
    const builder = await readlink(turn).catch(() => undefined);
    if (builder && !isRunning(Number(builder))) await rm(turn, { force: true });
    return false;
  }
}

async function build(bundle: Bundle, folder: string) {
  const unfinished = join(DIST, `.${bundle}-${process.pid}`);
  const isCatalogue = bundle === 'catalogue';
  const options = isCatalogue ? ['--platform', 'web', '--no-minify'] : ['--platform', bundle];
  const status = await runCommand('expo', ['export', '--output-dir', unfinished, ...options], {
    env: {
      ...process.env,
      ...(isCatalogue && { EXPO_OVERRIDE_METRO_CONFIG: '.storybook/metro.config.js' }),
    },
  });
  if (status !== 0) throw new Error(`The ${bundle} bundle could not be built`);
  await rename(unfinished, folder).catch(() => rm(unfinished, { recursive: true, force: true }));
}

async function removeOldBundles(current: string) {
  for (const name of await readdir(DIST)) {
    const folder = join(DIST, name);
    const isOld = async () => Date.now() - (await stat(folder)).mtimeMs > KEPT_FOR;
    if (/^\.?(web|android|ios|catalogue)-/.test(name) && folder !== current && (await isOld()))
      await rm(folder, { recursive: true, force: true });
  }
}

/**
 * The folder with a bundle of the sources as they are now, built when there is none yet.
 * Its name holds what it was made from, so runs side by side never change each other's files.
 */
export async function bundleFor(bundle: Bundle): Promise<string> {
  const folder = join(DIST, `${bundle}-${await hashOfSources(bundle)}`);
  const turn = join(DIST, `.turn-${bundle}`);
  await mkdir(DIST, { recursive: true });
  while (!existsSync(folder)) {
    if (await takeTurn(turn)) await build(bundle, folder).finally(() => rm(turn));
    else await wait(500);
  }
  const now = new Date();
  await utimes(folder, now, now);
  await removeOldBundles(folder);
  return folder;
}

/** Gives the newest bundle of a platform its plain name, `dist/web` and so on. */
export async function nameBundle(platform: Platform, folder: string): Promise<string> {
  const name = join(DIST, platform);
  await rm(name, { recursive: true, force: true });
  await symlink(folder.slice(DIST.length + 1), name);
  return name;
}
