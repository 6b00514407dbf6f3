import { createServer, type AddressInfo } from 'node:net';
import { parseArgs } from 'node:util';

/** The port after `--port`; without it any free one may be taken. */
export function portOption(): number | undefined {
  const { values } = parseArgs({ options: { port: { type: 'string' } } });
  return values.port === undefined ? undefined : Number(values.port);
}

/** The preferred port when nobody listens there, else any free one. */
export function freePort(preferred = 0): Promise<number> {
  const server = createServer();
  return new Promise((resolve) => {
    server.on('error', () => resolve(freePort()));
    server.listen(preferred, () => {
      const { port } = server.address() as AddressInfo;
      server.close(() => resolve(port));
    });
  });
}
