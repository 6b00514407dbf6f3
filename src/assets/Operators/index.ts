export { default as DuneIcon } from './dune.png';
export { default as OasisIcon } from './oasis.png';
export { default as PalmIcon } from './palm.png';
export { default as PearlIcon } from './pearl.png';
export { default as ReefIcon } from './reef.png';
export { default as SailIcon } from './sail.png';
export { default as VekIcon } from './vek.png';
