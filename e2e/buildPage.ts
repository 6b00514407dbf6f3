import { bundleFor } from '../scripts/bundles';

/** Builds the page once; the tests find its folder in the environment. */
export default async function buildPage() {
  process.env.BUILT_PAGE = await bundleFor('web');
}
