/*
 * Supplies HtmlContent with the renderers and base style of the first generation, while parsing
 * and splitting into blocks happen there. A renderer receives children that are already drawn and
 * puts them into a Typography or a dotted row. A tag without an entry here, such as h3, gets
 * HtmlContent's own style, and a caller's customRenderers go before the entries here.
 */
import { type Key, type ReactNode } from 'react';
import { View } from 'react-native';
import { circle, createStyles, scale, useStyles, useTheme } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';
import { HtmlContent, type HtmlRenderers, type HtmlSettings } from './HtmlContent';

/** Draws an HTML or plain text in the first generation's text styles; links open outside the app. */
export function HTMLParser(settings: HtmlSettings) {
  const { theme } = useTheme();
  const baseStyle = { fontFamily: 'Tavro-Regular', color: theme.text.black };
  return <HtmlContent {...settings} renderers={renderers} baseStyle={baseStyle} />;
}

/** One text of the given style, for renderers of a caller's own. */
export const renderTypographyByType = (type: TypographyType, children: ReactNode, key?: Key) => (
  <Typography key={key} type={type} align="left">
    {children}
  </Typography>
);

/**
 * A component rather than a plain renderer, because it needs a hook for its styles.
 */
function ListItem({ children }: { children: ReactNode }) {
  const { row, dot, text } = useStyles(styles);
  return (
    <View style={row}>
      <View style={dot} />
      <View style={text}>{renderTypographyByType(TypographyType.P2, children)}</View>
    </View>
  );
}

const renderers: HtmlRenderers = {
  p: (_, children, __, { key }) => renderTypographyByType(TypographyType.P2, children, key),
  h4: (_, children, __, { key }) => renderTypographyByType(TypographyType.H4, children, key),
  em: (_, children, __, { key }) => renderTypographyByType(TypographyType.H1, children, key),
  // The children of a list are rows with keys of their own, so they are passed on unwrapped.
  // Numbered lists get the same dots, and nested ones no indent.
  ul: (_, children) => children,
  ol: (_, children) => children,
  li: (_, children, __, { key }) => <ListItem key={key}>{children}</ListItem>,
};

const styles = createStyles((theme) => ({
  row: { flexDirection: 'row' },
  text: { flexShrink: 1 },
  dot: {
    ...circle(4),
    marginTop: scale(7),
    marginEnd: scale(5),
    backgroundColor: theme.text.black,
  },
}));
