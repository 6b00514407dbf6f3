/*
 * Turns operators into rows for a list, each with its logo in one shared tint, and keeps the one
 * marked isVEK apart from the others. A row carries its operator along in its press handler, so
 * the caller gets the whole operator back and needn't look it up by id.
 */
import type { ImageSourcePropType } from 'react-native';
import type { DonorOperator } from 'tavro_library';
import { Logo } from '../../assets';
import {
  DuneIcon,
  OasisIcon,
  PalmIcon,
  PearlIcon,
  ReefIcon,
  SailIcon,
  VekIcon,
} from '../../assets/Operators';
import { scale, useTheme } from '../../theme';
import type { ListItemData } from '../UI-V2/List/ListItem/ListItem';
import { TintedPicture } from '../UI/TintedPicture/TintedPicture';

/** By the operators' keys in lower case. */
const resolveOperatorIcon: Readonly<Partial<Record<string, ImageSourcePropType>>> = {
  'vek number': VekIcon,
  alcorvel: VekIcon,
  rabt: DuneIcon,
  najd: PalmIcon,
  sahil: SailIcon,
  waha: OasisIcon,
  durra: PearlIcon,
  marjan: ReefIcon,
};

/** All logos in one colour, so that none stands out. */
export function OperatorLogo({ operator }: Pick<DonorOperator, 'operator'>) {
  // The name is put in lower case before the lookup, so Rabt and RABT both find DuneIcon; a name
  // that isn't in the table gets Logo. A new key in the table must therefore be in lower case, or
  // it is never found.
  const { theme } = useTheme();
  return (
    <TintedPicture
      source={resolveOperatorIcon[operator.toLowerCase()] ?? Logo}
      tintColor={theme.checkout.existingNumber.selectOperatorCard.label}
      style={{ width: scale(32), height: scale(32) }}
    />
  );
}

export const getVekOperator = (operators: readonly DonorOperator[]) =>
  operators.find(({ isVEK }) => isVEK);

/** Rows to choose from, with our other brand apart from the rest. */
export function mapNumberOperatorsToListItems({
  operatorsList,
  onClick,
}: {
  operatorsList: readonly DonorOperator[];
  onClick: (operator: DonorOperator) => void;
}) {
  const toListItem = (operator: DonorOperator): ListItemData => ({
    id: operator.id,
    title: operator.name,
    leftElement: <OperatorLogo operator={operator.operator} />,
    onClick: () => onClick(operator),
  });
  // With no operator marked isVEK, vekOperator is undefined and otherOperators holds them all, in
  // the order given.
  const vek = getVekOperator(operatorsList);
  return {
    vekOperator: vek && toListItem(vek),
    otherOperators: operatorsList.filter(({ isVEK }) => !isVEK).map(toListItem),
  };
}
