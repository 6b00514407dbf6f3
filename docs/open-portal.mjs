// Shows the shop of sell-a-device.tsx in a browser, with the sandbox behind it:
//   node docs/open-portal.mjs http://localhost:8082
import { createServer } from 'node:http';
import { build } from 'esbuild';

const [sandbox = 'http://localhost:8082'] = process.argv.slice(2);
/**
 * The bundle's entry exists only as this text; `resolveDir` makes its './sell-a-device' point into
 * this folder.
 */
const page = `
  import { createRoot } from 'react-dom/client';
  import { Portal, start } from './sell-a-device';
  start('${sandbox}', location.origin + '/payment').then(() =>
    createRoot(document.getElementById('portal')).render(<Portal />),
  );
`;
const { outputFiles } = await build({
  stdin: { contents: page, loader: 'jsx', resolveDir: import.meta.dirname },
  bundle: true,
  jsx: 'automatic',
  write: false,
});
/**
 * A '</script' within the bundle would end the inline script too early.
 */
const html = `<!doctype html><title>Shop</title><div id="portal"></div>
<script type="module">${outputFiles[0].text.replaceAll('</script', '<\\/script')}</script>`;

/**
 * Other paths, '/payment' among them, get an empty page, to which card payments return.
 */
const server = createServer(({ url }, answer) =>
  answer.setHeader('content-type', 'text/html; charset=utf-8').end(url === '/' ? html : ''),
);
// Port 0 lets the system pick a free one.
server.listen(0, () => console.log(`http://localhost:${server.address().port}`));
