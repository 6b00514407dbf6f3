/*
 * Draws an entry as a title and a description, with a single button whose meaning depends on the
 * entry. A document hands its data to onFilePress, an activation code hands it to
 * onActivationCodePress, and other entries ask to be edited by id and type. The button appears
 * only for editable entries, and not for a session whose role is INITIAL.
 */
import { View } from 'react-native';
import {
  groupPhoneNumber,
  SessionProviderRoleEnum,
  useSession,
  type ProfileCategoryContent,
} from 'tavro_library';
import { IconButton } from '../../../../components/UI/Controls/Buttons/IconButton/IconButton';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';

interface ProfileCardProps extends ProfileCategoryContent {
  onPressEdit?: (id: string, type: ProfileCategoryContent['type']) => void;
  /** Gets the document, or its id. */
  onFilePress?: ((data: string) => void) | undefined;
  /**
   * Like onFilePress, it is called only if the entry has data; an empty string counts as none.
   */
  onActivationCodePress?: (data: string) => void;
}

/** An entry of the profile, with what can be done about it. */
export function ProfileCard({
  id,
  title = '',
  text,
  type,
  isEditable,
  data,
  date,
  isDocument = false,
  isActivationCode = false,
  isInvoice = false,
  onPressEdit,
  onFilePress,
  onActivationCodePress,
}: ProfileCardProps) {
  const { t } = useTranslation();
  // The theme's text colours are renamed because text is already the entry's own text.
  const { myprofile, text: colors } = useTheme().theme;
  const { card, texts } = useStyles(styles);
  const { role } = useSession().session;
  // Settles icon, spoken label and action together, so they cannot disagree: true gives the
  // MoreVertical icon labelled with the description, false the Edit icon labelled with the edit
  // text and the title.
  const opensSomething = isDocument || isActivationCode;
  // The text of a document is a translation key, into which an invoice puts its date. Other text
  // is shown as it is apart from the grouping of phone numbers, and is not translated.
  const description = isDocument
    ? t(text, isInvoice ? { invoiceDate: date } : {})
    : groupPhoneNumber(text);

  // An entry marked both as a document and as an activation code is treated as a document. A
  // handler that was not given is skipped, so a press then does nothing.
  const act = () => {
    if (!opensSomething) onPressEdit?.(id, type);
    else if (data) (isDocument ? onFilePress : onActivationCodePress)?.(data);
  };
  return (
    <View style={card}>
      <View accessible style={texts}>
        <Typography type={TypographyType.L2} uppercase align="left" color={colors.label}>
          {t(title)}
        </Typography>
        <Typography
          type={TypographyType.P2}
          weight="Regular"
          align="left"
          color={myprofile.details.description}
        >
          {description}
        </Typography>
      </View>
      {isEditable && role !== SessionProviderRoleEnum.INITIAL && (
        <IconButton
          name={opensSomething ? 'MoreVertical' : 'Edit'}
          size={25}
          tintColor={myprofile.details.edit}
          accessibilityLabel={opensSomething ? description : t('profile.editLabel') + t(title)}
          onPress={act}
        />
      )}
    </View>
  );
}

/**
 * The height is a minimum so that long text can stretch the card, and the texts take the free
 * width, which pushes the button to the edge.
 */
const styles = createStyles(({ myprofile: { details } }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: scale(70),
    marginTop: scale(5),
    marginBottom: scale(10),
    paddingVertical: scale(12),
    paddingHorizontal: scale(20),
    borderRadius: scale(12),
    backgroundColor: details.background,
  },
  texts: { flex: 1, gap: scale(4) },
}));
