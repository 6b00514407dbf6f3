/*
 * Starts the sandbox for the network without handing it a page, then prints its address and
 * people.
 */
import { startSandbox } from '../sandbox/server';
import { portOption } from './options';
import { printCode, printPeople } from './people';

const { address } = await startSandbox({
  port: portOption(),
  isForNetwork: true,
  onCode: printCode,
});
console.log(`The sandbox listens on ${address}`);
await printPeople(address);
