import { bundleFor, nameBundle, type Platform } from './bundles';

const platforms: Platform[] = ['web', 'android', 'ios'];

for (const platform of platforms)
  console.log(`${platform}: ${await nameBundle(platform, await bundleFor(platform))}`);
