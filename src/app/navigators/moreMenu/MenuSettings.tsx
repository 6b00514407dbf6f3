/*
 * Draws two rows of radio buttons, one for the language and one for the colour mode, with the
 * app's version beneath them. It keeps no state of its own: the current language comes from the
 * translation hook and the current mode from the theme hook. A press only hands the chosen value
 * to changeLanguage or setMode, and the marks move once the hooks report the new value. The
 * choices stand in two tables outside the component, and their order is the order on the screen.
 */
import { View } from 'react-native';
import { LanguageEnum } from 'tavro_library';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useLanguageChange } from '../../../components/useLanguageChange';
import { app } from '../../../platform/device';
import { inLanguage, useTranslation } from '../../../texts';
import { createStyles, scale, ThemeMode, useStyles, useTheme } from '../../../theme';

/**
 * The labels are translation keys, looked up at each render. The language itself serves as the
 * React key, as the value handed to changeLanguage and as what i18n.language is compared with.
 */
const languages = [
  { language: LanguageEnum.AR, label: 'modals.tabmenu.more.options.language.ar' },
  { language: LanguageEnum.EN, label: 'modals.tabmenu.more.options.language.en' },
];

/**
 * These colours are fixed instead of coming from the theme, so both swatches look the same
 * whichever mode is on. A swatch shows no text, so its label goes to the Touchable instead.
 */
const modes = [
  { swatch: ThemeMode.LIGHT, color: '#FFFFFF', label: 'modals.tabmenu.more.options.theme.light' },
  { swatch: ThemeMode.DARK, color: '#0B1818', label: 'modals.tabmenu.more.options.theme.dark' },
];

/** The language and the colours of the app, and its version. */
export function MenuSettings() {
  const { t, i18n } = useTranslation();
  const { mode, setMode } = useTheme();
  const drawn = useStyles(styles);
  const changeLanguage = useLanguageChange();

  // Both titles are used twice, as the visible text of the row and as the name of its radio group,
  // so the two can't drift apart.
  const languageTitle = t('modals.tabmenu.more.options.language');
  const modeTitle = t('modals.tabmenu.more.options.theme');
  return (
    <View style={drawn.settings}>
      <View style={drawn.row}>
        <TypographyV2 type={TypographyTypeV2.BodyM}>{languageTitle}</TypographyV2>
        <View role="radiogroup" aria-label={languageTitle} style={drawn.segments}>
          {languages.map(({ language, label }) => {
            // Strict equality: a value of i18n.language that isn't exactly one in the table leaves
            // both segments unmarked. The result sets the checked state, the background and the
            // weight of the text together.
            const isCurrent = i18n.language === language;
            return (
              <Touchable
                key={language}
                label={undefined}
                role="radio"
                aria-checked={isCurrent}
                onPress={() => void changeLanguage(language)}
                {...inLanguage(language)}
                drawnSize={{ width: scale(80), height: scale(32) }}
                style={[drawn.segment, isCurrent && drawn.currentSegment]}
              >
                <TypographyV2
                  type={TypographyTypeV2.BodyM}
                  weight={isCurrent ? TypographyWeight.Bold : TypographyWeight.Regular}
                  style={drawn.segmentText}
                >
                  {t(label)}
                </TypographyV2>
              </Touchable>
            );
          })}
        </View>
      </View>
      <View style={drawn.row}>
        <TypographyV2 type={TypographyTypeV2.BodyM}>{modeTitle}</TypographyV2>
        <View role="radiogroup" aria-label={modeTitle} style={drawn.swatches}>
          {modes.map(({ swatch, color, label }) => (
            <Touchable
              key={swatch}
              label={t(label)}
              role="radio"
              aria-checked={mode === swatch}
              onPress={() => setMode(swatch)}
              style={[drawn.swatchArea, mode === swatch && drawn.currentSwatch]}
            >
              <View style={[drawn.swatch, { backgroundColor: color }]} />
            </Touchable>
          ))}
        </View>
      </View>
      <TypographyV2 type={TypographyTypeV2.BodyS} style={drawn.version}>
        {`${t('app.version')} ${app.version}`}
      </TypographyV2>
    </View>
  );
}

/**
 * Unscaled, so each use has to pass it through scale. As a corner radius it makes circles: at a
 * scale of 1 the area around a swatch is 28 + 2 × 3 + 2 × 2 = 38 wide, and 28 is more than half of
 * that.
 */
const SWATCH = 28;

/**
 * The border of swatchArea is transparent instead of absent, so that nothing moves when
 * currentSwatch colours it. The width of 80 and height of 32 in segment are repeated as drawnSize
 * in the component, and the two have to change together.
 */
const styles = createStyles(({ V2, alerts }) => ({
  settings: {
    gap: scale(8),
    marginTop: scale(16),
    paddingHorizontal: scale(16),
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scale(44),
  },
  segments: {
    flexDirection: 'row',
    padding: scale(3),
    borderRadius: scale(10),
    backgroundColor: V2.segmentedControl.backgroundColor,
  },
  segment: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: scale(80),
    height: scale(32),
    paddingHorizontal: scale(8),
    borderRadius: scale(8),
  },
  currentSegment: { backgroundColor: V2.segmentedControl.activeColor },
  segmentText: { color: V2.segmentedControl.textColor },
  swatches: { flexDirection: 'row', gap: scale(12) },
  swatchArea: {
    padding: scale(3),
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: scale(SWATCH),
  },
  currentSwatch: { borderColor: alerts.darkGreen },
  swatch: {
    width: scale(SWATCH),
    height: scale(SWATCH),
    borderWidth: 1,
    borderColor: V2.border.secondary,
    borderRadius: scale(SWATCH),
  },
  version: { marginTop: scale(8), textAlign: 'center', color: V2.text.secondary },
}));
