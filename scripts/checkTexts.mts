// Finds every key by which the app or the library asks for a text, and says which have none.
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import ts from 'typescript';
import { pluralForms } from '../sandbox/texts';
import { textPrefixes } from './textPrefixes';

/** One text, or its forms for different numbers. */
type Forms = string | Record<string, string>;

interface Text {
  en: Forms;
  ar: Forms;
}

const TEXTS = 'sandbox/texts';
const SOURCES = ['src', 'tavro_library/src'];
const ASKING = new Set(['t', 'translate', 'exists']);
/**
 * Two or more parts joined by dots, with a dot at the end allowed: "payment.method" and
 * "payment.method." match, "payment" and "payment." don't.
 */
const KEY = /^[a-z][A-Za-z0-9]*(\.[A-Za-z0-9_-]+)+\.?$/;
const FILE_NAME = /\.(html|json|js|png|svg)$/;

/** Its absence from the server's documents says that the built-in texts are in use. */
const LOCAL_LABEL = 'error.network.isLocalLabel';

/** Look like keys, and are none. */
const NO_KEYS = [LOCAL_LABEL, 'payment.paymentMethod.type'];

/**
 * Collected through the whole run and printed at the end, so that one fault doesn't hide the next.
 */
const faults: string[] = [];

const texts = new Map<string, Text>();
for (const file of readdirSync(TEXTS).filter((name) => name.endsWith('.json')))
  for (const [key, text] of Object.entries(
    JSON.parse(readFileSync(join(TEXTS, file), 'utf8')) as Record<string, Text>,
  )) {
    if (texts.has(key)) faults.push(`${TEXTS}/${file}: "${key}" stands in another file too`);
    texts.set(key, text);
  }

/**
 * The first parts of the known keys. A string nobody visibly asks for counts as a key only when it
 * begins with one of them, which keeps out other words with dots.
 */
const areas = new Set([...texts.keys()].map((key) => key.split('.')[0]));

/** The names of the gaps that a text leaves for values. */
function gapsOf(forms: Forms) {
  // Of several forms only "other" is read; without it the text counts as having no gaps.
  const text = typeof forms === 'string' ? forms : (forms.other ?? '');
  // Sorted, since another language may put the gaps in another order: "{{count}} of {{total}}" and
  // "{{total}}: {{count}}" both give count, total. A gap used twice is listed twice.
  return [...text.matchAll(/{{\s*(\w+)/g)].map(([, name = '']) => name).sort();
}
const hasKnownForms = (forms: Forms, known: object) =>
  typeof forms === 'string' || Object.keys(forms).every((form) => form in known);
for (const [key, { en, ar }] of texts) {
  if (String(gapsOf(en)) !== String(gapsOf(ar)))
    faults.push(`"${key}": English and Arabic don't match`);
  if (!hasKnownForms(en, pluralForms.en) || !hasKnownForms(ar, pluralForms.ar))
    faults.push(`"${key}" has a form that its language doesn't know`);
  // The JSON holds both languages and all their forms in one string, and leaves apostrophes as
  // they are.
  if (JSON.stringify([en, ar]).includes("'")) faults.push(`"${key}": an apostrophe is written ’`);
}

for (const [prefix, codes] of Object.entries(textPrefixes))
  for (const code of codes)
    if (!texts.has(prefix + code)) faults.push(`"${prefix + code}" has no text`);

function checkSource(file: string) {
  // The last argument makes nodes know their parents, on which check relies to see the call around
  // a string.
  const source = ts.createSourceFile(
    file,
    readFileSync(file, 'utf8'),
    ts.ScriptTarget.Latest,
    true,
  );

  const tell = (node: ts.Node, fault: string) => {
    const { line } = source.getLineAndCharacterOfPosition(node.getStart());
    faults.push(`${file}:${line + 1}: ${fault}`);
  };

  // Looks at one string. It is a key if it is the first argument of an asking call, or if it looks
  // like one, so keys kept in constants or tables are found too.
  const check = (node: ts.Node, key: string, isBeginning: boolean) => {
    const { parent } = node;
    // Only the last part of the called name matters: t('a.b') and i18n.t('a.b') both ask.
    const isAsked =
      ts.isCallExpression(parent) &&
      ASKING.has(parent.expression.getText().split('.').at(-1) ?? '') &&
      parent.arguments[0] === node;
    const isKey = KEY.test(key) && areas.has(key.split('.')[0]) && !FILE_NAME.test(key);
    if ((!isAsked && !isKey) || NO_KEYS.includes(key)) return;
    // An unfinished key, such as the "error.network." before a value, must be listed in
    // textPrefixes, whose full keys were looked up above. A whole key must have a text itself.
    if (isBeginning || key.endsWith('.') ? key in textPrefixes : texts.has(key)) return;
    tell(node, `"${key}" has no text`);
  };

  /** The keys that a call may ask for, where they stand in it. */
  const keysIn = (node: ts.Node): string[] =>
    ts.isConditionalExpression(node)
      ? [...keysIn(node.whenTrue), ...keysIn(node.whenFalse)]
      : ts.isStringLiteralLike(node)
        ? [node.text]
        : [];

  // Compares the gaps of the English text with the names in the call's object. A call without
  // values is treated as giving none, so each gap of its text is reported.
  const checkValues = ({ expression, arguments: [key, values] }: ts.CallExpression) => {
    if (!key || !ASKING.has(expression.getText().split('.').at(-1) ?? '')) return;
    // What comes from elsewhere, or holds it, is only known while the app runs.
    if (values && !ts.isObjectLiteralExpression(values)) return;
    const given = values?.properties ?? ts.factory.createNodeArray<ts.ObjectLiteralElementLike>();
    if (given.some(ts.isSpreadAssignment)) return;
    const names = given.map(({ name }) => name?.getText());
    for (const asked of keysIn(key))
      for (const gap of gapsOf(texts.get(asked)?.en ?? ''))
        if (!names.includes(gap)) tell(key, `"${asked}" isn't given its "${gap}"`);
  };

  const visit = (node: ts.Node) => {
    // Strings in types and module paths are no texts, so nothing below these nodes is visited.
    if (ts.isImportDeclaration(node) || ts.isExportDeclaration(node) || ts.isTypeNode(node)) return;
    if (ts.isStringLiteral(node) || ts.isNoSubstitutionTemplateLiteral(node))
      check(node, node.text, false);
    // Only the part before the first value is known: `error.network.${code}` is checked as the
    // beginning "error.network.".
    if (ts.isTemplateExpression(node)) check(node, node.head.text, true);
    if (ts.isCallExpression(node)) checkValues(node);
    ts.forEachChild(node, visit);
  };
  visit(source);
}

for (const folder of SOURCES)
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' }))
    if (/\.tsx?$/.test(name) && !/\.(test|stories)\.tsx?$/.test(name))
      checkSource(join(folder, name));

if (faults.length > 0) {
  console.error(faults.join('\n'));
  process.exit(1);
}
