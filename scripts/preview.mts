/*
 * Gets the web bundle before the sandbox starts, since the server is handed the finished page,
 * then prints address and people.
 */
import { startSandbox } from '../sandbox/server';
import { bundleFor } from './bundles';
import { portOption } from './options';
import { builtPage } from './page';
import { printCode, printPeople } from './people';

const port = portOption();
const page = builtPage(await bundleFor('web'));
const { address } = await startSandbox({ port, onCode: printCode, page });
console.log(`Tavro runs on ${address}`);
await printPeople(address);
