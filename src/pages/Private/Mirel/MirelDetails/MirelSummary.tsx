/*
 * Draws the card with a member's balance: a logo, the points with a note on their validity, and a
 * button to the history. It holds no state and does no arithmetic. The balance arrives as text,
 * and a press on the button is handed to the caller, who decides whether it leads anywhere.
 */
import { Image, View } from 'react-native';
import { ButtonType } from 'tavro_library';
import { HistoryIcon, IconSetArrowRight, MirelClassicIcon } from '../../../../assets';
import { ButtonV2 } from '../../../../components/UI-V2/Button/Button';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { ColorsV2, createStyles, mirrored, scale, useStyles } from '../../../../theme';

interface MirelSummaryProps {
  /** As the back end writes them. */
  totalPoints: string;
  /**
   * Called on each press; the button is never disabled here.
   */
  onViewHistory: () => void;
}

/** How many points a member has. */
export function MirelSummary({ totalPoints, onViewHistory }: MirelSummaryProps) {
  // The balance is passed to the text twice: `value` is shown exactly as it came, and `count` is
  // the number that a plural form needs. '1' gives a count of 1 and '1000' a count of 1000. The
  // string has to be a plain number, since `Number('1,000')` is `NaN`.
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // Used for both the visible text and the accessible name, so the two can't drift apart. The test
  // of the details page finds the button by this name.
  const viewHistory = t('mirel.page.details.summary.viewHistory');
  return (
    <View style={drawn.card}>
      <Image source={MirelClassicIcon} resizeMode="contain" style={drawn.logo} />
      <View style={drawn.divider} />
      <TypographyV2
        type={TypographyTypeV2.CaptionL}
        weight={TypographyWeight.Medium}
        style={drawn.label}
      >
        {t('mirel.page.details.summary.points.title')}
      </TypographyV2>
      <TypographyV2
        type={TypographyTypeV2.H3}
        weight={TypographyWeight.Bold}
        style={drawn.highlight}
      >
        {t('mirel.page.details.summary.points.value', {
          value: totalPoints,
          count: Number(totalPoints),
        })}
      </TypographyV2>
      <TypographyV2 type={TypographyTypeV2.BodyS} style={drawn.faint}>
        {t('mirel.page.details.summary.points.validity')}
      </TypographyV2>
      <View style={drawn.divider} />
      <ButtonV2
        buttonType={ButtonType.Ghost}
        accessibilityLabel={viewHistory}
        onPress={onViewHistory}
      >
        <View style={drawn.history}>
          <Image source={HistoryIcon} resizeMode="contain" style={drawn.icon} />
          <TypographyV2
            type={TypographyTypeV2.LinkM}
            weight={TypographyWeight.Bold}
            style={drawn.highlight}
          >
            {viewHistory}
          </TypographyV2>
          <Image
            source={IconSetArrowRight}
            resizeMode="contain"
            style={[drawn.icon, drawn.arrow]}
          />
        </View>
      </ButtonV2>
    </View>
  );
}

/**
 * The card centres its children, so the dividers need `width: '100%'`; with no content of their
 * own they would otherwise have no width. Their margin adds to the card's gap: at a scale of 1, 8
 * + 4 = 12 on either side. `paddingBottom` overrides `padding` for that one edge. Only the arrow
 * takes the `mirrored` style, as it alone depends on the reading direction.
 */
const styles = createStyles(({ V2, text }) => ({
  card: {
    alignItems: 'center',
    gap: scale(8),
    padding: scale(16),
    paddingBottom: scale(8),
    borderRadius: scale(12),
    backgroundColor: V2.background.container.primary,
  },
  logo: { width: scale(136), height: scale(26), tintColor: V2.text.primary },
  divider: {
    width: '100%',
    height: 1,
    marginVertical: scale(4),
    backgroundColor: V2.border.secondary,
  },
  label: { color: text.label, textTransform: 'uppercase' },
  highlight: { color: ColorsV2.orange[500] },
  faint: { color: V2.text.secondary },
  history: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  icon: { width: scale(18), height: scale(18), tintColor: ColorsV2.orange[500] },
  arrow: { ...mirrored },
}));
