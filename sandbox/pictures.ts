import { readFile } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import { Hono } from 'hono';
import { refuseUnknown } from './refusal';
import { draw } from './seed/shop/drawings';

const FOLDER = join(__dirname, 'pictures');
export const CONTENT_PATH = '/content/dam/tavro';
const TYPES: Record<string, string> = {
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
};

const respond = (picture: string | Uint8Array<ArrayBuffer>, type: string) =>
  new Response(picture, { headers: { 'content-type': type, 'cache-control': 'max-age=3600' } });

/** Reads a picture below the folder; a name that leads out of it finds nothing. */
export const readPicture = async (folder: string, name: string) => {
  const path = resolve(folder, name);
  const type = TYPES[extname(path)];
  if (!type || !path.startsWith(folder + sep)) return refuseUnknown('Picture');
  const bytes = await readFile(path).catch(() => refuseUnknown('Picture'));
  return respond(new Uint8Array(bytes), type);
};

/** A content picture in one size, as the content services describe it. */
export const picture = (name: string) => ({
  renditions: [{ path: `${CONTENT_PATH}/${name}`, rendition: 'ORIGINAL' }],
});

/** The content server keeps a picture's sizes below its own name; here all are the one we have. */
export const pictureService = () =>
  new Hono().get(`${CONTENT_PATH}/:name{.+}`, (c) => {
    const name = c.req.param('name').replace(/\/jcr:content\/renditions\/.*$/, '');
    const drawing = draw(name);
    return drawing ? respond(drawing, 'image/svg+xml') : readPicture(FOLDER, name);
  });
