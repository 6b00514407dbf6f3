/*
 * Invites a customer without a loyalty membership to look at the programme, in place of the page
 * that pays with points. It holds no state and pays nothing; both buttons lead away from here, one
 * to the programme's screens and the other to the shop. The programme's stack is nested in the
 * app's, so navigate names the outer screen first and the inner one as its parameter.
 */
import { Image, View } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { MirelClassicIcon } from '../../../assets';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { AppStackScreensEnum, navigate, openShop } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

/** For who has no points because they haven't joined the loyalty programme. */
export function MirelEnrollRedirect() {
  const { t } = useTranslation();
  const { page, invitation, logo, line, buttons } = useStyles(styles);
  return (
    <View style={page}>
      <View style={invitation}>
        <Image source={MirelClassicIcon} resizeMode="contain" style={logo} />
        <TypographyV2 type={TypographyTypeV2.BodyXL} style={line}>
          {t('mirel.redirect.description')}
        </TypographyV2>
      </View>
      <View style={buttons}>
        <ButtonV2
          size={ButtonSize.Large}
          title={t('mirel.redirect.button.discover')}
          onPress={() =>
            navigate(AppStackScreensEnum.APP, { screen: AppStackScreensEnum.MIREL_STACK })
          }
        />
        <ButtonV2
          size={ButtonSize.Large}
          buttonType={ButtonType.Tertiary}
          title={t('mirel.redirect.button.goBack')}
          onPress={openShop}
        />
      </View>
    </View>
  );
}

/**
 * The invitation takes the free height and centres its content there, which keeps the buttons at
 * the bottom. The logo is tinted with the text colour, so it stays readable when the theme
 * changes.
 */
const styles = createStyles(({ V2: { text } }) => ({
  page: { flex: 1, padding: scale(16) },
  invitation: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(24),
    paddingHorizontal: scale(8),
  },
  logo: { width: scale(136), height: scale(26), tintColor: text.primary },
  line: { textAlign: 'center' },
  buttons: { gap: scale(16) },
}));
