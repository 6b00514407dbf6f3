import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';
import { NumberList, type NumberListEntry } from './NumberList';
import { NumberTypeItem } from './NumberTypeItem';

/** A class of numbers. */
export interface NumberTypeTab {
  id: string;
  title: string;
  /** As it is shown. */
  price: string;
  color?: string | undefined;
  /** On the content server. */
  icon?: string | undefined;
}

interface NumberTypeSelectProps {
  tabData: readonly NumberTypeTab[];
  /** Those of the active class. */
  numberData: readonly NumberListEntry[];
  activeCategoryId: string;
  onSelect: (entry: NumberListEntry) => void;
  onCategorySelection: (id: string) => void;
  searchValue: string;
  /** Shorter searches don't stand out. */
  minSearchLength: number;
}

/** Free numbers by their class, in the first checkout. */
export function NumberTypeSelect({
  tabData,
  numberData,
  activeCategoryId,
  onSelect,
  onCategorySelection,
  searchValue,
  minSearchLength,
}: NumberTypeSelectProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  return (
    <View style={numberTypeStyles.container}>
      <ScrollView
        horizontal
        role="radiogroup"
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={numberTypeStyles.strip}
        contentContainerStyle={numberTypeStyles.row}
      >
        {tabData.map(({ id, title, price, color, icon }) => (
          <NumberTypeItem
            key={id}
            title={title}
            price={price}
            icon={icon}
            titleColor={color || theme.checkout.phoneNumber}
            isActive={id === activeCategoryId}
            onPress={() => {
              if (id !== activeCategoryId) onCategorySelection(id);
            }}
          />
        ))}
      </ScrollView>
      {numberData.length === 0 ? (
        <Typography type={TypographyType.P1} align="left" style={styles.noResults}>
          {t('checkout.steps.newNumber.noResult')}
        </Typography>
      ) : (
        <NumberList
          data={numberData}
          icon={tabData.find(({ id }) => id === activeCategoryId)?.icon}
          onSelect={onSelect}
          searchValue={searchValue}
          minSearchLength={minSearchLength}
        />
      )}
    </View>
  );
}

/** Also for what stands there while the numbers are on their way. */
export const numberTypeStyles = StyleSheet.create({
  container: { paddingHorizontal: scale(20) },
  // Runs past the margins to the edges of the screen.
  strip: { marginHorizontal: scale(-20) },
  row: { gap: scale(8), paddingHorizontal: scale(20) },
});

const styles = StyleSheet.create({ noResults: { marginTop: scale(24) } });
