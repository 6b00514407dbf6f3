/*
 * Draws one choosable option as a framed square picture with its title and, where there is one, a
 * subtitle below. It keeps no state: whether it is selected or disabled comes in through the
 * props, and a press goes straight out through onPress. Any subtitle also fades the picture,
 * whatever it says, so passing one does more than add a line.
 */
import { View } from 'react-native';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles } from '../../../../theme';
import type { VariantOptionProps } from './TabItemFlex';

/** An option that is chosen by what it looks like, such as a colour. */
export function PicturedOption({
  title,
  subtitle,
  picture,
  selected,
  disabled,
  onPress,
}: VariantOptionProps) {
  const drawn = useStyles(styles);
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      label={[title, subtitle].filter(Boolean).join(', ')}
      disabled={disabled}
      onPress={onPress}
      style={drawn.option}
    >
      <View style={[drawn.frame, selected && drawn.selectedFrame]}>
        <View style={[drawn.picture, subtitle ? drawn.faded : undefined]}>
          <ImageParser renditions={picture?.renditions} aspectRatio={1} />
        </View>
      </View>
      <Typography type={TypographyType.P3} bold={selected} numberOfLines={1}>
        {title}
      </Typography>
      {subtitle ? (
        <Typography type={TypographyType.L2} numberOfLines={1}>
          {subtitle}
        </Typography>
      ) : null}
    </Touchable>
  );
}

/**
 * The frame has its border in both states, transparent until selected, so that choosing an option
 * recolours it without moving the picture by the border's width.
 */
const styles = createStyles(({ card, tab }) => ({
  option: { alignItems: 'center', gap: scale(4), width: scale(70) },
  frame: {
    padding: scale(5),
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: scale(14),
    backgroundColor: card.background,
  },
  selectedFrame: { borderColor: tab.borderColorSelected },
  picture: { width: scale(48), height: scale(48) },
  faded: { opacity: 0.4 },
}));
