import { readFile, readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

/** Kilobytes of JavaScript, with gzip, that a customer's first start may wait for. */
export const GOAL_FOR_START = 450;

/** What every start loads, and the home that customers see first. */
const FIRST_FILES = /^(index|Home)-/;

/** Kilobytes with gzip of a bundle's code, or of some of its files. */
export async function sizeOfCode(bundle: string, platform: string, files = /\.(js|hbc)$/) {
  const folder = join(bundle, '_expo/static/js', platform);
  const names = (await readdir(folder)).filter((name) => files.test(name));
  const contents = await Promise.all(names.map((name) => readFile(join(folder, name))));
  return contents.reduce((total, content) => total + gzipSync(content).length, 0) / 1024;
}

export const sizeOfStart = (page: string) => sizeOfCode(page, 'web', FIRST_FILES);
