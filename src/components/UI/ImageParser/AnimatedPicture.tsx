import { useEffect, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ImageParser as ContentPictures, type PictureRendition } from 'tavro_library';
import { AnimationPlayer, type AnimationDocument } from '../../../platform/animation';

type AnimatedPictureProps = { rendition: PictureRendition; style: StyleProp<ViewStyle> };

/**
 * Nothing until the animation has come; one that failed is asked for again at the next drawing. Each
 * address needs a component of its own.
 */
export function AnimatedPicture({ rendition, style }: AnimatedPictureProps) {
  const [document, setDocument] = useState<AnimationDocument>();
  const isLoading = useRef(false);

  useEffect(() => {
    if (document || isLoading.current) return;
    isLoading.current = true;
    void ContentPictures.fetchImageJSON([rendition]).then((answer) => {
      isLoading.current = false;
      if (isAnimation(answer)) setDocument(answer);
    });
  });

  return document && <AnimationPlayer document={document} autoPlay loop style={style} />;
}

const isAnimation = (answer: unknown): answer is AnimationDocument =>
  typeof answer === 'object' && answer !== null && 'layers' in answer;
