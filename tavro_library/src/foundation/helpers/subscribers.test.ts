/*
 * Checks that type, reference and sign-in state must all fit before a line is found.
 */
import { findLoggedOutSubscriber } from './subscribers';

test('finds the line that nobody has signed in with', () => {
  const line = (reference: string, isLoggedIn: string) => ({
    type: 'Subscriber',
    reference,
    entity: { entityDetails: [{ name: 'isLoggedIn', value: isLoggedIn }] },
  });
  // The first two have the wanted reference but fail on type or sign-in, so the search must reach
  // the third.
  const entities = [
    { type: 'Account', reference: '966512345678' },
    line('966512345678', 'true'),
    line('966512345678', 'false'),
    line('966587654321', 'true'),
  ];
  expect(findLoggedOutSubscriber(entities, '966512345678')).toBe(entities[2]);
  expect(findLoggedOutSubscriber(entities, '966587654321')).toBeUndefined();
});
