import { formatPhoneNumber, type SharedSubscriptionUsage } from 'tavro_library';
import { getStepperContentByIndex } from '../../../../components/UI/Stepper/Stepper';
import { useTheme } from '../../../../theme';

/** A line's own colour, by its place among all lines of the account. */
export function useLineColors() {
  const { userColorPalette } = useTheme().theme.reVidad.shared;
  return (index: number) =>
    getStepperContentByIndex(Math.max(index, 0), userColorPalette) ?? userColorPalette[0];
}

/** What people call a line. */
export const getLineName = ({ alias, msisdn }: SharedSubscriptionUsage['data']) =>
  alias || formatPhoneNumber(msisdn, false);
