import { type ComponentProps } from 'react';
import { createStyles, Metrics, scale, useStyles } from '../../../../theme';
import { TypographyV2 } from '../../../UI-V2/Typography/Typography';
import { Touchable, type TouchableProps } from '../Touchable/Touchable';

/** An option of a list that covers the screen, to be pressed. */
export const SelectInputOption = ({ style, ...props }: TouchableProps) => (
  <Touchable {...props} style={[useStyles(styles).option, style]} />
);

/** The text of such an option, and of the field that shows the chosen one. */
export const SelectInputText = ({ style, ...props }: ComponentProps<typeof TypographyV2>) => (
  <TypographyV2 {...props} style={[useStyles(styles).text, style]} />
);

const styles = createStyles((theme) => ({
  option: {
    alignSelf: 'center',
    justifyContent: 'center',
    width: Metrics.screen.width * 0.9,
    minHeight: scale(45),
  },
  text: { color: theme.V2.textField.text.textColor },
}));
