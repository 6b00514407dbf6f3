import { type ComponentProps, type ReactElement } from 'react';
import { Image, Platform, View, type StyleProp, type ViewStyle } from 'react-native';
import { stringHighlight } from 'tavro_library';
import { IconSetChevronRight } from '../../../../assets';
import { ColorsV2, createStyles, mirrored, scale, useStyles, useTheme } from '../../../../theme';
import { Touchable } from '../../../UI/Controls/Touchable/Touchable';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../../Typography/Typography';

export interface ListItemData {
  /** Tells the rows of a list apart. */
  id: string;
  title?: string | ReactElement;
  description?: string | ReactElement | undefined;
  leftElement?: ReactElement | undefined;
  /** Takes the place of the chevron; an empty element leaves nothing there. */
  rightElement?: ReactElement | undefined;
  /** Stands on the line of the description, after it. */
  descriptionRightElement?: ReactElement | undefined;
  /** What was searched for, shown wherever a text title contains it. */
  highlightedValue?: string | undefined;
  onClick?: (() => void) | undefined;
}

type TextLook = ComponentProps<typeof TypographyV2> & { color?: string | undefined };

interface ListItemProps {
  item: ListItemData;
  /** Draws a line under the row. */
  showDivider?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Replace the look of the title as a whole. */
  titleComponentProps?: TextLook;
  /** Replace the look of the description as a whole. */
  descriptionComponentProps?: TextLook;
}

/** A row of a list of the second generation. */
export function ListItem({
  item,
  showDivider = false,
  style,
  titleComponentProps = { type: TypographyTypeV2.ButtonS, weight: TypographyWeight.Medium },
  descriptionComponentProps = { type: TypographyTypeV2.BodyM },
}: ListItemProps) {
  const { title, description, leftElement, descriptionRightElement, highlightedValue } = item;
  const { rightElement = <Chevron />, onClick } = item;
  const { listItem } = useTheme().theme.V2;
  const { row, texts, descriptionLine, descriptionText, divider } = useStyles(styles);

  const content = (
    <>
      {leftElement}
      <View style={texts}>
        {typeof title === 'string' ? (
          <ColouredText color={listItem.title} {...titleComponentProps}>
            {highlight(title, highlightedValue, titleComponentProps.type)}
          </ColouredText>
        ) : (
          title
        )}
        {(description || descriptionRightElement) && (
          <View style={descriptionLine}>
            {description ? (
              <View style={descriptionText}>
                <ColouredText color={listItem.description} {...descriptionComponentProps}>
                  {description}
                </ColouredText>
              </View>
            ) : null}
            {descriptionRightElement}
          </View>
        )}
      </View>
      {rightElement}
    </>
  );

  return (
    <>
      {onClick ? (
        <Touchable label={undefined} onPress={() => onClick()} style={[row, style]}>
          {content}
        </Touchable>
      ) : (
        <View style={[row, style]}>{content}</View>
      )}
      {showDivider && <View style={divider} />}
    </>
  );
}

const ColouredText = ({ color, style, ...props }: TextLook) => (
  <TypographyV2 {...props} style={[{ color }, style]} />
);

/** Marks every occurrence of the searched text, in the title's own letter case. */
const highlight = (title: string, searched: string | undefined, type: TypographyTypeV2) =>
  stringHighlight({ sentence: title, highlight: searched }).map((part, position) =>
    part.highlight ? (
      <TypographyV2 key={position} type={type} style={{ color: ColorsV2.orange[500] }}>
        {part.text}
      </TypographyV2>
    ) : (
      part.text
    ),
  );

const Chevron = () => <Image source={IconSetChevronRight} style={useStyles(styles).chevron} />;

const styles = createStyles(({ V2 }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(16),
    width: '100%',
    minHeight: scale(44),
    paddingVertical: scale(16),
    borderRadius: scale(12),
  },
  texts: {
    flex: 1,
    alignItems: 'flex-start',
    // iPhones leave more room above small letters.
    gap: Platform.OS === 'ios' ? 0 : scale(6),
  },
  descriptionLine: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  descriptionText: { flexShrink: 1 },
  chevron: {
    width: scale(24),
    height: scale(24),
    tintColor: V2.text.primary,
    ...mirrored,
  },
  divider: { width: '100%', height: scale(1), backgroundColor: V2.listItem.divider },
}));
