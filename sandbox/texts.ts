import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { Hono } from 'hono';

type Language = 'en' | 'ar';
type Area = Record<string, Record<Language, string>>;

const FOLDER = join(__dirname, 'texts');

const areas = new Map<string, { changedAt: number; texts: Area }>();

/** An area's texts, read again only when its file has changed. */
const readArea = (file: string): Area => {
  const path = join(FOLDER, file);
  const changedAt = statSync(path).mtimeMs;
  const known = areas.get(file);
  if (known?.changedAt === changedAt) return known.texts;
  const texts: Area = JSON.parse(readFileSync(path, 'utf8'));
  areas.set(file, { changedAt, texts });
  return texts;
};

/** All areas in one flat document: some keys are the beginning of others. */
const document = (language: Language) =>
  Object.fromEntries(
    readdirSync(FOLDER)
      .filter((file) => file.endsWith('.json'))
      .flatMap((file) => Object.entries(readArea(file)))
      .map(([key, text]) => [key, text[language]]),
  );

export const textService = () =>
  new Hono().get('/translation/:language{en|ar}/app', (c) =>
    c.json(document(c.req.param('language') as Language)),
  );
