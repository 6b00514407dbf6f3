/*
 * Runs the programs from the documentation against a real sandbox server, so that what the docs
 * show is known to work. The first is bundled and run in a Node process of its own, and judged by
 * what it prints. The second is rendered in this process and used as a customer would, by labels
 * and buttons, while the sandbox is told to fail at chosen requests. Both use the one sandbox that
 * is started before them and closed after them.
 */
import { execFile } from 'node:child_process';
import { setImmediate } from 'node:timers/promises';
import { promisify } from 'node:util';
import { act, createElement } from 'react';
import { create, type ReactTestInstance } from 'react-test-renderer';
import { Portal, start } from '../docs/sell-a-device';
import { startSandbox } from '../sandbox/server';

Object.assign(globalThis, {
  IS_REACT_ACT_ENVIRONMENT: true,
  IS_REACT_NATIVE_TEST_ENVIRONMENT: true,
});

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

const run = promisify(execFile);

test('the program that docs/use-the-library.md shows credits a wallet', async () => {
  // With the library's sources in one piece: a busy machine reads them one by one for a minute.
  const bundle = ['--bundle', '--packages=external', '--platform=node', '--format=esm'];
  const { stdout: program } = await run(
    'node_modules/.bin/esbuild',
    ['docs/credit-a-wallet.mjs', '--alias:tavro_library=./tavro_library/src/index.ts', ...bundle],
    { maxBuffer: Infinity },
  );
  // The dash makes Node read the program from its standard input, as a module; the address after
  // it becomes the program's argument.
  const running = run(process.execPath, ['--input-type=module', '-', sandbox.address]);
  // Node runs the program only once its input has ended.
  running.child.stdin?.end(program);
  expect(await running).toEqual({ stdout: '966500000001 has SAR 25 more\n', stderr: '' });
});

/**
 * Joins the text of a part and of all parts inside it, in the order shown, so a label split over
 * several elements reads as one.
 */
const read = (part: ReactTestInstance | string): string =>
  typeof part === 'string' ? part : part.children.map(read).join('');

test('the shop that it shows sells a device', async () => {
  const customer = '966500000001';
  await start(sandbox.address, `${sandbox.address}/payment`);
  const { root, unmount } = await act(async () => create(createElement(Portal)));

  /** Waits for it, as a customer does. */
  const find = async (type: string, text: string): Promise<ReactTestInstance> => {
    // Takes the first part of that type whose text contains the words. When there is none yet, one
    // turn of the event loop passes inside act, which lets answers and updates arrive, and the
    // search starts again. It sets no limit itself: a text that never comes ends in the test's
    // timeout.
    const isShown = (part: ReactTestInstance) => part.type === type && read(part).includes(text);
    const [found] = root.findAll(isShown);
    if (found) return found;
    await act(() => setImmediate());
    return find(type, text);
  };
  const press = async (label: string) => {
    const { props } = await find('button', label);
    await act(async () => props.onClick());
  };
  const type = async (label: string, value: string) => {
    // The input is looked for inside its label, so the shop must nest the two.
    const { props } = (await find('label', label)).findByType('input');
    await act(async () => props.onChange({ target: { value } }));
  };

  await type('Mobile number', customer);
  await press('Send me a code');
  await find('label', 'Code');
  const { code } = await (await fetch(`${sandbox.address}/_sandbox/codes/${customer}`)).json();
  await type('Code', code);
  for (const label of ['Sign in', 'Add to basket', 'Deliver there', 'at the door'])
    await press(label);

  // Makes the sandbox answer matching requests with 502, unless the given fault names another
  // status.
  const lose = (fault: object) =>
    fetch(`${sandbox.address}/_sandbox/faults`, {
      method: 'POST',
      body: JSON.stringify({ status: 502, ...fault }),
    });
  // The button must be there before the fault is set, or an earlier request could use up its
  // single time.
  await find('button', 'Pay on delivery');
  await lose({ path: 'shopping-carts/', method: 'patch', times: 1 });
  await press('Pay on delivery');
  expect(read(await find('p', 'Nothing was paid'))).not.toContain('card');
  // The order is carried out but its answer is lost, and the next two reads of the cart fail as
  // well. So two presses end in doubt, and the third must find the order already made.
  await lose({ path: 'checkout/submit', isCarriedOut: true, times: 1 });
  await lose({ path: 'shopping-carts/', method: 'get', times: 2 });
  const payInVain = async () => {
    await press('Pay on delivery');
    await find('p', 'can’t tell yet');
  };
  await payInVain();
  await payInVain();
  await press('Pay on delivery');
  expect(read(await find('p', 'Order ORD-'))).toMatch(/ordered, SAR 2891.1$/);
  await act(async () => unmount());
});
