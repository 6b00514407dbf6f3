/*
 * Takes a multipart body apart by hand, stores the numbers found in it under a random id, and
 * answers with that id and their count.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import type { Model } from './records/model';
import { refuseMissing } from './refusal';

/** Keeps the file of a form, which has one number on each line. */
export const keepNumberFile = async ({ numberFiles }: Model, c: Context) => {
  const boundary = /boundary=(.+)$/.exec(c.req.header('Content-Type') ?? '')?.[1];
  const parts = boundary ? (await c.req.text()).split(`--${boundary}`) : [];
  const part = parts.find((each) => each.includes('name="file"')) ?? refuseMissing(['file']);
  const [, content = ''] = part.split('\r\n\r\n');
  // Dropping empty pieces also takes away the line break that precedes the next boundary.
  const file = { id: randomUUID(), numbers: content.split(/\s+/).filter(Boolean) };
  numberFiles.push(file);
  return { id: file.id, totalRecords: file.numbers.length };
};
