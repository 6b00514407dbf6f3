import { getRandomValues } from 'expo-crypto';

/** The phones' engine has no source of strong random numbers of its own; packages look for it here. */
const surroundings = globalThis as { crypto?: object };
surroundings.crypto ??= { getRandomValues };
