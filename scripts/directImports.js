// Turns each name imported from the library, or from the index of pictures or components, into an
// import of the module that defines it, so that a screen loaded later brings its own part of them
// instead of finding all of it up front.
const fs = require('node:fs');
const path = require('node:path');
const { parseSync } = require('@babel/core');

const PACKAGE = 'tavro_library';
const LIBRARY = path.join(__dirname, '..', PACKAGE, 'src', 'index.ts');
const INDEXES = ['assets', 'components/UI'].map((folder) =>
  path.join(__dirname, '..', 'src', folder, 'index.ts'),
);

function parse(file) {
  return parseSync(fs.readFileSync(file, 'utf8'), {
    filename: file,
    babelrc: false,
    configFile: false,
    parserOpts: { plugins: ['typescript', 'jsx'] },
  }).program.body;
}

function resolveModule(from, request) {
  const base = path.resolve(path.dirname(from), request);
  const candidates = [`${base}.ts`, `${base}.tsx`, path.join(base, 'index.ts'), base];
  const found = candidates.find((candidate) => fs.existsSync(candidate));
  if (!found) throw new Error(`${from} exports from "${request}", which does not exist`);
  return found;
}

const namesOf = (pattern) => {
  if (pattern.type === 'Identifier') return [pattern.name];
  if (pattern.type === 'ObjectPattern')
    return pattern.properties.flatMap((property) => namesOf(property.value ?? property.argument));
  if (pattern.type === 'ArrayPattern') return pattern.elements.filter(Boolean).flatMap(namesOf);
  if (pattern.type === 'AssignmentPattern') return namesOf(pattern.left);
  return [];
};

const declaredNames = (declaration) =>
  declaration.type === 'VariableDeclaration'
    ? declaration.declarations.flatMap(({ id }) => namesOf(id))
    : [declaration.id.name];

/** Every exported name of a module, with the file that defines it and its name there. */
function exportsOf(file, seen = new Map()) {
  if (!/\.tsx?$/.test(file)) return new Map([['default', { file, name: 'default' }]]);
  const known = seen.get(file);
  if (known) return known;
  const found = new Map();
  seen.set(file, found);
  for (const node of parse(file)) {
    if (node.type === 'ExportAllDeclaration') {
      for (const [name, origin] of exportsOf(resolveModule(file, node.source.value), seen))
        if (!found.has(name)) found.set(name, origin);
    } else if (node.type === 'ExportNamedDeclaration' && node.source) {
      const origin = exportsOf(resolveModule(file, node.source.value), seen);
      for (const { local, exported } of node.specifiers) {
        const definition = origin.get(local.name);
        if (definition) found.set(exported.name, definition);
      }
    } else if (node.type === 'ExportNamedDeclaration') {
      const names = node.declaration
        ? declaredNames(node.declaration)
        : node.specifiers.map(({ exported }) => exported.name);
      for (const name of names) found.set(name, { file, name });
    }
  }
  return found;
}

const definitions = new Map();

function definitionsOf(entry) {
  if (!definitions.has(entry)) definitions.set(entry, exportsOf(entry));
  return definitions.get(entry);
}

/** The index that an import goes through, when it is one of those resolved here. */
function entryOf(request, importer) {
  if (request === PACKAGE) return LIBRARY;
  const folder = request.startsWith('.') && path.resolve(path.dirname(importer), request);
  return INDEXES.find((index) => path.dirname(index) === folder);
}

const PREFIX = 'direct:';
const ENTRIES = [LIBRARY, ...INDEXES];

const directImports = ({ types: t }) => ({
  name: 'direct-imports',
  visitor: {
    ImportDeclaration(declaration, { filename }) {
      const { source, importKind, specifiers } = declaration.node;
      const entry = entryOf(source.value, filename);
      const takesAll = specifiers.some((specifier) => t.isImportNamespaceSpecifier(specifier));
      if (!entry || importKind === 'type' || takesAll) return;
      const imports = specifiers
        .filter((specifier) => specifier.importKind !== 'type')
        .map(({ local, imported }) => {
          const definition = definitionsOf(entry).get(imported?.name);
          if (!definition)
            throw declaration.buildCodeFrameError(`${source.value} has no "${imported?.name}"`);
          return t.importDeclaration(
            [
              definition.name === 'default'
                ? t.importDefaultSpecifier(local)
                : t.importSpecifier(local, t.identifier(definition.name)),
            ],
            t.stringLiteral(`${PREFIX}${ENTRIES.indexOf(entry)}:${imported.name}`),
          );
        });
      declaration.replaceWithMultiple(imports);
    },
  },
});

/**
 * Finds the module behind a direct import. It is looked up here, not written into the importing
 * module, so that what Metro keeps of that module holds when an index gets a new name.
 */
const resolveDirectImport = (context, request, platform) => {
  if (!request.startsWith(PREFIX)) return context.resolveRequest(context, request, platform);
  const [entry, name] = request.slice(PREFIX.length).split(':');
  const definition = definitionsOf(ENTRIES[entry]).get(name);
  if (!definition) throw new Error(`${ENTRIES[entry]} has no "${name}"`);
  return context.resolveRequest(context, definition.file, platform);
};

/** Changes when a name is defined under another one; modules transformed before are then out of date. */
const directImportsVersion = () =>
  JSON.stringify(
    ENTRIES.flatMap((entry) => [...definitionsOf(entry)])
      .filter(([name, definition]) => definition.name !== name && /\.tsx?$/.test(definition.file))
      .map(([name, definition]) => [name, definition.name]),
  );

module.exports = { directImports, directImportsVersion, resolveDirectImport };
