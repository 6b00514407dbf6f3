/*
 * Draws a place search by filling the parts of a Select: a field with a cancel button, a notice
 * and a row for each suggestion. It holds no state, so typing, clearing and choosing go out
 * through callbacks, and the parent answers with new props. A press on a row only reports the
 * place; closing the search afterwards is up to the parent.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { ButtonSize, ButtonType, type PlaceSuggestion } from 'tavro_library';
import { ButtonV2 } from '../../../../components/UI-V2/Button/Button';
import { ClearButton } from '../../../../components/UI-V2/TextField/ClearButton';
import {
  TextField,
  TextFieldSizeEnum,
  TextFieldVariantsEnum,
} from '../../../../components/UI-V2/TextField/TextField';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../../components/UI-V2/Typography/Typography';
import { Select } from '../../../../components/UI/Controls/Select/Select';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';

interface GoogleSearchModalProps {
  isOpen: boolean;
  inputValue: string;
  /**
   * Gets the whole text at each change without a delay, so a pause before a request has to be made
   * by the caller.
   */
  onChangeInput: (text: string) => void;
  onClearInput: () => void;
  /**
   * The placeId of each becomes the option's id and its description the name, which is all that a
   * row shows.
   */
  googleSuggestions: readonly PlaceSuggestion[];
  /** Says how many suggestions there are, or why there are none. */
  notice?: string | undefined;
  /**
   * Gets the placeId and not a position in the list, so the choice does not depend on the order of
   * the suggestions.
   */
  handleSelectGoogleSuggestion: (placeId: string) => void;
  /**
   * The cancel button calls this and leaves the text alone, so whether it is still there at the
   * next opening is the parent's decision.
   */
  handleClose: () => void;
  /** What opens the search, drawn in place. */
  children: ReactNode;
}

/** The search for a place, over the whole screen. */
export function GoogleSearchModal({
  isOpen,
  inputValue,
  onChangeInput,
  onClearInput,
  googleSuggestions,
  notice,
  handleSelectGoogleSuggestion,
  handleClose,
  children,
}: GoogleSearchModalProps) {
  const { t } = useTranslation();
  const { search, field, row } = useStyles(styles);
  // Goes to the Select as its label, though its header is hidden, and to the field as its
  // placeholder.
  const prompt = t('checkout.delivery.subSteps.selectLocation.input.placeholder');

  return (
    <Select
      isOpen={isOpen}
      headerLabel={prompt}
      hideHeader
      shouldRenderDivider
      dropdownOptions={googleSuggestions.map(({ placeId: id, description: name }) => ({
        id,
        name,
      }))}
      renderSearch={() => (
        <View style={search}>
          <View style={field}>
            <TextField
              variant={TextFieldVariantsEnum.Search}
              size={TextFieldSizeEnum.Small}
              placeholder={prompt}
              autoFocus
              value={inputValue}
              onChangeText={onChangeInput}
              renderRightIcon={inputValue ? <ClearButton onPress={onClearInput} /> : null}
            />
          </View>
          <ButtonV2
            title={t('profile.delivery.delete.cancel')}
            buttonType={ButtonType.Ghost}
            size={ButtonSize.Small}
            onPress={handleClose}
          />
        </View>
      )}
      headerComponent={
        notice ? (
          <View style={row}>
            <TypographyV2 type={TypographyTypeV2.BodyM} role="status">
              {notice}
            </TypographyV2>
          </View>
        ) : undefined
      }
      renderItem={({ id, name }) => (
        <Touchable label={name} onPress={() => handleSelectGoogleSuggestion(id)} style={row}>
          <TypographyV2
            type={TypographyTypeV2.BodyM}
            weight={TypographyWeight.Bold}
            numberOfLines={1}
          >
            {name}
          </TypographyV2>
        </Touchable>
      )}
    >
      {children}
    </Select>
  );
}

/**
 * The notice and the suggestions share one row style, so their texts start at the same edge. A
 * minimum height in place of a fixed one lets a row grow with larger text, and the field takes the
 * width that the cancel button leaves.
 */
const styles = createStyles(() => ({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    paddingTop: scale(8),
    paddingHorizontal: scale(16),
  },
  field: { flex: 1 },
  row: { justifyContent: 'center', minHeight: scale(48), paddingHorizontal: scale(20) },
}));
