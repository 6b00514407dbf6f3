// Turns each name imported from the library into an import of the module that defines it, so that
// a screen loaded later brings its own part of the library instead of finding all of it up front.
const fs = require('node:fs');
const path = require('node:path');
const { parseSync } = require('@babel/core');

const PACKAGE = 'tavro_library';
const ENTRY = path.join(__dirname, '..', PACKAGE, 'src', 'index.ts');

function parse(file) {
  // Only the two syntax plugins are in use here; the project's own Babel configuration is left
  // out. The result is the list of the module's top-level statements.
  return parseSync(fs.readFileSync(file, 'utf8'), {
    filename: file,
    babelrc: false,
    configFile: false,
    parserOpts: { plugins: ['typescript', 'jsx'] },
  }).program.body;
}

function resolveModule(from, request) {
  const base = path.resolve(path.dirname(from), request);
  // Tried in this order, so for "./Button" the file Button.ts wins over Button.tsx, and both win
  // over Button/index.ts.
  const candidates = [`${base}.ts`, `${base}.tsx`, path.join(base, 'index.ts')];
  const found = candidates.find((candidate) => fs.existsSync(candidate));
  if (!found) throw new Error(`${from} exports from "${request}", which does not exist`);
  return found;
}

/**
 * The names that a declaration's left side brings into being, however deeply nested: { a, b: { c =
 * 1 }, ...rest } gives a, c and rest. Holes in an array pattern are null and are filtered out.
 */
const namesOf = (pattern) => {
  if (pattern.type === 'Identifier') return [pattern.name];
  if (pattern.type === 'ObjectPattern')
    return pattern.properties.flatMap((property) => namesOf(property.value ?? property.argument));
  if (pattern.type === 'ArrayPattern') return pattern.elements.filter(Boolean).flatMap(namesOf);
  if (pattern.type === 'AssignmentPattern') return namesOf(pattern.left);
  return [];
};

/**
 * A variable declaration may bring several names; a function, class or type has just one.
 */
const declaredNames = (declaration) =>
  declaration.type === 'VariableDeclaration'
    ? declaration.declarations.flatMap(({ id }) => namesOf(id))
    : [declaration.id.name];

/** Every exported name of a module, with the file that defines it and its name there. */
function exportsOf(file, seen = new Map()) {
  const known = seen.get(file);
  if (known) return known;
  const found = new Map();
  // Entered before the module is read: modules that export from each other then get the unfinished
  // map instead of calling each other forever.
  seen.set(file, found);
  for (const node of parse(file)) {
    if (node.type === 'ExportAllDeclaration') {
      for (const [name, origin] of exportsOf(resolveModule(file, node.source.value), seen))
        if (!found.has(name)) found.set(name, origin);
    } else if (node.type === 'ExportNamedDeclaration' && node.source) {
      const origin = exportsOf(resolveModule(file, node.source.value), seen);
      for (const { local, exported } of node.specifiers) {
        // Follows renaming to the source: after export { A as B } from './a', B leads to the file
        // and name under which A is defined.
        const definition = origin.get(local.name);
        if (definition) found.set(exported.name, definition);
      }
    } else if (node.type === 'ExportNamedDeclaration') {
      const names = node.declaration
        ? declaredNames(node.declaration).map((name) => [name, name])
        : node.specifiers.map(({ local, exported }) => [exported.name, local.name]);
      // Keeps the exported name, not the local one, since other modules can import only that:
      // export { a as b } must be imported as b.
      for (const [exported] of names) found.set(exported, { file, name: exported });
    }
  }
  return found;
}

/**
 * Filled at the first import from the library and kept as long as the process runs; later changes
 * to its exports aren't seen here.
 */
let definitions;

const libraryImports = ({ types: t }) => ({
  name: 'library-imports',
  visitor: {
    ImportDeclaration(node, state) {
      // An import of types alone brings no code and stays as it is.
      if (node.node.source.value !== PACKAGE || node.node.importKind === 'type') return;
      definitions ??= exportsOf(ENTRY);
      const imports = node.node.specifiers
        .filter((specifier) => specifier.importKind !== 'type')
        .map((specifier) => {
          // Default and namespace imports have no imported name, so they end in the error below.
          const name = specifier.imported?.name;
          const definition = definitions.get(name);
          if (!definition) throw node.buildCodeFrameError(`${PACKAGE} does not export "${name}"`);
          // A file in the same folder or below comes out as "Button.ts", which would be taken for
          // a package; hence the "./" added further down.
          const request = path.relative(path.dirname(state.filename), definition.file);
          return t.importDeclaration(
            [t.importSpecifier(specifier.local, t.identifier(definition.name))],
            t.stringLiteral(request.startsWith('.') ? request : `./${request}`),
          );
        });
      // One import per name takes the place of the old one. If only types were named, the list is
      // empty and the import disappears.
      node.replaceWithMultiple(imports);
    },
  },
});

/** Changes whenever a name moves to another module; bundles made before are then out of date. */
const libraryImportsVersion = () =>
  JSON.stringify(
    [...exportsOf(ENTRY)].map(([name, { file }]) => [name, path.relative(__dirname, file)]),
  );

module.exports = { libraryImports, libraryImportsVersion };
