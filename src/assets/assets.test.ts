/*
 * Compares the picture files on disk with the names under which the indexes export them. Both
 * sides are brought to paths relative to src/assets: the files by the listing, the exports by
 * getFile.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import {
  MasterCardIcon,
  MastercardIcon,
  SettingIcon,
  SettingsIcon,
  SimSelfActivationHelperImage,
  VisaIcon,
} from '.';

const files = readdirSync(__dirname, { recursive: true, encoding: 'utf8' });

/** In tests a picture is a record of its file. */
const getFile = (picture: unknown) =>
  (picture as { testUri: string }).testUri.split('src/assets/')[1] ?? '';

// Names that are easily mixed up, such as MastercardIcon and MasterCardIcon, which come from
// different folders.
test.each([
  ['CreditCardIcons/visa.png', VisaIcon],
  ['CreditCardIcons/mastercard.png', MastercardIcon],
  ['icons-v2/CreditCardTypes/mastercard.png', MasterCardIcon],
  ['icons/vector.png', SettingsIcon],
  ['icons-v2/pending.png', SettingIcon],
  ['icons-v2/sim-self-activation-helper.png', SimSelfActivationHelperImage],
])('%s has its own name', (file, picture) => {
  expect(getFile(picture)).toBe(file);
});

test('each picture has a name in the index of its folder, and its three densities', () => {
  const drawn = files.filter((file) => file.endsWith('.png') && !file.startsWith('app/'));
  const plain = drawn.filter((file) => !file.includes('@'));
  const folders = [...new Set(plain.map((file) => path.dirname(file)))];
  // A folder without an index adds no names here, yet its pictures still count in plain, so
  // another index has to export them.
  const named = folders
    .filter((folder) => files.includes(path.join(folder, 'index.ts')))
    .flatMap((folder) => Object.values<unknown>(jest.requireActual(path.join(__dirname, folder))))
    .map(getFile);
  expect(new Set(named)).toEqual(new Set(plain));
  expect(new Set(drawn)).toEqual(
    new Set(
      plain.flatMap((file) =>
        ['', '@2x', '@3x'].map((density) => file.replace('.png', `${density}.png`)),
      ),
    ),
  );
});
