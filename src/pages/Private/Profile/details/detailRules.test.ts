/*
 * Runs checkDetail over names and addresses grouped by the verdict expected for the whole group,
 * including names at 20 and 21 characters, on either side of the upper limit.
 */
import { ProfileCategoryContentTypeEnum } from 'tavro_library';
import { checkDetail } from './detailRules';

const { TEXT, EMAIL } = ProfileCategoryContentTypeEnum;

test.each([
  [TEXT, ['Mum', 'أمي', 'My tablet', 'a_1-b', 'A'.repeat(20)], true],
  [
    TEXT,
    ['', 'Mu', 'A'.repeat(21), '1Mum', 'Mum2', 'Mum ', '_Mum', 'My old tablet', '966500000001'],
    false,
  ],
  [EMAIL, ['noura@example.com'], true],
  [EMAIL, ['', 'noura', 'noura@', 'noura @example.com'], false],
])('details of type %s: %j', (type, texts, isValid) => {
  // Comparing the text along with the verdict makes a failure show which text of the group caused
  // it.
  for (const text of texts)
    expect([text, checkDetail(type, text).isValid]).toEqual([text, isValid]);
});
