import { type ReactNode } from 'react';
import { View } from 'react-native';
import { type Edge } from 'react-native-safe-area-context';
import { formatPhoneNumber } from 'tavro_library';
import { Overlay } from '../../../components/overlay/Overlay';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { LinePicture } from '../../../components/UI/LinePicture/LinePicture';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';

interface ProfileEditModalProps {
  isVisible?: boolean;
  title: string;
  /** What is edited. */
  subtitle: string;
  /** The arrow in the header was pressed; nothing else closes the page. */
  onClose: () => void;
  /** The page has gone. */
  onModalHide?: () => void;
  /** Fills the room below the header. */
  children: ReactNode;
  /** The edges on which the page keeps clear of the phone's own things; all when not given. */
  insets?: readonly Edge[];
}

/** A page over the profile on which one of its entries is edited. */
export function ProfileEditModal({
  isVisible = true,
  title,
  subtitle,
  onClose,
  onModalHide,
  children,
  insets = ALL_EDGES,
}: ProfileEditModalProps) {
  const { background } = useTheme().theme.myprofile.details.editModal;
  const { header, content } = useStyles(styles);
  return (
    <Overlay isVisible={isVisible} placement="fill" label={title} onHidden={onModalHide}>
      <SafeArea insets={insets} color={background}>
        <View style={header}>
          <BackButton onPress={onClose} />
          <Typography type={TypographyType.H3} align="left" role="heading">
            {title}
          </Typography>
          <Typography type={TypographyType.P1} align="left">
            {subtitle}
          </Typography>
        </View>
        <View style={content}>{children}</View>
      </SafeArea>
    </Overlay>
  );
}

/** The arrow that leaves a page without a header of its own. */
const BackButton = ({ onPress }: { onPress: () => void }) => (
  <HeaderButton type={HeaderButtonEnum.Back} noMargin action={onPress} />
);

interface ProfileEditAccountProps {
  alias?: string | undefined;
  role?: string | undefined;
  msisdn?: string | undefined;
}

/** Whose profile is edited. */
export function ProfileEditAccount({ alias, role, msisdn }: ProfileEditAccountProps) {
  const { account, names, roleLabel, number } = useStyles(styles);
  return (
    <View style={account}>
      <LinePicture msisdn={msisdn} size={73} />
      <View style={names}>
        <Typography type={TypographyType.P1} bold>
          {alias}
        </Typography>
        <Typography type={TypographyType.P3} style={roleLabel}>
          {role}
        </Typography>
      </View>
      <Typography type={TypographyType.H5} style={number}>
        {msisdn && formatPhoneNumber(msisdn, false)}
      </Typography>
    </View>
  );
}

const styles = createStyles(({ myprofile: { details } }) => ({
  header: { gap: scale(10), margin: scale(20) },
  content: { flex: 1 },
  account: { alignItems: 'center', marginTop: scale(35) },
  names: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  roleLabel: { color: details.editModal.role },
  number: { color: details.editModal.number },
}));
