import type { AnimationItem } from 'lottie-web';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationDocument, AnimationPlayerProps } from './animationPlayer';

const FIT = { contain: 'xMidYMid meet', cover: 'xMidYMid slice' } as const;

export function AnimationPlayer({
  document,
  loop = true,
  autoPlay = false,
  progress = 0,
  speed = 1,
  duration,
  resizeMode = 'contain',
  style,
}: AnimationPlayerProps) {
  const box = useRef<View>(null);

  useEffect(() => {
    let animation: AnimationItem | undefined;
    let gone = false;

    async function play() {
      const { default: player } = await import('lottie-web/build/player/lottie_light');
      // In the browser a view is its element; where tests draw without one, there is nothing to play in.
      const container: unknown = box.current;
      if (gone || !(container instanceof Element)) return;
      animation = player.loadAnimation({
        container,
        renderer: 'svg',
        loop,
        autoplay: false,
        // The player writes into the document it is given.
        animationData: structuredClone(document),
        rendererSettings: { preserveAspectRatio: FIT[resizeMode] },
      });
      animation.setSpeed(duration ? getLength(document) / duration : speed);
      const start = progress * (document.op - document.ip);
      if (autoPlay) animation.goToAndPlay(start, true);
      else animation.goToAndStop(start, true);
    }

    // Without its player an animation is only missing from the page.
    play().catch(() => undefined);
    return () => {
      gone = true;
      animation?.destroy();
    };
  }, [document, loop, autoPlay, progress, speed, duration, resizeMode]);

  return <View ref={box} style={style} />;
}

const getLength = ({ ip, op, fr }: AnimationDocument) => ((op - ip) / fr) * 1000;
