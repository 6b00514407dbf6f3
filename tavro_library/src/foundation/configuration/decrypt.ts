/*
 * Turns a Base64 text back into plain text with AES in CBC mode, under a key derived on each call
 * from the configured cipher settings.
 */
import { cbc } from '@noble/ciphers/aes.js';
import { bytesToUtf8 } from '@noble/ciphers/utils.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { hexToBytes } from '@noble/hashes/utils.js';
import { getConfigs } from './configs';

const HASHES = { sha1, sha256 };
const ITERATIONS = 1000;
/**
 * The cipher takes its variant from the key's length: 16 bytes make it AES-128.
 */
const KEY_BYTES = 16;

const decodeBase64 = (text: string) => Uint8Array.from(atob(text), (byte) => byte.charCodeAt(0));

/** Reads a text that the back end enciphered for the app. Throws when it can't be read. */
export function decrypt(text?: string) {
  // A missing or empty text ends here, before the settings are read.
  if (!text) return undefined;
  const { passPhrase, salt, initialisationVector, hash } = getConfigs().cipher;
  const key = pbkdf2(HASHES[hash], passPhrase, hexToBytes(salt), {
    c: ITERATIONS,
    dkLen: KEY_BYTES,
  });
  return bytesToUtf8(cbc(key, hexToBytes(initialisationVector)).decrypt(decodeBase64(text)));
}
