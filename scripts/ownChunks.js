// Each page of the web app has a file of its own. Whatever two of them share, Expo moves into the
// first download, which grows with every new page. This leaves it in each of their files instead:
// the page's runtime keeps a module as it first came.
const fs = require('node:fs');
const Module = require('node:module');
const path = require('node:path');

const SHARING = 'extractCommonChunk(chunks, graph, options);';

const file = require.resolve('@expo/metro-config/build/serializer/serializeChunks');
const source = fs.readFileSync(file, 'utf8');
if (!source.includes(SHARING)) throw new Error(`${file} shares modules in another way now`);

const changed = new Module(file);
changed.filename = file;
changed.paths = Module._nodeModulePaths(path.dirname(file));
changed._compile(source.replace(SHARING, 'undefined;'), file);
Object.assign(require(file), changed.exports);
