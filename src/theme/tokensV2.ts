/*
 * Assigns the numbered shades of `ColorsV2` to parts of components. `themes.ts` resolves the table
 * once for each mode and hands the result to the theme as `V2`, so these names never mix with
 * those of the first generation. A pair is light first and dark second, and a lone colour serves
 * both: `text.tertiary` is #878A8F in light and #FFFFFF in dark, while
 * `button.primary.standard.background` is the same orange in both. `satisfies` checks the entries
 * but keeps the exact keys, from which the type of `V2` is derived.
 */
import { ColorsV2 } from './colors';
import { getColorWithOpacity } from './opacity';
import { type Tones } from './tones';

/**
 * Shades are taken by number within a hue, and many pairs swap ends between the modes:
 * `background.surface.primary` goes from white to `grey[950]` while `text.primary` goes from
 * `grey[950]` to white, so changing one without the other can cost the contrast. The four kinds of
 * button share one shape, with `background`, `text` and `border` for `standard`, `pressed` and
 * `disabled`; a new kind or state should keep to it. The sheet's overlay is worked out here: 85 %
 * of 255 is 216.75, so 217 or `D9`, which makes `#212224D9` for both modes.
 */
const { black, blue, green, grey, orange, red, transparent, white, yellow } = ColorsV2;

/** The colours of the second generation. */
export const tokensV2 = {
  otp: {
    codeField: {
      borderColorDefault: [grey[200], grey[50]],
      borderColorFocused: orange[500],
      borderColorError: orange[600],
      borderColorDisabled: [grey[200], grey[800]],
    },
  },
  listItem: {
    title: [black, white],
    description: [grey[500], grey[400]],
    divider: [grey[100], grey[900]],
    icon: [black, white],
  },
  modal: {
    background: [white, grey[950]],
  },
  discount: {
    primary: green[500],
  },
  genericError: {
    icon: red[400],
  },
  background: {
    container: {
      primary: [grey[50], grey[900]],
    },
    surface: {
      primary: [white, grey[950]],
      secondary: [grey[950], white],
    },
  },
  border: {
    primary: [black, white],
    secondary: [grey[200], grey[700]],
  },
  text: {
    primary: [grey[950], white],
    secondary: [grey[500], grey[400]],
    tertiary: [grey[400], white],
  },
  button: {
    primary: {
      standard: {
        background: orange[500],
        text: white,
        border: transparent,
      },
      pressed: {
        background: orange[700],
        text: white,
        border: transparent,
      },
      disabled: {
        background: [grey[200], grey[700]],
        text: grey[500],
        border: transparent,
      },
    },
    secondary: {
      standard: {
        background: [grey[800], grey[700]],
        text: white,
        border: transparent,
      },
      pressed: {
        background: [grey[600], grey[900]],
        text: white,
        border: transparent,
      },
      disabled: {
        background: [grey[200], grey[700]],
        text: [grey[500], grey[400]],
        border: transparent,
      },
    },
    tertiary: {
      standard: {
        background: transparent,
        text: [black, white],
        border: [grey[200], grey[600]],
      },
      pressed: {
        background: transparent,
        text: [black, white],
        border: white,
      },
      disabled: {
        background: transparent,
        text: [grey[300], grey[600]],
        border: [grey[200], grey[600]],
      },
    },
    ghost: {
      standard: {
        background: transparent,
        text: orange[500],
        border: transparent,
      },
      pressed: {
        background: transparent,
        text: orange[700],
        border: transparent,
      },
      disabled: {
        background: transparent,
        text: [orange[200], grey[600]],
        border: transparent,
      },
    },
  },
  pagination: {
    backgroundColor1: [black, white],
    backgroundColor2: [white, black],
  },
  bottomNavigation: {
    backgroundColor: [white, grey[900]],
    borderColor: [grey[200], grey[600]],
    selectedColor: green[500],
    deselectedColor: [grey[300], grey[500]],
    indicatorColor: [black, white],
  },
  coachMark: {
    backgroundcolor: [black, white],
    textColor: [white, black],
  },
  notificationBadge: {
    backgroundColor: [red[500], red[400]],
    textColor: white,
    borderColor: [white, black],
  },
  homeIndicator: {
    indicatorColor: [black, white],
    backgroundColor: [white, black],
  },
  alert: {
    alertBackgroundColor: [grey[50], grey[900]],
    alertBorderColor: [grey[200], grey[700]],
  },
  menu: {
    backgroundColor: [white, black],
    borderColor: [grey[200], grey[600]],
    textColor: [black, white],
  },
  textField: {
    text: {
      backgroundColor: [white, grey[950]],
      borderColor: {
        standard: [grey[200], grey[600]],
        hover: grey[400],
        pressed: [grey[950], white],
      },
      placeholderColor: grey[500],
      textColor: [grey[950], white],
    },
    search: {
      placeholderColor: [grey[500], grey[400]],
      backgroundColor: {
        default: [grey[50], grey[700]],
        pressed: [grey[200], grey[600]],
        hover: [grey[100], grey[600]],
      },
    },
    error: {
      placeholderColor: red[500],
      borderColor: red[500],
      textColor: red[500],
    },
    success: {
      placeholderColor: green[600],
      borderColor: green[600],
      textColor: [grey[950], white],
    },
    disabled: {
      placeholderColor: [grey[200], grey[800]],
      borderColor: [grey[200], grey[800]],
      iconColor: yellow[500],
    },
  },
  bottomSheet: {
    backgroundColor: [grey[50], grey[900]],
    indicatorColor: [grey[200], grey[600]],
    titleColor: [grey[950], white],
    textColor: [grey[500], grey[300]],
    overlayColor: getColorWithOpacity(grey[950], 85),
  },
  badge: {
    primary: {
      default: {
        backgroundColor: [white, grey[600]],
        textColor: [grey[600], white],
      },
      new: {
        backgroundColor: orange[500],
        textColor: white,
      },
      removed: {
        backgroundColor: red[800],
        textColor: white,
      },
      success: {
        backgroundColor: green[500],
        textColor: white,
      },
      disabled: {
        backgroundColor: white,
        textColor: grey[200],
      },
      information: {
        backgroundColor: blue[600],
        textColor: white,
      },
    },
    outline: {
      default: {
        backgroundColor: 'transparent',
        textColor: [grey[600], white],
        borderColor: [grey[600], white],
      },
      new: {
        backgroundColor: 'transparent',
        textColor: orange[500],
        borderColor: orange[500],
      },
      removed: {
        backgroundColor: 'transparent',
        textColor: red[800],
        borderColor: red[800],
      },
      success: {
        backgroundColor: 'transparent',
        textColor: green[500],
        borderColor: green[500],
      },
      disabled: {
        backgroundColor: 'transparent',
        textColor: grey[200],
        borderColor: grey[200],
      },
      information: {
        backgroundColor: 'transparent',
        textColor: blue[600],
        borderColor: blue[600],
      },
    },
  },
  toggle: {
    backgroundColor: [grey[200], grey[600]],
    dotColor: white,
    activeBackgroundColor: green[600],
  },
  chip: {
    backgroundColor: [white, grey[950]],
    textColor: [grey[950], white],
    borderColor: [grey[200], grey[600]],
    amountColor: [grey[200], grey[600]],
    activeBorderColor: green[800],
    activeBackgroundColor: green[600],
    activeAmountColor: green[800],
    activeTextColor: white,
  },
  option: {
    backgroundColor: [white, grey[950]],
    disabledBackgroundColor: grey[600],
    textColor: [grey[950], white],
    borderColor: [grey[200], grey[600]],
    amountColor: [grey[200], grey[600]],
    activeBorderColor: green[800],
    activeBackgroundColor: [green[600], green[400]],
    activeAmountColor: green[800],
    activeTextColor: white,
  },
  tabControl: {
    backgroundColor: [white, grey[950]],
    selectColor: green[500],
    borderColor: [grey[200], grey[600]],
    notSelectColor: [grey[400], grey[600]],
  },
  segmentedControl: {
    backgroundColor: [grey[100], grey[800]],
    textColor: [black, white],
    activeColor: [white, grey[600]],
  },
  avatar: {
    backgroundColor: [white, black],
    borderColor: [grey[200], grey[600]],
    activeColor: [green[500], green[600]],
    iconColor: [black, white],
    letterColor: white,
    notActiveColor: grey[400],
  },
  topNavigation: {
    iconColor: [grey[950], white],
    textColor: [grey[950], white],
    backgroundColor: [white, grey[950]],
    profileTextColor: white,
    buttonColor: orange[500],
    modalColor: grey[950],
    modal2Color: ['#d9d9d9', '#333333'],
  },
  lineItem: {
    iconColor: [grey[950], white],
    textColor: [grey[950], white],
    subTextColor: grey[500],
    backgroundColor: [white, grey[950]],
  },
  checkbox: {
    border: [grey[200], grey[600]],
    activeBackgroundColor: orange[500],
  },
  radioButton: {
    border: [grey[200], grey[600]],
    activeBackgroundColor: orange[500],
  },
  slider: {
    backgroundColor: [grey[200], grey[500]],
    handleBackgroundColor: [white, grey[100]],
    activeBackgroundColor: orange[500],
  },
  numberInput: {
    button: orange[500],
    buttonBackgroundColor: [orange[100], grey[800]],
    disabled: {
      backgroundColor: [grey[100], grey[900]],
      button: [grey[200], grey[700]],
    },
  },
  divider: {
    background: [grey[100], grey[900]],
  },
  icon: {
    primary: [grey[500], white],
    secondary: grey[300],
  },
  loader: {
    backgroundColor: [grey[200], grey[500]],
    color: orange[500],
  },
  price: {
    default: {
      color: [grey[950], white],
    },
    active: {
      color: orange[500],
    },
    discount: {
      color: green[500],
    },
    old: {
      color: [grey[300], grey[600]],
    },
  },
  notification: {
    error: {
      backgroundColor: [red[50], red[800]],
      iconColor: red[500],
    },
    success: {
      backgroundColor: [green[50], green[800]],
      iconColor: green[500],
    },
    warning: {
      backgroundColor: [yellow[50], yellow[600]],
      iconColor: yellow[500],
    },
    info: {
      backgroundColor: [orange[50], orange[500]],
      iconColor: blue[600],
    },
    textColor: [grey[950], white],
    iconColor: [grey[950], white],
  },
  stepper: {
    completed: {
      backgroundColor: green[100],
      iconColor: green[600],
    },
    disabled: {
      backgroundColor: [grey[50], grey[900]],
      textColorCircle: [grey[500], grey[400]],
      textColorTitle: [grey[500], grey[400]],
    },
    active: {
      backgroundColor: orange[500],
      textColorCircle: white,
      textColorTitle: [black, white],
    },
  },
  creditCard: {
    creditCardBgColor: white,
    creditCardActiveTextColor: white,
    creditCardTextColor: [grey[950], white],
    creditCardIconColor: grey[950],
    creditCardActiveIconColor: white,
    creditCardActiveBgColor: blue[600],
    creditCardActiveBorderColor: white,
    creditCardBorderColor: grey[200],
  },
} satisfies Tones;
