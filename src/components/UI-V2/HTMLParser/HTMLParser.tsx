import { type Key, type ReactNode } from 'react';
import { type TextProps } from 'react-native';
import { useTheme } from '../../../theme';
import { HtmlContent, type HtmlRenderer, type HtmlSettings } from '../../UI/HTMLParser/HtmlContent';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

interface TextBlockLook extends Pick<TextProps, 'numberOfLines' | 'ellipsizeMode'> {
  /** Text style of every paragraph, list item, emphasis and level-4 heading. */
  baseTypographyType?: TypographyTypeV2 | undefined;
}

/** Draws an HTML or plain text in one text style; links open outside the app. */
export function HTMLParser({
  baseTypographyType = TypographyTypeV2.BodyS,
  numberOfLines,
  ellipsizeMode,
  ...settings
}: HtmlSettings & TextBlockLook) {
  const { theme } = useTheme();
  const drawBlock =
    (prefix?: string): HtmlRenderer =>
    (_, children, __, { key }) =>
      renderTypographyByType({
        baseTypographyType,
        numberOfLines,
        ellipsizeMode,
        prefix,
        children,
        key,
      });
  const renderers: Record<string, HtmlRenderer> = {
    p: drawBlock(),
    em: drawBlock(),
    h4: drawBlock(),
    li: drawBlock('- '),
    ul: (_, children) => children,
    ol: (_, children) => children,
  };
  const baseStyle = { fontFamily: 'Tavro-Regular', color: theme.V2.text.primary };
  return <HtmlContent {...settings} renderers={renderers} baseStyle={baseStyle} />;
}

interface TextBlock extends TextBlockLook {
  baseTypographyType: TypographyTypeV2;
  children: ReactNode;
  key?: Key;
  /** Drawn before the children. */
  prefix?: string | undefined;
}

/** One text of the given style, for renderers of a caller's own. */
export const renderTypographyByType = ({
  baseTypographyType,
  children,
  key,
  prefix,
  numberOfLines,
  ellipsizeMode,
}: TextBlock) => (
  <TypographyV2
    key={key}
    type={baseTypographyType}
    numberOfLines={numberOfLines}
    ellipsizeMode={ellipsizeMode}
  >
    {prefix}
    {children}
  </TypographyV2>
);
