/*
 * Draws a column of pressable options and hands the id of the pressed one to the caller. For each
 * option a look is found in a table by its icon, or by its id where it has no icon, and gives the
 * picture and a colour from the current theme. A focused option takes the green alert colour and
 * can't be pressed. Nothing is kept between renders: which option is focused, and whether
 * something failed to load, comes in with the props.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import { WalletActionEnum } from 'tavro_library';
import { createStyles, scale, useStyles, useTheme, type Theme } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { ErrorSection } from '../UI/ErrorSection/ErrorSection';
import { Icon } from '../UI/Icon/Icon';
import { Typography } from '../UI/Typography/Typography';

export interface ListedAction<Id extends string = string> {
  /**
   * Serves three ends: the React key of the row, so no two options may share one; what
   * onPressOption gets; and the name the look is found by when icon is left out.
   */
  id: Id;
  label: string;
  /** Stands for what is shown already, so it can't be pressed. */
  isFocused?: boolean | undefined;
  /** Takes the icon of another option's id. */
  icon?: string | undefined;
}

interface ActionsListProps<Id extends string> {
  options: readonly ListedAction<Id>[];
  onPressOption: (id: Id) => void;
  noIcon?: boolean;
  /** Leaves out the line that sets the last option apart. */
  noDivider?: boolean;
  /** Tells below the options that something failed to load. */
  error?: { hasError: boolean; onReload?: (() => void) | undefined } | undefined;
}

/** Options to choose from, one below the other. */
export function ActionsList<Id extends string>({
  options,
  onPressOption,
  noIcon = false,
  noDivider = false,
  error,
}: ActionsListProps<Id>) {
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  return (
    <View>
      {options.map(({ id, label, isFocused = false, icon = id }, position) => {
        // With the id WalletActionEnum.Manage and no icon this gives ManageBalance; a name that
        // the table lacks gives standardLook, so the row still has a picture.
        const look = looks[icon] ?? standardLook;
        // The label's colour, and the icon's too while focused; otherwise the icon goes by its own
        // look.
        const color = isFocused ? theme.alerts.green : theme.text.black;
        // The dividing line comes after the option before the last: with four options, after
        // position 2. A lone option has -1 to compare with, so no line is drawn.
        return (
          <Fragment key={id}>
            <Touchable
              label={label}
              aria-selected={isFocused}
              disabled={isFocused}
              onPress={() => onPressOption(id)}
              style={drawn.row}
            >
              {!noIcon && (
                <View style={drawn.icon}>
                  <Icon
                    name={look.icon}
                    size={20}
                    tintColor={isFocused ? color : look.getColor(theme)}
                  />
                </View>
              )}
              <Typography
                bold
                uppercase
                align="left"
                size={scale(14)}
                letterSpacing={scale(1.5)}
                color={color}
                style={drawn.label}
              >
                {label}
              </Typography>
            </Touchable>
            {!noDivider && position === options.length - 2 && <View style={drawn.divider} />}
          </Fragment>
        );
      })}
      {error?.hasError && (
        <>
          <View style={drawn.divider} />
          <ErrorSection onReload={error.onReload} />
        </>
      )}
    </View>
  );
}

interface Look {
  /** A key of the icon table. */
  icon: string;
  /**
   * A function, since the table is built once when the module loads, while the theme is known only
   * at render.
   */
  getColor: (theme: Theme) => string;
}

const standardLook: Look = { icon: 'Wifi', getColor: ({ text }) => text.black };

const looks: Readonly<Record<string, Look>> = {
  [WalletActionEnum.DoviRecharge]: {
    icon: 'DoviCard',
    getColor: ({ userAccountWallet }) => userAccountWallet.iconWalletOptions,
  },
  [WalletActionEnum.Recharge]: {
    icon: 'DefaultCard',
    getColor: ({ userAccountWallet }) => userAccountWallet.iconWalletOptions,
  },
  [WalletActionEnum.Manage]: {
    icon: 'ManageBalance',
    getColor: ({ userAccountWallet }) => userAccountWallet.iconWalletManage,
  },
};

const styles = createStyles(({ actionList }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scale(47),
    paddingVertical: scale(4),
    paddingHorizontal: scale(30),
  },
  icon: { alignItems: 'center', width: scale(20), marginHorizontal: scale(15) },
  label: { flexShrink: 1 },
  divider: {
    alignSelf: 'flex-end',
    width: '95%',
    height: 1,
    backgroundColor: actionList.divider,
  },
}));
