import { runInThisContext } from 'node:vm';

/** Jest gives tests a copy of `process`, whose time zone changes nothing. */
const setTimeZone = (zone: string) =>
  runInThisContext('(zone) => { process.env.TZ = zone; }')(zone) as void;

/** Lets the tests of a file run where the clocks show another time. */
export function runTestsIn(zone: string) {
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
  beforeAll(() => setTimeZone(zone));
  afterAll(() => setTimeZone(timeZone));
}
