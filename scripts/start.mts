/*
 * Runs the sandbox and the Expo bundler side by side, each on its own port. The sandbox comes
 * first, with a page and sockets tied to the bundler's port, and the address is printed only once
 * the bundler answers.
 */
import { networkInterfaces } from 'node:os';
import { setTimeout as wait } from 'node:timers/promises';
import { startSandbox } from '../sandbox/server';
import { freePort, portOption } from './options';
import { developmentPage, joinSockets } from './page';
import { printCode, printPeople } from './people';
import { runCommand } from './runCommand.mjs';

/** Where a phone on the same network finds this machine. */
const ownAddress = () =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address ?? 'localhost';

const PREFERRED_PORT = 8080;
/** Where the app on a phone looks for its code during development. */
const PORT_FOR_PHONES = 8081;

const port = portOption() ?? (await freePort(PREFERRED_PORT));
/**
 * The sandbox may have been given 8081 itself; then the bundler asks for a port without a
 * preference.
 */
const bundlerPort = await freePort(port === PORT_FOR_PHONES ? undefined : PORT_FOR_PHONES);
const { address, server } = await startSandbox({
  port,
  isForNetwork: true,
  onCode: printCode,
  page: developmentPage(bundlerPort),
});
joinSockets(server, bundlerPort);

const bundler = runCommand('expo', ['start', '--port', String(bundlerPort)], {
  stdio: ['ignore', 'inherit', 'inherit'],
  env: { ...process.env, EXPO_PUBLIC_SANDBOX_ADDRESS: `http://${ownAddress()}:${port}` },
});
// Without this, a bundler that ends early would leave the loop below asking forever.
void bundler.then((status) => process.exit(status));

/**
 * A refused connection counts as not up yet, so the loop goes on.
 */
const isUp = () =>
  fetch(`http://localhost:${bundlerPort}/status`).then(
    ({ ok }) => ok,
    () => false,
  );
while (!(await isUp())) await wait(200);
console.log(`\nTavro runs on ${address}`);
await printPeople(address);
