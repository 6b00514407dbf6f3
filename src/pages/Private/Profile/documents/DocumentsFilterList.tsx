/*
 * Draws the kinds of document as chips in one of two forms. As a set of radio options, a press
 * reports the kind that was chosen; as a removable chip, a press reports undefined. The choice
 * itself is kept by the caller and comes back as selectedFilter.
 */
import { StyleSheet } from 'react-native';
import { DocumentTypeEnum } from 'tavro_library';
import { BulletsList } from '../../../../components/UI/BulletsList/BulletsList';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Icon } from '../../../../components/UI/Icon/Icon';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { scale, useTheme } from '../../../../theme';

/** The kinds of document that can be looked for. */
const options = [
  {
    id: 'invoice',
    title: 'profile.documents.filters.invoice',
    type: DocumentTypeEnum.INVOICE,
  },
  {
    id: 'contract',
    title: 'profile.documents.filters.contract',
    type: DocumentTypeEnum.CONTRACT,
  },
];

interface DocumentsFilterListProps {
  selectedFilter: DocumentTypeEnum | undefined;
  /**
   * Called without a type when the choice is taken back, so undefined stands for no filter.
   */
  onChangeFilter: (type?: DocumentTypeEnum) => void;
  /** Lists the chosen kind alone. */
  showOnlySelected?: boolean;
  /** A press takes the choice back. */
  canDeleteFilter?: boolean;
}

export function DocumentsFilterList({
  selectedFilter,
  onChangeFilter,
  showOnlySelected = false,
  canDeleteFilter = false,
}: DocumentsFilterListProps) {
  const { t } = useTranslation();
  const { optionList, text } = useTheme().theme;
  // Yields the very object from options, which is why the comparisons below can go by identity.
  // Without a filter nothing matches, and no chip is marked.
  const selected = options.find(({ type }) => type === selectedFilter);
  // With no choice there is no chip to show, so the list is left out altogether instead of being
  // rendered with no data.
  if (showOnlySelected && !selected) return null;
  return (
    <BulletsList
      data={showOnlySelected ? options.filter((option) => option === selected) : options}
      selectedItem={selected}
      renderItem={(option) => {
        const isSelected = option === selected;
        // Used for the cross as well as the label, so both change together.
        const color = isSelected ? optionList.title : text.black;
        // The visible text is the plain name in both forms. A removable chip wraps it in a phrase
        // about removal for screen readers and drops the radio role and its checked state, because
        // it then acts as a button and not as one choice among several.
        const label = t(option.title);
        return (
          <Touchable
            label={canDeleteFilter ? t('accessibility.removeFilter', { label }) : label}
            {...(!canDeleteFilter && { role: 'radio', 'aria-checked': isSelected })}
            drawnSize={{ width: 44, height: HEIGHT }}
            onPress={() => onChangeFilter(canDeleteFilter ? undefined : option.type)}
            style={styles.chip}
          >
            {canDeleteFilter && <Icon name="Cross" size={10} tintColor={color} />}
            <Typography type={TypographyType.L2} bold uppercase color={color}>
              {label}
            </Typography>
          </Touchable>
        );
      }}
    />
  );
}

/**
 * Shared by the style and by drawnSize, so the size reported to Touchable follows the drawn
 * height. It can stand below the component because renderItem runs only after the module has been
 * evaluated.
 */
const HEIGHT = scale(35);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    height: HEIGHT,
    paddingHorizontal: scale(16),
  },
});
