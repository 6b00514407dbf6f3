/*
 * Renders short HTML texts with the first generation's parser, and once with the second's, and
 * checks what reaches the screen: texts, styles, rows, pictures and links. Most cases pass through
 * HtmlContent, which splits the markup into texts and blocks before the renderers draw it. Presses
 * on links are checked against a spy on Linking, so nothing is really opened.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, Linking, Text } from 'react-native';
import { updateConfigs } from 'tavro_library';
import { HTMLParser as HTMLParserV2 } from '../../UI-V2/HTMLParser/HTMLParser';
import { HTMLParser } from './HTMLParser';

const P2 = { fontFamily: 'Tavro-Light', fontSize: 14 };

// A "<" before a blank starts no tag, so the comparison is wrapped in a paragraph like the plain
// text and takes its style. "Only <b>today</b>" has tags but no paragraph, so it falls back to the
// base style. In the list item, the second paragraph becomes a new line of the same text.
test.each([
  ['a plain text', 'fast & simple', 'fast & simple', P2],
  ['a comparison', '2 < 3 and 3 > 2', '2 < 3 and 3 > 2', P2],
  ['a paragraph', '<p>\n  5&nbsp;GB&amp;more\n  today </p>', '5 GB&more today', P2],
  ['a line break', '<p>5 GB<br />\n  <b>today</b></p>', '5 GB\ntoday', P2],
  ['an emphasis', '<em>New</em>', 'New', { fontSize: 40 }],
  ['a text beside tags', 'Only <b>today</b>', 'Only today', { fontFamily: 'Tavro-Regular' }],
  ['a paragraph in a list item', '<ul><li><p>5 GB</p>\n<p> free </p></li></ul>', '5 GB\nfree', P2],
])('draws %s', (_, html, text, style) => {
  render(<HTMLParser html={html} />);
  expect(screen.getByText(text)).toHaveStyle(style);
});

// The inner list ends the text of "Plans": the item is split into that text and the list, whose
// items become rows of their own.
test('nested lists are rows, never parts of a text', () => {
  const html =
    '<ol><li>Plans<ul><li>Small</li><li>Big</li></ul></li></ol>stray<script>x()</script>';
  const { unmount } = render(<HTMLParser html={html} />);
  // The children of each text are an array of drawn pieces, hence the join.
  const drawn = screen.getAllByText(/./).map(({ props }) => props.children.join(''));
  expect(drawn).toEqual(['Plans', 'Small', 'Big', 'stray']);
  unmount();
  render(<HTMLParserV2 html={html} ignoredTags={['ul']} />);
  expect(screen.getByText('- Plans')).toBeTruthy();
  expect(screen.queryByText('- Small')).toBeNull();
});

// The container goes too, as its padding would otherwise leave a gap.
test('an empty text draws nothing', () => {
  render(<HTMLParser html="" containerStyle={{ padding: 20 }} />);
  expect(screen.toJSON()).toBeNull();
});

// An entry in tagsStyles takes the place of the whole built-in style of its tag, and inline styles
// are laid over it: h3 gets size 99 from the caller and red from the markup. "textAlign" is
// matched with the "text-align" of the markup.
test("a caller's renderer and styles replace the built-in ones of their tag alone", () => {
  render(
    <HTMLParser
      html='<p>Own</p><h4>Built in</h4><h3 style="color: red; text-align: center">Inline</h3>'
      tagsStyles={{ h3: { fontSize: 99 } }}
      ignoredStyles={['textAlign']}
      customRenderers={{ p: (_, children, __, { key }) => <Text key={key}>~{children}</Text> }}
    />,
  );
  expect(screen.getByText('~Own')).toBeTruthy();
  expect(screen.getByText('Built in')).toHaveStyle({ fontSize: 20 });
  expect(screen.getByRole('heading', { name: 'Inline' })).toHaveStyle({
    fontSize: 99,
    color: 'red',
  });
  expect(screen.getByText('Inline')).not.toHaveStyle({ textAlign: 'center' });
});

test('a picture stands between the texts around it, and can be a link', () => {
  updateConfigs({ services: { hostname: 'https://content.tavro.example' } });
  const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
  const html =
    '<p>Before <a href="https://tavro.example"><img src="/map.png" alt="Map" width="80" height="40"></a> after</p>';
  render(<HTMLParser html={html} />);
  // getByText throws when nothing matches, so these calls are checks in themselves.
  screen.getByText('Before');
  screen.getByText('after');
  // 80 by 40 gives the ratio 2 at once, without measuring the picture.
  expect(screen.getByRole('img', { name: 'Map' })).toHaveStyle({ maxWidth: 80, aspectRatio: 2 });
  expect(screen.UNSAFE_getByType(Image).props.source).toEqual({
    uri: 'https://content.tavro.example/map.png',
  });
  fireEvent.press(screen.getByRole('link'));
  expect(openURL).toHaveBeenCalledWith('https://tavro.example');

  screen.rerender(
    <HTMLParser
      html={html}
      customRenderers={{ img: ({ alt }, _, __, { key }) => <Text key={key}>~{alt}</Text> }}
    />,
  );
  screen.getByText('~Map');
  // An ignored picture is removed before the paragraph is split, so the texts around it become
  // one; getByText counts the blanks left between them as one.
  screen.rerender(<HTMLParser html={html} ignoredTags={['img']} />);
  screen.getByText('Before after');
});

// The parser decodes "&#10;" to a line end inside the address, so that row has a leading blank,
// capitals and a broken scheme name at once.
test.each([
  ['https://tavro.example/terms', true],
  ['tel:900', true],
  ['javascript:alert(1)', false],
  [' JAVA&#10;SCRIPT:alert(1)', false],
  ['data:text/html,hello', false],
  ['', false],
])('a press on a link to "%s" opens it: %s', (address, opens) => {
  // The reset drops calls from earlier rows, as the check below compares the whole list of calls.
  const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockRejectedValue(new Error('no app'));
  render(<HTMLParser html={`<p>Read <a href="${address}">more</a></p>`} />);
  // Even a link that opens nothing must be drawn with the link role, or this lookup throws.
  fireEvent.press(screen.getByRole('link', { name: 'more' }));
  expect(openURL.mock.calls).toEqual(opens ? [[address]] : []);
});
