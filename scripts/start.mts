import { spawn } from 'node:child_process';
import { networkInterfaces } from 'node:os';
import { setTimeout as wait } from 'node:timers/promises';
import { startSandbox } from '../sandbox/server';
import { freePort, portOption } from './options';
import { developmentPage, joinSockets } from './page';
import { printCode, printPeople } from './people';

/** Where a phone on the same network finds this machine. */
const ownAddress = () =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address ?? 'localhost';

const PREFERRED_PORT = 8080;
/** Where the app on a phone looks for its code during development. */
const PORT_FOR_PHONES = 8081;

const bundlerPort = await freePort(PORT_FOR_PHONES);
const { address, port, server } = await startSandbox({
  port: portOption() ?? (await freePort(PREFERRED_PORT)),
  onCode: printCode,
  page: developmentPage(bundlerPort),
});
joinSockets(server, bundlerPort);

// Not through npx, which would keep a signal to end from the bundler.
const expo = ['node_modules/expo/bin/cli', 'start', '--port', String(bundlerPort)];
const bundler = spawn(process.execPath, expo, {
  stdio: ['ignore', 'inherit', 'inherit'],
  env: { ...process.env, EXPO_PUBLIC_SANDBOX_ADDRESS: `http://${ownAddress()}:${port}` },
});
bundler.on('close', (code) => process.exit(code ?? 1));
process.on('SIGINT', () => bundler.kill('SIGINT'));
process.on('SIGTERM', () => bundler.kill('SIGTERM'));

const isUp = () =>
  fetch(`http://localhost:${bundlerPort}/status`).then(
    ({ ok }) => ok,
    () => false,
  );
while (!(await isUp())) await wait(200);
console.log(`\nTavro runs on ${address}`);
await printPeople(address);
