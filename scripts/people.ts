interface Person {
  msisdn: string;
  about: string;
}

/** Prints who can sign in, as the sandbox tells it. */
export async function printPeople(address: string) {
  const people = (await (await fetch(`${address}/_sandbox/people`)).json()) as Person[];
  console.log('\nSign in as:');
  for (const { msisdn, about } of people) console.log(`  ${msisdn}  ${about}`);
  console.log('');
}

export const printCode = (msisdn: string, code: string) =>
  console.log(`One-time code for ${msisdn}: ${code}`);
