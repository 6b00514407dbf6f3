/*
 * Maps the props of one menu row onto a ListItem: the icon with its count on the left, the text as
 * title, and an arrow on the right if the row leaves the app. It holds no state and decides
 * nothing about where a press leads.
 */
import { Image, View } from 'react-native';
import { OutlineArrowUpRight } from '../../../assets';
import { Icon } from '../../../components/UI/Icon/Icon';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import {
  TypographyTypeV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, mirrored, scale, useStyles, useTheme } from '../../../theme';
import { CountMark } from '../tabBar/CountMark';

interface ModalOptionItemProps {
  /** A key of the icon table. */
  icon: string;
  /**
   * Already translated by the caller. It becomes both the title and the id of the list item.
   */
  label: string;
  onPress: () => void;
  /** Draws a line under the row. */
  divider?: boolean;
  /** What waits behind the row. */
  notificationNumber?: number;
  /** The row opens something outside the app. */
  leavesApp?: boolean;
}

/** A row of the More menu. */
export function ModalOptionItem({
  icon,
  label,
  onPress,
  divider = true,
  notificationNumber = 0,
  leavesApp = false,
}: ModalOptionItemProps) {
  // Needed only for the spoken text of the count, which is drawn for numbers above 0; with the
  // default of 0 there is no mark at all.
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { outward } = useStyles(styles);
  return (
    <ListItem
      titleComponentProps={{ type: TypographyTypeV2.BodyL, weight: TypographyWeight.Medium }}
      showDivider={divider}
      item={{
        id: label,
        title: label,
        leftElement: (
          <View>
            <Icon name={icon} size={24} tintColor={theme.V2.text.primary} />
            {notificationNumber > 0 && (
              <CountMark
                count={notificationNumber}
                label={t('tabBar.unread', { number: notificationNumber })}
              />
            )}
          </View>
        ),
        rightElement: leavesApp ? (
          <Image source={OutlineArrowUpRight} style={outward} />
        ) : undefined,
        onClick: onPress,
      }}
    />
  );
}

/**
 * The spread comes last, so whatever mirrored sets wins over the values before it.
 */
const styles = createStyles(({ V2 }) => ({
  outward: {
    width: scale(20),
    height: scale(20),
    tintColor: V2.text.secondary,
    ...mirrored,
  },
}));
