import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { Hono } from 'hono';

/** What a language calls the forms of a text with a number in it, by the ends of their keys. */
export const pluralForms = {
  en: { one: '', other: '_plural' },
  ar: { zero: '_0', one: '_1', two: '_2', few: '_3', many: '_4', other: '' },
} as const;

type Language = keyof typeof pluralForms;
type Text<In extends Language> = string | Partial<Record<keyof (typeof pluralForms)[In], string>>;
type Area = Record<string, { [In in Language]: Text<In> }>;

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

const listForms = (key: string, text: Text<Language>, language: Language) => {
  const ends: Partial<Record<string, string>> = pluralForms[language];
  return typeof text === 'string'
    ? [[key, text]]
    : Object.entries(text).map(([form, words]) => [key + (ends[form] ?? ''), words]);
};

/** All areas in one flat document: some keys are the beginning of others. */
const document = (language: Language) =>
  Object.fromEntries(
    readdirSync(FOLDER)
      .filter((file) => file.endsWith('.json'))
      .flatMap((file) => Object.entries(readArea(file)))
      .flatMap(([key, text]) => listForms(key, text[language], language)),
  );

export const textService = () =>
  new Hono().get('/translation/:language{en|ar}/app', (c) =>
    c.json(document(c.req.param('language') as Language)),
  );
