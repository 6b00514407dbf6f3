import { cbc } from '@noble/ciphers/aes.js';
import { concatBytes, randomBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { md5 } from '@noble/hashes/legacy.js';

const MARKER = utf8ToBytes('Salted__');
const KEY_BYTES = 32;
const VECTOR_BYTES = 16;

/** Key and vector, as OpenSSL makes them of a pass phrase. */
function deriveKey(passPhrase: Uint8Array, salt: Uint8Array) {
  let block = new Uint8Array();
  let derived = new Uint8Array();
  while (derived.length < KEY_BYTES + VECTOR_BYTES) {
    block = md5(concatBytes(block, passPhrase, salt)) as typeof block;
    derived = concatBytes(derived, block) as typeof derived;
  }
  return [derived.slice(0, KEY_BYTES), derived.slice(KEY_BYTES)] as const;
}

/** A text as the card gateway takes it in an address: salted, AES-256-CBC, Base64. */
export function encryptGatewayField(text: string, passPhrase = ''): string {
  // With an empty one anybody could read the card.
  if (!passPhrase) throw new Error('No pass phrase to encrypt with');
  const salt = randomBytes(8);
  const [key, vector] = deriveKey(utf8ToBytes(passPhrase), salt);
  const bytes = concatBytes(MARKER, salt, cbc(key, vector).encrypt(utf8ToBytes(text)));
  return btoa(String.fromCharCode(...bytes));
}
