import { DomUtils, ElementType, parseDocument } from 'htmlparser2';
import { Fragment, type Key, type ReactNode } from 'react';
import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { alignText, scale } from '../../../theme';
import { Touchable } from '../Controls/Touchable/Touchable';
import { linkTo } from '../linkTo';
import { convertStyles } from './convertStyles';
import { HtmlPicture } from './HtmlPicture';

/**
 * Draws an element in a way of its own. Its children are already drawn; those of a list are rows, a
 * picture has none, and all others belong inside a text.
 */
export type HtmlRenderer = (
  attributes: Record<string, string>,
  children: ReactNode,
  styles: TextStyle,
  passThrough: { key: Key },
) => ReactNode;

export type HtmlRenderers = Record<string, HtmlRenderer>;

/** What both generations of the HTML text take. */
export interface HtmlSettings {
  /** HTML, or a plain text, which is drawn as one paragraph. */
  html?: string | undefined;
  /** Tags that are left out with all they hold. */
  ignoredTags?: readonly string[] | undefined;
  /** Inline style properties that have no effect. */
  ignoredStyles?: readonly string[] | undefined;
  /** Styles for each tag, laid over the built-in ones. */
  tagsStyles?: Record<string, TextStyle> | undefined;
  containerStyle?: StyleProp<ViewStyle>;
  /** Renderers for each tag, laid over the built-in ones. */
  customRenderers?: HtmlRenderers | undefined;
}

interface HtmlContentProps extends HtmlSettings {
  renderers: HtmlRenderers;
  /** Style of the texts that no renderer draws. */
  baseStyle: TextStyle;
}

type HtmlNode = ReturnType<typeof parseDocument>['children'][number];
type HtmlElement = Extract<HtmlNode, { attribs: unknown }>;

const UNSEEN = ['head', 'script', 'style', 'template', 'title'];
const LISTS = ['ul', 'ol'];
const PICTURE = 'img';
const TEXT_BLOCKS = ['p', 'li', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6'];
const CONTAINERS = [
  ...LISTS,
  ...['html', 'body', 'div', 'section', 'article', 'header', 'footer', 'main', 'blockquote'],
  ...['table', 'thead', 'tbody', 'tfoot', 'tr', 'td', 'th'],
];

const bold = { fontFamily: 'Tavro-Bold' };
const heading = (size: number) => ({
  ...bold,
  fontSize: scale(size),
  lineHeight: scale(size * 1.4),
});

const builtInStyles: Record<string, TextStyle> = {
  b: bold,
  strong: bold,
  i: { fontStyle: 'italic' },
  u: { textDecorationLine: 'underline' },
  a: { textDecorationLine: 'underline' },
  s: { textDecorationLine: 'line-through' },
  h1: heading(24),
  h2: heading(20),
  h3: heading(18),
  h5: heading(14),
  h6: heading(12),
};

const isElement = (node: HtmlNode): node is HtmlElement => 'attribs' in node;

/** A text can't hold a list or a picture, so these end the text that they are written in. */
const breaksText = (node: HtmlNode): boolean =>
  isElement(node) &&
  (LISTS.includes(node.name) || node.name === PICTURE || node.children.some(breaksText));

const isBlock = (node: HtmlNode): boolean =>
  isElement(node) &&
  (CONTAINERS.includes(node.name) || TEXT_BLOCKS.includes(node.name) || breaksText(node));

const holdsContent = (node: HtmlNode): boolean =>
  isElement(node)
    ? ['br', PICTURE].includes(node.name) || node.children.some(holdsContent)
    : node.type === ElementType.Text && node.data.trim() !== '';

function followsContent({ prev }: HtmlNode): boolean {
  return prev !== null && (holdsContent(prev) || followsContent(prev));
}

/** Splits neighbours into stretches that are drawn as one text and single blocks. */
function splitAt(isSingle: (node: HtmlNode) => boolean, nodes: readonly HtmlNode[]) {
  const stretches: HtmlNode[][] = [];
  let open: HtmlNode[] | undefined;
  for (const node of nodes) {
    if (isSingle(node)) {
      stretches.push([node]);
      open = undefined;
    } else if (open) {
      open.push(node);
    } else {
      open = [node];
      stretches.push(open);
    }
  }
  return stretches.filter((stretch) => stretch.some(holdsContent));
}

/** Draws HTML with native texts; what a tag looks like is decided by the renderers. */
export function HtmlContent({
  html,
  ignoredTags = [],
  ignoredStyles = [],
  tagsStyles,
  containerStyle,
  customRenderers,
  renderers: builtInRenderers,
  baseStyle,
}: HtmlContentProps) {
  if (!html) return null;

  const ownStyle = { textAlign: alignText('left'), ...baseStyle };
  const unseen = [...UNSEEN, ...ignoredTags];
  const styles = new Map(Object.entries({ ...builtInStyles, ...tagsStyles }));
  const renderers = new Map(Object.entries({ ...builtInRenderers, ...customRenderers }));

  const getStyle = ({ name, attribs }: HtmlElement): TextStyle => ({
    ...styles.get(name),
    ...convertStyles(attribs.style, ignoredStyles),
  });

  const drawInText = (node: HtmlNode, key: Key): ReactNode => {
    if (!isElement(node)) return node.type === ElementType.Text ? joinBlanks(node) : null;
    const { name, attribs } = node;
    if (name === 'br') return '\n';
    const children = node.children.map(drawInText);
    // Within a text, a paragraph is no more than a line of its own.
    if (CONTAINERS.includes(name) || name === 'p')
      return (
        <Fragment key={key}>
          {followsContent(node) && '\n'}
          {trimEnds(children)}
        </Fragment>
      );
    const draw = renderers.get(name);
    if (draw) return draw(attribs, children, getStyle(node), { key });
    return (
      <Text key={key} style={getStyle(node)} {...(name === 'a' && linkTo(attribs.href))}>
        {children}
      </Text>
    );
  };

  const drawTextBlock = (element: HtmlElement, key: Key): ReactNode =>
    splitAt(breaksText, element.children).map((stretch, index) => {
      const [first] = stretch;
      const ownKey = `${key}.${index}`;
      if (first && breaksText(first)) return drawBlocks(stretch, ownKey);
      const children = trimEnds(stretch.map(drawInText));
      const draw = renderers.get(element.name);
      if (draw) return draw(element.attribs, children, getStyle(element), { key: ownKey });
      const isHeading = /^h\d$/.test(element.name);
      return (
        <Text
          key={ownKey}
          role={isHeading ? 'heading' : undefined}
          style={[ownStyle, getStyle(element)]}
        >
          {children}
        </Text>
      );
    });

  const drawContainer = (element: HtmlElement, key: Key): ReactNode => {
    const { name, attribs } = element;
    const children = drawBlocks(element.children, key);
    const draw = renderers.get(name);
    if (draw) return draw(attribs, children, getStyle(element), { key });
    if (name === PICTURE) return <HtmlPicture key={key} attributes={attribs} />;
    if (name !== 'a') return <View key={key}>{children}</View>;
    return (
      <Touchable key={key} label={undefined} role="link" onPress={linkTo(attribs.href).onPress}>
        {children}
      </Touchable>
    );
  };

  const drawBlocks = (nodes: readonly HtmlNode[], parentKey: Key): ReactNode =>
    splitAt(isBlock, nodes).map((stretch, index) => {
      const [first] = stretch;
      const key = `${parentKey}.${index}`;
      if (!first || !isBlock(first))
        return (
          <Text key={key} style={ownStyle}>
            {trimEnds(stretch.map(drawInText))}
          </Text>
        );
      if (!isElement(first)) return null;
      return TEXT_BLOCKS.includes(first.name)
        ? drawTextBlock(first, key)
        : drawContainer(first, key);
    });

  const { children } = parseDocument(isHTML(html) ? html : `<p>${html}</p>`);
  const isUnseen = ({ name }: { name: string }) => unseen.includes(name);
  DomUtils.findAll(isUnseen, children).forEach(DomUtils.removeElement);
  return <View style={containerStyle}>{drawBlocks(children, 'html')}</View>;
}

/** Line ends and indents of the markup count as one blank, or none after a break; "&nbsp;" stays. */
function joinBlanks({ data, prev }: Extract<HtmlNode, { data: string }>): string {
  const text = data.replace(/[ \t\r\n\f]+/g, ' ');
  return prev && isElement(prev) && prev.name === 'br' ? text.trimStart() : text;
}

/** Blanks at the ends of a paragraph come from how the markup was written. */
function trimEnds(children: ReactNode[]): ReactNode[] {
  const last = children.length - 1;
  return children.map((child, index) => {
    if (typeof child !== 'string') return child;
    const fromStart = index === 0 ? child.trimStart() : child;
    return index === last ? fromStart.trimEnd() : fromStart;
  });
}

/** Whether a text holds a tag: a "<" right before a letter, and a ">" anywhere after it. */
const isHTML = (text: string): boolean => /<\/?[a-z][^]*>/i.test(text);
