// The arrows of the house: app -> pages -> components -> theme -> platform, with navigation, texts
// and settings open to pages and components, and the library reached only through its entry.
const rooms = '^src/(app|pages|components)/';

/**
 * The order is the rule. For a folder at some place, the spread in `forbidden` bans imports from
 * the folders after it: 'checkout' stands at place 2, so slice(3) puts identity, plans, delivery,
 * lines, profile and portals out of its reach, while foundation and catalogue stay open to it. The
 * last folder needs no such rule, as nothing follows it. A new folder has to be entered here at
 * its right place, since the order rules neither bind nor protect one that isn't listed.
 */
const libraryFolders = [
  'foundation',
  'catalogue',
  'checkout',
  'identity',
  'plans',
  'delivery',
  'lines',
  'profile',
  'portals',
];

// A rule forbids an import when the importing file matches `from` and the imported one matches
// `to`; `pathNot` takes exceptions out on either side. `$1` in a `to` stands for what the first
// group in `from` has caught. So a file in src/pages/Private/Bills/ gets
// '^src/pages/Private/Bills/' as its exception and reaches its own folder but no neighbour's.
// Imports of types alone count as well, because tsPreCompilationDeps is on.
module.exports = {
  forbidden: [
    {
      name: 'no-cycles',
      severity: 'error',
      from: {},
      to: { circular: true },
    },
    {
      name: 'library-knows-no-app',
      comment: 'Two web portals and plain Node load the library too.',
      severity: 'error',
      from: { path: '^tavro_library/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^(src|sandbox|scripts)/|node_modules/(react-native|@react-native|expo)' },
    },
    ...libraryFolders.slice(0, -1).map((folder, place) => ({
      name: `library-order-${folder}`,
      comment: `Each folder of the library uses only those before it: ${libraryFolders.join(', ')}.`,
      severity: 'error',
      from: { path: `^tavro_library/src/${folder}/`, pathNot: '\\.test\\.tsx?$' },
      to: { path: `^tavro_library/src/(${libraryFolders.slice(place + 1).join('|')})/` },
    })),
    {
      name: 'library-only-through-its-entry',
      severity: 'error',
      from: { path: '^(src|sandbox|scripts|e2e)/|^index\\.ts$' },
      to: { path: '^tavro_library/', pathNot: '^tavro_library/src/index\\.ts$' },
    },
    {
      name: 'index-is-for-callers-outside',
      severity: 'error',
      from: { path: '^(.+)/[^/]+$', pathNot: '\\.(test|stories)\\.tsx?$' },
      to: { path: '^$1/index\\.tsx?$' },
    },
    {
      name: 'library-entry-is-for-callers-outside',
      severity: 'error',
      from: { path: '^tavro_library/src/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^tavro_library/src/index\\.ts$' },
    },
    {
      name: 'pages-know-no-app',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/app/' },
      to: { path: '^src/app/' },
    },
    {
      name: 'components-know-no-page',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/(app|pages)/' },
      to: { path: '^src/pages/' },
    },
    {
      name: 'features-know-no-other-feature',
      comment: 'What two of them need lies in src/components.',
      severity: 'error',
      from: { path: '^src/pages/Private/([^/]+)/' },
      to: { path: '^src/pages/Private/', pathNot: '^src/pages/Private/$1/' },
    },
    {
      name: 'lower-rooms-know-no-component',
      severity: 'error',
      from: { path: '^src/', pathNot: rooms },
      to: { path: '^src/components/' },
    },
    {
      name: 'platform-stands-alone',
      severity: 'error',
      from: { path: '^src/(platform|settings)' },
      to: { path: '^src/', pathNot: '^src/(platform|settings)' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '(^|/)(dist|\\.expo)/' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['react-native', 'import', 'require', 'node', 'default'],
      extensions: ['.ts', '.tsx', '.js', '.json'],
    },
  },
};
