/*
 * Answers requests for the web app's page, either from a folder of built files or by asking the
 * development bundler on this machine. Both ways give a function from Request to Response, so a
 * server can use one or the other. The bundler's sockets can't travel that way and are joined
 * directly at the HTTP server.
 */
import { readFile } from 'node:fs/promises';
import { request, type Server } from 'node:http';
import { extname, join, normalize } from 'node:path';

const CONTENT_TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

/** Serves a built page; any address without a file is a link into the app. */
export function builtPage(folder: string) {
  return async (incoming: Request): Promise<Response> => {
    const path = normalize(decodeURIComponent(new URL(incoming.url).pathname));
    const type = CONTENT_TYPES[extname(path)];
    // "/orders/17" has no known file type, so it gets index.html and the app finds the screen. A
    // missing "/logo.png" is no link and gets a 404. Of the HTML files only frame.html is served
    // as itself.
    const isLink =
      path === '/' || !type || (type.startsWith('text/html') && path !== '/frame.html');
    const file = isLink ? '/index.html' : path;
    try {
      const headers = {
        'content-type': CONTENT_TYPES[extname(file)] ?? 'application/octet-stream',
        'cache-control': file.startsWith('/_expo/') ? 'max-age=31536000, immutable' : 'no-cache',
      };
      return new Response(new Uint8Array(await readFile(join(folder, file))), { headers });
    } catch {
      return new Response('Not found', { status: 404 });
    }
  };
}

/** Hands requests on to the development bundler. */
export function developmentPage(bundlerPort: number) {
  return async (incoming: Request): Promise<Response> => {
    const { pathname, search } = new URL(incoming.url);
    const headers = new Headers(incoming.headers);
    // It names the server the browser spoke to; fetch sets the one for the bundler.
    headers.delete('host');
    const {
      body,
      status,
      headers: received,
    } = await fetch(`http://localhost:${bundlerPort}${pathname}${search}`, {
      method: incoming.method,
      headers,
      body: incoming.body,
      redirect: 'manual',
      duplex: 'half',
    } as RequestInit);
    const answered = new Headers(received);
    // The body arrives here already unpacked.
    answered.delete('content-encoding');
    // It counts the packed bytes, and would no longer fit the body.
    answered.delete('content-length');
    return new Response(body, { status, headers: answered });
  };
}

/** Joins the bundler's sockets, which bring changes into the running page. */
export function joinSockets(server: Server, bundlerPort: number) {
  server.on('upgrade', ({ url, headers }, socket, head) => {
    // The browser's own headers go along, so the bundler's handshake answers the key that the
    // browser sent.
    const onward = request({ port: bundlerPort, path: url, headers });
    onward.on('upgrade', (response, bundler, first) => {
      const lines = Object.entries(response.headers).map(([name, value]) => `${name}: ${value}`);
      // The two empty strings make the blank line that ends the headers.
      socket.write(['HTTP/1.1 101 Switching Protocols', ...lines, '', ''].join('\r\n'));
      // Bytes that came along with either handshake belong to the stream, and must go out before
      // the pipes carry what follows.
      bundler.write(head);
      socket.write(first);
      bundler.pipe(socket).pipe(bundler);
      bundler.on('error', () => socket.destroy());
      socket.on('error', () => bundler.destroy());
    });
    // Without a bundler to connect to, the browser's socket is closed instead of left waiting.
    onward.on('error', () => socket.destroy());
    onward.end();
  });
}
