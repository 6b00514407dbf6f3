/*
 * Checks the notes made from a ticket's comments, and the label found for an id.
 */
import { getLabelFromId } from './referenceData';
import { buildTicketNotes } from './tickets';

// The fields are given in another order than the notes come out, and the empty resolution gives
// none.
test('a ticket gets a note for each comment, the one for the customer first', () => {
  expect(buildTicketNotes({ feedback: 'c', resolution: '', portalComment: 'a' })).toEqual([
    { text: 'a', '@type': 'portal_comment' },
    { text: 'c', '@type': 'feedback' },
  ]);
});

test.each([
  [[{ id: '1', label: 'Open' }], '1', 'Open'],
  [[{ id: '1', label: 'Open' }], '2', '2'],
  [undefined, '1', '1'],
])('among %p the choice %s is called "%s"', (options, id, label) => {
  expect(getLabelFromId(options, id)).toBe(label);
});
