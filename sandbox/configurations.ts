import { createCipheriv, pbkdf2Sync } from 'node:crypto';

/** Shared with the app's own settings for development, which decipher what is enciphered here. */
const CIPHER = {
  passPhrase: '7c1e0f5a9b3d4826e4a7305d1c8f62b9',
  salt: '3f8a1c5e7d20b4961e6c9a0d58f7b243',
  initialisationVector: 'a4d17e0c936b5f28c0e35a917d4f6b82',
  iterations: 1000,
  keyBytes: 16,
  digest: 'sha256',
};

/** The text as the app expects it: AES in CBC mode, the bare cipher text in Base64. */
export const encipher = (text: string) => {
  const key = pbkdf2Sync(
    CIPHER.passPhrase,
    Buffer.from(CIPHER.salt, 'hex'),
    CIPHER.iterations,
    CIPHER.keyBytes,
    CIPHER.digest,
  );
  const cipher = createCipheriv(
    'aes-128-cbc',
    key,
    Buffer.from(CIPHER.initialisationVector, 'hex'),
  );
  return Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]).toString('base64');
};
