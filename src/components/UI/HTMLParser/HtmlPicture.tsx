import { useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { ImageParser as contentPictures } from 'tavro_library';
import { ImageParser } from '../ImageParser/ImageParser';

interface HtmlPictureProps {
  /** Of the element that names the picture. */
  attributes: Record<string, string>;
}

const WIDE = 16 / 9;

/** A picture in an HTML text, in its own proportions and no wider than the text or than it says. */
export function HtmlPicture({ attributes: { src = '', alt, width, height } }: HtmlPictureProps) {
  const address = /^\/(?!\/)/.test(src) ? contentPictures.parseRenditionImage(src) : src;
  const maxWidth = readPixels(width);
  const givenRatio = maxWidth / readPixels(height);
  const [ratio, setRatio] = useState(givenRatio);

  useEffect(() => {
    if (givenRatio) return undefined;
    let isShown = true;
    const measure = (pictureWidth: number, pictureHeight: number) => {
      if (isShown) setRatio(pictureWidth / pictureHeight);
    };
    // Phones can't measure vector pictures.
    Image.getSize(address, measure, () => measure(WIDE, 1));
    return () => void (isShown = false);
  }, [address, givenRatio]);

  if (!ratio) return null;
  return (
    <View
      {...(alt ? { accessible: true, role: 'img', 'aria-label': alt } : { 'aria-hidden': true })}
      style={{ width: '100%', maxWidth: maxWidth || undefined, aspectRatio: ratio }}
    >
      <ImageParser renditions={[{ path: address }]} aspectRatio={ratio} />
    </View>
  );
}

/** Not a number for what is missing or a share of the page. */
const readPixels = (size = '') => Number(/^\d+(?=(px)?$)/.exec(size)?.[0] ?? NaN);
