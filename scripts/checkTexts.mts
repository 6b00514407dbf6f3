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
const KEY = /^[a-z][A-Za-z0-9]*(\.[A-Za-z0-9_-]+)+\.?$/;
const FILE_NAME = /\.(html|json|js|png|svg)$/;

/** Its absence from the server's documents says that the built-in texts are in use. */
const LOCAL_LABEL = 'error.network.isLocalLabel';

/** Look like keys, and are none. */
const NO_KEYS = [LOCAL_LABEL, 'payment.paymentMethod.type'];

const faults: string[] = [];

const texts = new Map<string, Text>();
for (const file of readdirSync(TEXTS).filter((name) => name.endsWith('.json')))
  for (const [key, text] of Object.entries(
    JSON.parse(readFileSync(join(TEXTS, file), 'utf8')) as Record<string, Text>,
  )) {
    if (texts.has(key)) faults.push(`${TEXTS}/${file}: "${key}" stands in another file too`);
    texts.set(key, text);
  }

const areas = new Set([...texts.keys()].map((key) => key.split('.')[0]));

const valuesIn = (forms: Forms) => {
  const text = typeof forms === 'string' ? forms : forms.other;
  return (
    text
      ?.match(/{{\s*\w+/g)
      ?.sort()
      .join() ?? typeof text
  );
};
const hasKnownForms = (forms: Forms, known: object) =>
  typeof forms === 'string' || Object.keys(forms).every((form) => form in known);
for (const [key, { en, ar }] of texts) {
  if (valuesIn(en) !== valuesIn(ar)) faults.push(`"${key}": English and Arabic don't match`);
  if (!hasKnownForms(en, pluralForms.en) || !hasKnownForms(ar, pluralForms.ar))
    faults.push(`"${key}" has a form that its language doesn't know`);
  if (JSON.stringify([en, ar]).includes("'")) faults.push(`"${key}": an apostrophe is written ’`);
}

for (const [prefix, codes] of Object.entries(textPrefixes))
  for (const code of codes)
    if (!texts.has(prefix + code)) faults.push(`"${prefix + code}" has no text`);

function checkSource(file: string) {
  const source = ts.createSourceFile(
    file,
    readFileSync(file, 'utf8'),
    ts.ScriptTarget.Latest,
    true,
  );

  const check = (node: ts.Node, key: string, isBeginning: boolean) => {
    const { parent } = node;
    const isAsked =
      ts.isCallExpression(parent) &&
      ASKING.has(parent.expression.getText().split('.').at(-1) ?? '') &&
      parent.arguments[0] === node;
    const isKey = KEY.test(key) && areas.has(key.split('.')[0]) && !FILE_NAME.test(key);
    if ((!isAsked && !isKey) || NO_KEYS.includes(key)) return;
    if (isBeginning || key.endsWith('.') ? key in textPrefixes : texts.has(key)) return;
    const { line } = source.getLineAndCharacterOfPosition(node.getStart());
    faults.push(`${file}:${line + 1}: "${key}" has no text`);
  };

  const visit = (node: ts.Node) => {
    if (ts.isImportDeclaration(node) || ts.isExportDeclaration(node) || ts.isTypeNode(node)) return;
    if (ts.isStringLiteral(node) || ts.isNoSubstitutionTemplateLiteral(node))
      check(node, node.text, false);
    if (ts.isTemplateExpression(node)) check(node, node.head.text, true);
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
