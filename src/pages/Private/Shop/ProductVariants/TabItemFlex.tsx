/*
 * Draws one choosable option as a card of text, and declares the props that it shares with
 * PicturedOption so that a group can use either. A subtitle dims the title of an unselected card.
 */
import { StyleSheet } from 'react-native';
import type { ContentPicture } from 'tavro_library';
import { TabCard, TitlePrimary } from '../../../../components/UI/TabItem/TabCard';
import { scale } from '../../../../theme';

export interface VariantOptionProps {
  title: string;
  /** Such as that it is sold out. */
  subtitle?: string | undefined;
  /**
   * TabItemFlex accepts this but does not draw it.
   */
  picture?: ContentPicture | undefined;
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** An option that goes by its name, such as a size. */
export const TabItemFlex = ({
  title,
  subtitle,
  selected,
  disabled,
  onPress,
}: VariantOptionProps) => (
  <TabCard selected={selected} disabled={disabled} onPress={onPress} style={styles.card}>
    <TitlePrimary selected={selected} opacity={subtitle && !selected ? 0.6 : 1} style={styles.text}>
      {title}
    </TitlePrimary>
    {subtitle ? (
      <TitlePrimary selected={selected} size={scale(10)} style={styles.text}>
        {subtitle}
      </TitlePrimary>
    ) : null}
  </TabCard>
);

/**
 * The cards of a row share the space that is left over.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, minWidth: scale(96), minHeight: 44, paddingVertical: scale(4) },
  text: { marginHorizontal: scale(8) },
});
