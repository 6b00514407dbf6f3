import { View } from 'react-native';
import { PackageOptionEnum } from 'tavro_library';
import { GradientContainer } from '../../../components/UI/GradientContainer/GradientContainer';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { useTranslation } from '../../../texts';
import { circle, createStyles, scale, useStyles } from '../../../theme';
import type { GiftLogic } from './GiftJourney';
import { GiftSectionTitle } from './GiftSectionTitle';

interface PackageColorSelectorProps extends Pick<GiftLogic, 'selectedPackageOptions'> {
  packageOptions: GiftLogic['packageOptionsList'];
  ribbonOptions: GiftLogic['ribbonOptionsList'];
  handleUpdatePackageOptions: GiftLogic['updatePackageOptions'];
  /** Another colour was chosen, so the package is no longer the usual one. */
  handleUpdateToggler: (isOn: false) => void;
}

/** The colours of the package and of its ribbon. */
export function PackageColorSelector({
  packageOptions,
  ribbonOptions,
  selectedPackageOptions: { packageId, ribbonId },
  handleUpdatePackageOptions,
  handleUpdateToggler,
}: PackageColorSelectorProps) {
  const { t } = useTranslation();
  const { section, row } = useStyles(styles);
  const sections = [
    {
      kind: PackageOptionEnum.PACKAGE,
      title: t('gift.product.packageColorSelector.chooseColor'),
      selectedId: packageId,
      swatches: packageOptions.map(({ id, color }) => ({
        id,
        colors: [color],
        label: t(`accessibility.giftPackage.${id}`),
      })),
    },
    {
      kind: PackageOptionEnum.RIBBON,
      title: t('gift.product.ribonColorSelector.chooseColor'),
      selectedId: ribbonId,
      swatches: ribbonOptions.map(({ id, colors: { primary, secondary } }) => ({
        id,
        colors: [primary, secondary],
        label: t(`accessibility.giftRibbon.${id}`),
      })),
    },
  ];
  return sections.map(({ kind, title, selectedId, swatches }) => (
    <View key={kind} style={section}>
      <GiftSectionTitle>{title}</GiftSectionTitle>
      <View role="radiogroup" aria-label={title} style={row}>
        {swatches.map((swatch) => (
          <ColorSelectorButton
            key={swatch.id}
            {...swatch}
            selected={swatch.id === selectedId}
            onPress={(id) => {
              handleUpdatePackageOptions(kind, id);
              if (id !== selectedId) handleUpdateToggler(false);
            }}
          />
        ))}
      </View>
    </View>
  ));
}

interface ColorSelectorButtonProps {
  id: string;
  /** One, or two that share the circle. */
  colors: string[];
  label: string;
  selected: boolean;
  onPress: (id: string) => void;
}

function ColorSelectorButton({ id, colors, label, selected, onPress }: ColorSelectorButtonProps) {
  const { swatch, chosen } = useStyles(styles);
  const [first = 'transparent', second = first] = colors;
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      label={label}
      drawnSize={swatch}
      onPress={() => onPress(id)}
      style={[swatch, selected && chosen]}
    >
      <GradientContainer
        colors={[first, first, second, second]}
        locations={[0, 0.5, 0.5, 1]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
      />
    </Touchable>
  );
}

const styles = createStyles(({ text }) => ({
  section: { gap: scale(12) },
  row: { flexDirection: 'row', gap: scale(20) },
  swatch: { ...circle(34), overflow: 'hidden' },
  chosen: { borderWidth: 3, borderColor: text.secure },
}));
