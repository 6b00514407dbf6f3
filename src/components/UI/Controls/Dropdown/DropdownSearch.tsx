/*
 * Puts the shared text field, in its small search form, into a centred box. The text lives with
 * the owner: it comes down as a value and goes back up on a change, and whoever holds the list
 * does the filtering.
 */
import { View } from 'react-native';
import { useTranslation } from '../../../../texts';
import { createStyles, Metrics, scale, useStyles } from '../../../../theme';
import {
  TextField,
  TextFieldSizeEnum,
  TextFieldVariantsEnum,
} from '../../../UI-V2/TextField/TextField';

interface DropdownSearchProps {
  searchValue: string;
  /**
   * Passed to the field untouched; trimming or ignoring case is up to the owner.
   */
  onChangeValue: (text: string) => void;
}

/** The search field above a list of options. */
export function DropdownSearch({ searchValue, onChangeValue }: DropdownSearchProps) {
  const { t } = useTranslation();
  return (
    <View style={useStyles(styles).box}>
      <TextField
        variant={TextFieldVariantsEnum.Search}
        size={TextFieldSizeEnum.Small}
        value={searchValue}
        onChangeText={onChangeValue}
        placeholder={t('checkout.delivery.subSteps.selectCity.input.placeholder')}
      />
    </View>
  );
}

/**
 * The width follows the screen and not the parent: a screen 400 wide gives 360.
 */
const styles = createStyles((theme) => ({
  box: {
    alignSelf: 'center',
    width: Metrics.screen.width * 0.9,
    borderRadius: scale(10),
    backgroundColor: theme.V2.textField.search.backgroundColor.default,
  },
}));
