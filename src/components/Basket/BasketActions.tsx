/*
 * Stacks the button that leads on above the one that leads back; isInvalid disables the first
 * alone, so the user can still get out, and without handleProceed only the second is drawn.
 */
import { View } from 'react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { Button } from '../UI/Controls/Buttons/Button/Button';

export interface BasketAction {
  title: string;
  action: () => void;
  /**
   * Used for the cancel button, which is a Link without it.
   */
  variant?: ButtonStyleEnum;
}

interface BasketActionsProps {
  handleProceed?: BasketAction | undefined;
  handleCancel: BasketAction;
  /** The basket can't be bought as it is. */
  isInvalid?: boolean;
}

/** The ways out of the basket. */
export const BasketActions = ({
  handleProceed,
  handleCancel,
  isInvalid = false,
}: BasketActionsProps) => (
  <View>
    {handleProceed && (
      <Button title={handleProceed.title} disabled={isInvalid} onPress={handleProceed.action} />
    )}
    <Button
      title={handleCancel.title}
      variant={handleCancel.variant ?? ButtonStyleEnum.Link}
      onPress={handleCancel.action}
    />
  </View>
);
