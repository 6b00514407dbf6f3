/*
 * Fetches one tile at zoom 10 in both languages and looks for the town's name in the SVG text.
 */
import { mapTiles } from './mapTiles';

test.each([
  ['ar', 'الرياض'],
  ['en', 'Riyadh'],
])('the map names its towns in the language of the page (%s)', async (language, name) => {
  // The square in which Riyadh lies.
  const tile = await mapTiles().request(`/10/644/439.svg?language=${language}`);
  expect(tile.headers.get('content-type')).toBe('image/svg+xml');
  expect(await tile.text()).toContain(name);
});
