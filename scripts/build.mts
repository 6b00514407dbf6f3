import { bundleFor, nameBundle, type Platform } from './bundles';
import { GOAL_FOR_START, sizeOfStart } from './sizes';

const platforms: Platform[] = ['web', 'android', 'ios'];

for (const platform of platforms)
  console.log(`${platform}: ${await nameBundle(platform, await bundleFor(platform))}`);

const size = Math.round(await sizeOfStart('dist/web'));
console.log(`JavaScript before the plans: ${size} KB, at most ${GOAL_FOR_START}`);
// Unlike the times, it is the same on every machine. What a start doesn't need is loaded by `later`.
if (size > GOAL_FOR_START) process.exit(1);
