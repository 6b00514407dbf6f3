import type { StyleProp, ViewStyle } from 'react-native';

/** An animation in the Lottie format. */
export type AnimationDocument = {
  /** The version of the format. */
  v: string;
  /** Frames per second. */
  fr: number;
  /** First frame. */
  ip: number;
  /** The frame after the last. */
  op: number;
  w: number;
  h: number;
  assets: object[];
  layers: object[];
};

export type AnimationPlayerProps = {
  document: AnimationDocument;
  /** Starts again at the end. */
  loop?: boolean;
  /** Starts playing when shown. */
  autoPlay?: boolean;
  /** Where it starts, from 0 to 1. */
  progress?: number;
  /** 1 is the document's own speed. */
  speed?: number;
  /** Milliseconds for one run, in place of a speed. */
  duration?: number;
  /** How the composition fills its box; whole when not given. */
  resizeMode?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
};
