import { useEffect, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ImageParser as ContentPictures, useNewest, type PictureRendition } from 'tavro_library';
import { AnimationPlayer, type AnimationDocument } from '../../../platform/animation';

type AnimatedPictureProps = { rendition: PictureRendition; style: StyleProp<ViewStyle> };

/** Nothing until the animation has come; an address that failed is asked again at the next drawing. */
export function AnimatedPicture({ rendition, style }: AnimatedPictureProps) {
  const [document, setDocument] = useState<AnimationDocument>();
  const isLoading = useRef(false);
  const startLoad = useNewest();

  useEffect(() => {
    if (document || isLoading.current) return;
    isLoading.current = true;
    const isNewest = startLoad();
    void ContentPictures.fetchImageJSON([rendition]).then((answer) => {
      if (!isNewest()) return;
      isLoading.current = false;
      if (isAnimation(answer)) setDocument(answer);
    });
  });

  useEffect(
    () => () => {
      isLoading.current = false;
    },
    [],
  );

  return document && <AnimationPlayer document={document} autoPlay loop style={style} />;
}

const isAnimation = (answer?: object): answer is AnimationDocument =>
  answer !== undefined && 'layers' in answer;
