/*
 * Assigns colours to kinds of elements, as a nested tree whose leaves are either one colour for
 * both modes or a pair with light first and dark second. For instance, text.black is grey.black in
 * light and grey.white in dark, so a name describes the light look and need not match the dark
 * one. The credit card backgrounds go one level deeper: the outer pair is still light and dark,
 * and each side is itself a list of two colours. The closing satisfies checks the tree against
 * Tones yet keeps the exact type of each entry, so a misspelt path fails to compile.
 */
import { Colors, ColorsV2, brightTeal } from './colors';
import { type Tones } from './tones';

/**
 * Most entries below refer to these palette groups, so a change in the palette reaches every
 * element that uses the shade. Many add two hex digits for opacity: 4D is 77 of 255, about 30 %,
 * 80 about half, 99 is 60 % and CC is 80 %. This works only on a colour written as # with six
 * digits; after a short form, a name or rgb() the result would be no valid colour. The groups
 * primary, secondary and numbers are not the keys of the same names in the tree:
 * switch.track.primary.active takes the palette's economy, not the one under elements.numbers.
 */
const { alerts, bluishGrey, darkBlue, grey, numbers, primary, primaryYellow, secondary } =
  Colors.palette;

/** Colours of the first generation that are named after a kind of element. */
export const elements = {
  text: {
    black: [grey.black, grey.white],
    darkGrey: [grey.darkGrey, grey.veryLightGrey],
    monoDarkGrey: [grey.darkGrey, grey.monoDarkGrey],
    midGrey: [grey.midGrey, grey.altGrey],
    lightGrey: grey.lightGrey,
    lightestGrey: [grey.darkestGrey, grey.lightestGrey],
    altGrey: grey.midGrey,
    veryLightGrey: [grey.veryLightGrey, grey.darkGrey],
    white: [grey.white, grey.black],
    secure: [alerts.green, alerts.darkGreen],
    yellow: [brightTeal, primary.yellow],
    green: alerts.darkGreen,
    orange: primary.orange,
    // The plain red is hard to read on dark grey.
    error: [alerts.red, alerts.neonRed],
    // For small labels: the other greys are too faint for them on the raised cards of either mode.
    label: [ColorsV2.grey[500], ColorsV2.grey[300]],
  },
  input: {
    label: [`${grey.darkGrey}4D`, `${grey.white}4D`],
    background: 'transparent',
    filledBackground: ['#F7F7F7', grey.darkGrey],
    text: {
      default: [grey.darkGrey, grey.white],
      valid: alerts.green,
      invalid: [alerts.red, alerts.neonRed],
      disable: grey.midGrey,
    },
    border: {
      empty: [`${grey.darkGrey}4D`, `${grey.white}4D`],
      typing: [`${grey.darkGrey}80`, `${grey.white}80`],
      complete: [`${alerts.green}80`, `${alerts.darkGreen}80`],
      error: alerts.red,
    },
    placeholder: [`${grey.darkGrey}99`, `${grey.white}99`],
    icon: {
      default: [grey.darkGrey, grey.lightGrey],
      valid: [alerts.green, alerts.darkGreen],
    },
    dropdown: {
      header: [grey.darkGrey, grey.white],
      title: [grey.lightestBlack, grey.darkWhite],
      subTitle: [grey.midGrey, grey.altGrey],
      background: [grey.darkWhite, grey.lightestBlack],
      selected: [grey.lightestGrey, grey.darkGrey],
      lightBorder: [`${grey.darkGrey}80`, grey.lightGrey],
      darkBorder: [grey.altGrey, grey.midGrey],
    },
  },
  button: {
    background: {
      primary: {
        active: primary.orange,
        disabled: [grey.lightGrey, grey.darkGrey],
      },
      secondary: {
        active: [brightTeal, primary.tealGreen],
        disabled: [`${brightTeal}5F`, grey.darkGrey],
      },
      tertiary: {
        active: 'transparent',
        disabled: 'transparent',
      },
      link: {
        active: 'transparent',
        disabled: 'transparent',
      },
      pay: {
        active: grey.black,
        disabled: [`${grey.black}5F`, grey.darkGrey],
      },
      quartenary: {
        active: grey.white,
        disabled: [grey.midGrey, grey.darkGrey],
      },
    },
    title: {
      primary: {
        active: grey.white,
        disabled: [`${grey.white}AF`, grey.midGrey],
      },
      secondary: {
        active: grey.white,
        disabled: [`${grey.white}AF`, grey.lightGrey],
      },
      tertiary: {
        active: [primary.orange, grey.white],
        disabled: grey.midGrey,
      },
      link: {
        active: [primary.orange, grey.white],
        disabled: [grey.altGrey, `${grey.white}88`],
      },
      pay: {
        active: grey.white,
        disabled: [`${grey.white}AF`, grey.lightGrey],
      },
      quartenary: {
        active: primary.orange,
        disabled: [`${grey.white}AF`, grey.midGrey],
      },
    },
    border: {
      primary: {
        active: primary.orange,
        disabled: 'transparent',
      },
      secondary: {
        active: [brightTeal, primary.tealGreen],
        disabled: 'transparent',
      },
      tertiary: {
        active: [primary.orange, grey.white],
        disabled: grey.midGrey,
      },
      link: {
        active: 'transparent',
        disabled: 'transparent',
      },
      pay: {
        active: [grey.white, grey.black],
        disabled: [`${grey.white}5F`, grey.darkGrey],
      },
      quartenary: {
        active: grey.white,
        disabled: [grey.midGrey, grey.darkGrey],
      },
    },
  },
  variant: {
    background: {
      selected: alerts.green,
      unselected: [grey.lightestGrey, grey.darkGrey],
    },
    title: {
      selected: grey.white,
      unselected: [grey.black, grey.white],
    },
  },
  stepper: {
    inactiveDotColor: [grey.altGrey, Colors.white],
  },
  error: {
    card: {
      background: [grey.lightGrey, 'rgba(58, 61, 67,0.2)'],
    },
  },
  userCard: {
    background: [grey.white, grey.darkGrey],
    selected: alerts.green,
    text: {
      primary: [grey.darkGrey, '#F2F2F2'],
      secondary: [grey.lightestBlack, grey.white],
    },
  },
  shimmer: {
    primaryColor: ['#F4F4F4', '#3D4046'],
    secondaryColor: [grey.veryLightGrey, grey.lightestBlack],
    tertiatyColor: ['#F4F4F4', '#3D4046'],
    backgroundColor: [grey.veryLightGrey, grey.lightestBlack],
    darkerPrimaryColor: ['#F4F4F4', grey.blackest],
    darkerSecondaryColor: [grey.veryLightGrey, grey.lightestBlack],
  },
  counter: {
    backgroundOutlined: 'transparent',
    backgroundRegular: [`${grey.white}CC`, `${darkBlue}CC`],
    border: grey.lightGrey,
    textColor: [grey.darkGrey, grey.white],
    actionColor: [grey.darkGrey, grey.white],
  },
  currency: {
    title: {
      primary: [brightTeal, primary.yellow],
      secondary: grey.white,
      tertiary: [grey.darkGrey, grey.white],
      discount: alerts.darkGreen,
      oldPrice: [`${grey.midGrey}99`, grey.altGrey],
    },
  },
  dynamic: {
    backgroundColor: ['#F2F2F2', '#474C55'],
    backgroundColorFooter: ['#878A8F', '#DFE1DF'],
    text: [grey.black, grey.darkGrey],
  },
  badge: {
    background: {
      primary: [brightTeal, primary.yellow],
      secondary: [brightTeal, primary.orange],
      tertiary: 'transparent',
      quaternary: secondary.green,
      error: alerts.neonRed,
    },
    border: {
      primary: 'transparent',
      secondary: 'transparent',
      tertiary: [grey.altGrey, grey.midGrey],
      quaternary: 'transparent',
      error: 'transparent',
    },
    text: {
      primary: [grey.white, grey.darkGrey],
      secondary: grey.white,
      tertiary: [brightTeal, primary.yellow],
      quaternary: grey.white,
      error: grey.white,
    },
  },
  codeField: {
    feedbackIdle: [`${grey.darkGrey}99`, `${grey.lightGrey}99`],
    feedbackSuccess: alerts.green,
    feedbackFailure: alerts.red,
    input: [grey.darkGrey, grey.white],
    placeholder: [`${grey.darkGrey}99`, `${grey.white}99`],
  },
  modal: {
    modalBackground: [grey.lightestGrey, grey.lightestBlack],
    modalAltBackground: [grey.darkWhite, grey.blackest],
    modalLighterBackground: [grey.lightGrey, grey.darkGrey],
    modalHighlight: primary.orange,
    modalClose: [grey.darkGrey, grey.lightGrey],
    modalCloseInverted: [grey.lightGrey, grey.darkGrey],
    backdropColor: '#212224',
    text: [grey.lightestBlack, grey.white],
    shadow: ['#A9A9A9', grey.black],
  },
  icons: {
    primary: [grey.darkGrey, grey.white],
  },
  timeProgressBar: {
    icon: [brightTeal, primary.yellow],
    progressLabel: [brightTeal, primary.yellow],
    progress: [brightTeal, primary.yellow],
    progressContainer: [grey.lightGrey, grey.darkGrey],
  },
  numbers: {
    bronze: '#E2A256',
    standard: [grey.midGrey, grey.lightGrey],
    special: '#18B0D1',
    economy: '#0BC08B',
  },
  tab: {
    backgroundColor: [grey.white, '#636872'],
    borderColorSelected: alerts.green,
    borderColorNotSelected: ['rgba(15, 15, 15, 0.25)', 'transparent'],
    titleTextSelected: grey.white,
    titleTextNotSelected: [grey.darkGrey, grey.lightGrey],
    text: '#bbbdc0',
  },
  tabPicker: {
    backgroundColor: [grey.altGrey, '#40444A'],
    selectedBackgroundColor: ['#FFFFFF', '#545B66'],
    text: [grey.black, '#FFFFFF'],
  },
  listItem: {
    background: ['#FFFFFF', '#5E697799'],
  },
  creditCard: {
    empty: [grey.veryLightGrey, darkBlue],
    background: {
      primary: [
        [brightTeal, brightTeal],
        [primary.yellow, primary.yellow],
      ],
      secondary: [
        [`${grey.veryLightGrey}80`, `${grey.veryLightGrey}80`],
        [darkBlue, darkBlue],
      ],
      tertiary: [
        ['#FF6117', '#FF611780'],
        ['#FF6117', '#FF611780'],
      ],
      default: [
        [grey.lightGrey, grey.lightGrey],
        [grey.lightGrey, grey.lightGrey],
      ],
    },
    text: {
      primary: [grey.white, grey.darkGrey],
      secondary: [grey.darkGrey, grey.white],
    },
  },
  summaryCard: {
    border: ['rgba(169, 169, 169, 0.25)', 'transparent'],
    footerText: [grey.darkGrey, grey.white],
    footerBackground: [grey.white, grey.darkGrey],
    background: [grey.darkWhite, grey.lightestBlack],
  },
  navigation: {
    back: [grey.darkGrey, grey.white],
    stepperNotActiveBackground: [grey.veryLightGrey, grey.black],
    stepperTextNotActive: [grey.altGrey, grey.darkGrey],
  },
  card: {
    background: ['#F7F7F7', '#33373D'],
    /** Of one that casts a shadow. */
    raised: [grey.white, grey.lightestBlack],
    border: [grey.lightestGrey, grey.lightestBlack],
  },
  operatorIcon: {
    color: {
      primary: '#FF6117',
      secondary: [grey.darkGrey, '#F7F7F7'],
    },
    background: 'rgba(71, 76, 85, 0.25)',
  },
  accountAvatar: {
    label: [grey.darkGrey, grey.white],
    avatar: [grey.altGrey, grey.midGrey],
    phoneNumber: primary.orange,
  },
  gradients: {
    dark: {
      start: [`${grey.darkWhite}00`, 'transparent'],
      end: [grey.veryLightGrey, '#212224'],
    },
    featured: {
      start: ['rgba(247, 247, 247, 0)', 'rgba(33, 34, 36, 0)'],
      end: ['rgba(255, 255, 255, 1)', 'rgba(33, 34, 36, 1)'],
    },
  },
  rewardBadge: {
    background: [grey.veryLightGrey, '#3A3E44'],
    badgeContainer: primary.yellow,
  },
  switch: {
    track: {
      primary: {
        active: numbers.economy,
        inactive: grey.lightGrey,
      },
      secondary: {
        active: alerts.green,
        inactive: [grey.darkGrey, grey.lightGrey],
      },
    },
    thumb: {
      primary: {
        active: grey.darkWhite,
        inactive: grey.midGrey,
      },
      secondary: {
        active: '#F7F7F7',
        inactive: [grey.lightGrey, grey.darkGrey],
      },
    },
  },
  cardScan: {
    guide: [brightTeal, primary.yellow],
  },
  actionButton: {
    background: {
      active: [grey.lightGrey, '#F7F7F7'],
      inactive: [grey.lightGrey, grey.darkGrey],
    },
    icon: {
      active: primary.orange,
      inactive: ['#5E6977', grey.lightGrey],
    },
  },
  notificationsBanner: {
    background: [grey.lightestGrey, grey.darkGrey],
    titleColor: [brightTeal, primary.yellow],
  },
  headerTitle: {
    text: [grey.darkGrey, grey.white],
  },
  actionList: {
    divider: [grey.lightGrey, `${grey.lightGrey}4D`],
  },
  dropdown: {
    text: {
      open: alerts.green,
      closed: [grey.darkGrey, grey.white],
    },
  },
  slider: {
    track: {
      selected: alerts.green,
      default: `${grey.veryLightGrey}4D`,
    },
    text: '#F7F7F7',
    label: [grey.midGrey, grey.altGrey],
    marker: [grey.darkGrey, grey.lightGrey],
  },
  optionList: {
    title: '#FFFFFF',
    period: ['#C0C0C0', '#FFFFFF'],
    selected: alerts.green,
    default: [grey.darkWhite, bluishGrey],
    cardBackground: ['#F2F2F2', '#3A3D43'],
    label: {
      default: [grey.midGrey, grey.altGrey],
      selected: grey.white,
      valueText: ['#00B0B9', '#FFCD00'],
    },
  },
  featureList: {
    background: ['#E8ECF1', '#5E6977'],
  },
  starsRating: {
    default: primaryYellow,
    label: {
      primary: primaryYellow,
      secondary: grey.midGrey,
    },
  },
  search: {
    shadow: ['#A9A9A9', '#0E0E0E'],
    background: [grey.lightestGrey, grey.lightestBlack],
    title: [grey.altGrey, grey.midGrey],
    description: [grey.darkGrey, grey.white],
  },
  radioButton: {
    selected: primary.orange,
    unselected: ['#CCD0D5', '#545B66'],
    background: '#fff',
  },
} satisfies Tones;
