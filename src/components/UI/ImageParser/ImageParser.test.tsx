/*
 * Checks how the component chooses what to draw: by the number of renditions, the width of the
 * screen and what the path contains. The animation player is a mock that draws nothing, so the
 * tests look at the properties it was given. Fetches of animations stay open until a test answers
 * them by hand, which lets it set the order of the answers.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AssetRenditionEnum, ImageParser as ContentPictures } from 'tavro_library';
import { Logo } from '../../../assets';
import { AnimationPlayer } from '../../../platform/animation';
import { lightThemeV1 } from '../../../theme/themes';
import { ImageParser } from './ImageParser';
import { getTypeByWidth } from './renditions';

jest.mock('../../../platform/animation', () => ({ AnimationPlayer: jest.fn(() => null) }));
// Puts the browser's plain Image in place of SvgUri, so that the style can be read from the root.
jest.mock('./VectorPicture', () => jest.requireActual('./VectorPicture.web'));

const { THUMBNAIL_SMALL, THUMBNAIL_MEDIUM, ORIGINAL, THUMBNAIL_BIG, WEB } = AssetRenditionEnum;

// A bound belongs to its own class: 1080 is still ORIGINAL, while 1441 is just past 1440 and gets
// WEB. NaN is within no bound, not even Infinity, and so takes the fallback.
test.each([
  [480, THUMBNAIL_SMALL],
  [640, THUMBNAIL_MEDIUM],
  [1080, ORIGINAL],
  [1170, THUMBNAIL_BIG],
  [1441, WEB],
  [NaN, ORIGINAL],
])('a screen of %d pixels gets %s', (width, type) => {
  expect(getTypeByWidth(width)).toBe(type);
});

describe('several renditions', () => {
  const small = { path: 'small.png', rendition: THUMBNAIL_SMALL };
  const medium = { path: 'medium.png', rendition: THUMBNAIL_MEDIUM };

  // Holds only while the test's screen is over 480 and at most 768 physical pixels wide.
  test('the one for this screen is drawn', () => {
    render(<ImageParser renditions={[small, medium]} />);
    expect(screen.root).toHaveProp('source', { uri: 'medium.png' });
  });

  test.each([[[small, small]], [[]], [undefined]])(
    'the tinted logo stands in (%#)',
    (renditions) => {
      render(<ImageParser renditions={renditions} />);
      expect(screen.root).toHaveProp('source', Logo);
      expect(screen.root).toHaveProp('tintColor', lightThemeV1.theme.text.altGrey);
    },
  );

  test('a background holds its content', () => {
    render(
      <ImageParser renditions={[small, medium]} isBackgroundImage>
        <Text>Content</Text>
      </ImageParser>,
    );
    expect(screen.getByText('Content')).toBeOnTheScreen();
  });
});

test.each([
  [undefined, 0.7],
  [0.3, 0.3],
])('one vector picture behind its siblings, opacity %p', (opacity, drawn) => {
  // The path contains '.svg' but ends in '.png': the component looks for the former anywhere in
  // it, not for an ending.
  const picture = { path: 'a.svg/b.png' };
  render(<ImageParser renditions={[picture]} isBackgroundImage opacity={opacity} />);
  expect(screen.root).toHaveStyle({ position: 'absolute', opacity: drawn });
});

describe('one animation', () => {
  const player = jest.mocked(AnimationPlayer);
  // Holds the resolver of the latest fetch for each address.
  const answers = new Map<string, (document?: object) => void>();
  const fetchImageJSON = jest.spyOn(ContentPictures, 'fetchImageJSON');

  beforeEach(() => {
    player.mockClear();
    fetchImageJSON.mockReset().mockImplementation(
      ([rendition]) =>
        new Promise((resolve) => {
          answers.set(rendition?.path ?? '', resolve);
        }),
    );
  });

  const picture = (path: string) => <ImageParser renditions={[{ path }]} />;
  // Without a document the fetch resolves to undefined, which isn't an animation and so counts as
  // a failure.
  const answer = (path: string, document?: object) =>
    act(async () => answers.get(path)?.(document));

  test('is asked for once, and again after a failure', async () => {
    render(picture('a.json'));
    // The first fetch is still open here, so this drawing must not start another.
    screen.rerender(picture('a.json'));
    expect(fetchImageJSON).toHaveBeenCalledTimes(1);
    await answer('a.json');
    // A failure changes no state and so draws nothing anew; it takes this drawing to ask again.
    screen.rerender(picture('a.json'));
    expect(fetchImageJSON).toHaveBeenCalledTimes(2);
    expect(player).not.toHaveBeenCalled();
  });

  test('gives way to that of another address, whichever answers first', async () => {
    const [first, second] = [{ layers: [1] }, { layers: [2] }];
    render(picture('a.json'));
    screen.rerender(picture('b.json'));
    await answer('b.json', second);
    // The change of address gave the second animation a component of its own, so this late answer
    // reaches one that is gone.
    await answer('a.json', first);
    expect(player.mock.lastCall?.[0]).toMatchObject({
      document: second,
      loop: true,
      autoPlay: true,
    });
  });
});
