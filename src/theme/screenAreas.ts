/*
 * Maps places in the app to colours, as a nested table that `themes.ts` merges with its other
 * groups and resolves once for each mode. A pair holds the light shade first and the dark one
 * second; a lone string serves both modes. So `basket.text` gives `grey.darkGrey` in light and
 * `grey.white` in dark, while `basket.listSubtitle` stays the same. `satisfies` checks the table
 * against `Tones` but keeps its exact keys, from which the `Theme` type is derived, so renaming a
 * key here changes the type that styles are written against.
 */
import { Colors, ColorsV2, brightTeal } from './colors';
import { type Tones } from './tones';

/**
 * These are read once, while the module loads, so the table holds finished strings. `brightTeal`
 * is imported apart because `primary.tealGreen` is the darker teal, and many pairs use the two as
 * light and dark. Where a template adds two digits, they are the alpha of a colour that must be
 * written as #RRGGBB: white with `CC` becomes `#FFFFFFCC`, and 204 / 255 is 80 %. A name like
 * 'white' or an `rgba()` value can't be extended that way. In `userColorPalette` the outer array
 * is the light and dark pair, and each inner list of four is one mode's whole value.
 */
const { alerts, darkBlue, grey, lightestBlue, numbers, primary, secondary } = Colors.palette;

/** Colours of the first generation that are named after an area of the app. */
export const screenAreas = {
  product: {
    background: [`${grey.lightGrey}66`, grey.blackest],
    thumbnail: ['#C4C4C466', grey.darkGrey],
    title: [grey.darkGrey, grey.white],
    invalidTitle: alerts.neonRed,
    description: [grey.darkGrey, grey.altGrey],
    detailLabel: [grey.midGrey, grey.altGrey],
    titleLabel: [grey.midGrey, grey.veryLightGrey],
  },
  basket: {
    contentBackground: [grey.veryLightGrey, grey.darkGrey],
    contentBackgroundMiniBasket: [grey.veryLightGrey, grey.lightestBlack],
    promoCodeBanner: [lightestBlue, grey.lightestBlack],
    promoCodeBannerDarker: [lightestBlue, grey.blackest],
    text: [grey.darkGrey, grey.white],
    separatorLine: `${grey.veryLightGrey}33`,
    listTitle: [grey.darkGrey, grey.white],
    listSubtitle: grey.veryLightGrey,
    emptyText: [brightTeal, primary.yellow],
  },
  serviceManaging: {
    actionTitle: ['#212224', '#FFFFFF'],
    actionDescription: '#68707D',
    listStatusBorder: ['#000', '#FFFFFF'],
    listStatusBorderDisabled: ['#E4E7E9', '#545B66'],
    divider: ['#E4E7E9', '#3A3D43'],
    manageList: {
      removeButtonBorder: '#ccd0d5',
      emptyIconTintColor: '#f4f5f7',
      emptyIconContainerBackground: ['#f4f5f7', '#3A3D43'],
      listItemBorder: ['#CCD0D5', '#3A3D43'],
      listItemDescription: ['#878A8F', '#68707D'],
      listAddButtonColor: primary.orange,
      submitButtonContainer: ['#FFFFFF', '#3a3d43'],
      checkboxEmptyBorder: [grey.veryLightGrey, '#68707D'],
      checkboxTickColor: '#FFFFFF',
      checkboxEmptyBackground: 'transparent',
      checkboxFilledBackground: primary.orange,
    },
    subscribeStatus: {
      borderColor: '#00a474',
      borderBackgroundColor: '#00a4741a',
      subscribeStatusTextColor: '#0bc08b',
    },
  },
  register: {
    phoneNumber: [brightTeal, primary.yellow],
    shareCode: [brightTeal, primary.orange],
    shareAction: [grey.lightGrey, primary.orange],
    redeemedCode: [alerts.green, primary.orange],
    shareIcon: [grey.darkGrey, primary.orange],
    subscriptionLabel: {
      first: [ColorsV2.yellow[700], primary.yellow],
      second: [brightTeal, primary.tealGreen],
      third: [ColorsV2.yellow[800], numbers.bronze],
    },
    overlay: {
      firstSim: primary.orange,
      secondSim: [brightTeal, primary.tealGreen],
    },
    title: grey.white,
    text: [grey.darkGrey, grey.white],
    otherSims: [grey.midGrey, grey.altGrey],
    shareButtonText: [primary.orange, grey.white],
    card: {
      background: {
        primary: [grey.white, '#212224'],
        secondary: ['rgba(247,247,247,0.25)', 'rgba(58, 61, 67, 0.25)'],
      },
    },
  },
  manageAccount: {
    successCard: {
      background: [grey.white, '#212224'],
      text: [grey.black, grey.white],
    },
  },
  login: {
    passCode: [primary.orange, grey.white],
    modalLabel: [grey.darkGrey, grey.white],
  },
  pill: {
    unit: [grey.midGrey, grey.altGrey],
    limit: [grey.darkGrey, grey.altGrey],
    pillLabel: {
      available: [grey.darkGrey, 'white'],
      used: [grey.darkGrey, 'white'],
      sent: [grey.darkGrey, 'white'],
    },
    emptyBackground: [grey.veryLightGrey, '#3A3E44'],
    divider: [grey.lightGrey, grey.lightestBlack],
    icon: [grey.darkGrey, 'white'],
    background: {
      available: primary.orange,
      used: [brightTeal, primary.tealGreen],
      sent: primary.yellow,
    },
    historyBackground: {
      available: primary.darkOrange,
      used: primary.darkTealGreen,
      sent: primary.darkYellow,
    },
    emptyPillTextColor: [grey.midGrey, '#68707D'],
    emptyPillDarkerBackground: [grey.lightestGrey, grey.lightestBlack],
    infiniteIcon: {
      available: 'white',
      used: [brightTeal, primary.tealGreen],
      sent: primary.yellow,
    },
  },
  balanceDetails: {
    background: {
      available: primary.orange,
      used: [brightTeal, primary.tealGreen],
      sent: primary.yellow,
    },
    extrasText: primary.orange,
    usageText: [grey.black, grey.veryLightGrey],
    boxShadowColor: ['rgba(169, 169, 169, 0.50)', 'transparent'],
    extrasFooterBackground: [grey.darkWhite, grey.darkGrey],
    extrasHeaderBackground: [grey.white, grey.black],
    extrasProgressBar: primary.orange,
    consumptionCardBackground: [grey.veryLightGrey, '#33373D'],
  },
  userAccountHeader: {
    selectedBackground: [grey.white, grey.monoBlack],
    dropdownBackground: [grey.veryLightGrey, grey.monoBlack],
    iconMore: [primary.orange, grey.white],
    profileIcon: [darkBlue, grey.white],
  },
  userAccountWallet: {
    iconWallet: [brightTeal, primary.yellow],
    iconWalletOptions: primary.orange,
    iconWalletManage: [grey.black, grey.white],
  },
  userActionsBar: {
    divider: [grey.altGrey, grey.blackest],
    iconMore: [grey.darkGrey, grey.white],
    iconMoreActive: secondary.green,
  },
  selectNumber: {
    cardBackground: [grey.veryLightGrey, '#33373D'],
  },
  map: {
    autoCompleteBackground: [grey.darkWhite, `${grey.lightestBlack}DA`],
    deliveryBackground: [grey.veryLightGrey, grey.monoBlack],
    contactDisclaimer: [`${brightTeal}CC`, `${primary.yellow}CA`],
    dropdownHeader: {
      background: [grey.white, grey.lightestBlack],
      disabledBackground: [grey.altGrey, grey.darkGrey],
      openIndicators: [grey.midGrey, '#00C389'],
      contentBackground: [`${grey.darkWhite}CC`, `${grey.lightestBlack}CC`],
      completionBackground: [grey.darkWhite, grey.darkGrey],
    },
  },
  checkout: {
    numberSelectContainer: [grey.white, grey.lightestBlack],
    phoneNumber: [grey.darkGrey, grey.lightGrey],
    selectedSimCard: '#FFCD00',
    vekPayHint: [primary.orange, primary.yellow],
    orderTrackingBackground: [grey.white, '#212224'],
    existingNumber: {
      operatorsTitle: [grey.midGrey, grey.altGrey],
      selectOperatorCard: {
        label: [grey.lightestBlack, grey.white],
        background: [grey.lightestGrey, grey.lightestBlack],
        shadowColor: ['rgba(169, 169, 169, 0.5)', 'rgba(14, 14, 14, 0.25)'],
      },
    },
    eSim: {
      textBackground: [grey.darkWhite, grey.black],
      phoneNumberText: primary.yellow,
      borderColor: ['rgba(169, 169, 169, 0.25)', 'transparent'],
    },
    scanCardBackground: [grey.altGrey, '#68707D'],
    addressCard: {
      border: {
        selected: primary.orange,
        unselected: [grey.altGrey, grey.darkGrey],
      },
    },
  },
  shop: {
    product: {
      oldValueText: [grey.darkestGrey, `${grey.veryLightGrey}99`],
      labelText: [grey.midGrey, grey.altGrey],
      detailsBackground: [grey.lightestGrey, Colors.background.grey],
      card: {
        background: {
          primary: [grey.white, '#212224'],
        },
      },
      shadow: ['#A9A9A9', '#0E0E0E'],
    },
    modal: {
      backdrop: `${grey.monoBlack}80`,
      modalHandle: grey.altGrey,
      darkerBackdrop: `${grey.blackest}CC`,
    },
    qrcode: {
      code: [brightTeal, primary.yellow],
      icons: [grey.lightestBlack, grey.white],
    },
    tags: {
      background: {
        new: [brightTeal, primary.tealGreen],
        discount: primary.yellow,
        outOfStock: grey.altGrey,
        feature: alerts.neonRed,
      },
      text: {
        new: grey.white,
        discount: grey.darkGrey,
        outOfStock: grey.black,
        feature: grey.white,
      },
    },
    selector: {
      icon: grey.white,
      offIcon: [grey.altGrey, grey.midGrey],
      background: [grey.lightestGrey, grey.lightestBlack],
    },
    carousel: {
      alternativeBackground: [`${grey.lightestGrey}CC`, `${grey.darkGrey}CC`],
      viewAllText: primary.orange,
    },
    plans: {
      iconClose: [grey.darkGrey, grey.white],
      default: [grey.darkGrey, grey.white],
      totalPrice: ['#212224', grey.white],
      validity: {
        title: '#878a8f',
        label: '#0bc08b',
        items: {
          active: '#0bc08b',
          inactive: ['#212224', grey.white],
        },
      },
    },
    gift: {
      product: {
        background: [grey.lightestGrey, grey.lightestBlack],
      },
      package: {
        letterColor: grey.black,
        transparent: 'transparent',
        backGroundWhite: '#FFF',
      },
    },
  },
  recharge: {
    description: {
      amount: [brightTeal, primary.yellow],
      balanceLabel: grey.midGrey,
    },
    contactList: {
      background: '#636872',
      divider: grey.midGrey,
      favouriteIcon: primary.yellow,
      contactLogo: {
        borderOutlined: primary.orange,
        borderDefault: grey.midGrey,
        borderSelected: alerts.green,
      },
      nameContainer: {
        background: {
          selected: [grey.lightestBlack, grey.darkGrey],
          default: ['#DFE1DF', '#3A3D43'],
        },
      },
    },
  },
  notification: {
    readTitle: [grey.midGrey, grey.altGrey],
    periodTitle: [grey.darkGrey, grey.lightestGrey],
    card: {
      firstBackGroundColor: [grey.lightestGrey, '#212224'],
      secondBackGroundColor: [grey.white, grey.lightestBlack],
      title: primary.orange,
      activeAvailable: [brightTeal, primary.tealGreen],
      inactiveAvailable: grey.midGrey,
      description: [grey.lightestBlack, grey.white],
    },
  },
  reVidad: {
    plans: {
      divider: [grey.altGrey, grey.midGrey],
    },
    sdf: {
      background: [grey.darkWhite, grey.darkGrey],
      modalDivider: [grey.lightestGrey, grey.midGrey],
    },
    addons: {
      buttonBorder: [grey.altGrey, grey.darkGrey],
      buttonIcon: primary.orange,
      buttonText: [grey.darkGrey, grey.white],
    },
    addonUsage: {
      color: {
        available: primary.orange,
        used: alerts.darkGreen,
        sent: alerts.darkGreen,
      },
      titleText: [grey.midGrey, grey.altGrey],
      bottomLabelText: [grey.lightestBlack, grey.white],
      progressBarBg: [grey.lightestGrey, grey.darkGrey],
    },
    noPlans: {
      labelColor: grey.midGrey,
      unitColor: [grey.midGrey, grey.altGrey],
      valueColor: [grey.darkGrey, grey.lightestGrey],
    },
    shared: {
      actionsBarCancelButton: secondary.green,
      stepperIconActive: [grey.darkestGrey, grey.white],
      stepperIconInactive: [grey.lightestBlack, grey.darkGrey],
      unitSelector: {
        background: [grey.darkWhite, grey.lightestBlack],
        roundButtonBackground: alerts.green,
        selectedText: grey.white,
        text: [grey.altGrey, grey.midGrey],
      },
      userNameBadge: {
        borderColor: grey.white,
        smallerBagdeBackground: grey.blackest,
      },
      sharePlanPill: {
        divider: grey.white,
        title: [grey.darkestGrey, grey.altGrey],
        subtitle: grey.midGrey,
      },
      editablePill: {
        background: [grey.lightestGrey, grey.darkGrey],
      },
      overlayColor: [`${grey.blackest}33`, `${grey.blackest}80`],
      userColorPalette: [
        ['#FF9D0A', '#A3C642', '#18B0D1', '#FF5353'],
        ['#FF9D0A', '#A3C642', '#18B0D1', '#FF5353'],
      ],
      dotShadowColor: [grey.midBlack, 'transparent'],
    },
  },
  rewards: {
    earn: {
      border: ['#CCD0D5', '#474C55'],
    },
    mgm: {
      background: [grey.lightestGrey, grey.darkGrey],
      code: [brightTeal, primary.tealGreen],
      codeLabel: grey.altGrey,
      total: [primary.orange, primary.yellow],
      divider: [grey.altGrey, '#68707D'],
      shadow: ['#A9A9A9', '#0E0E0E'],
      icon: [grey.darkGrey, grey.white],
    },
    invite: {
      background: [grey.darkWhite, grey.lightestBlack],
      selected: secondary.green,
      shadow: ['#A9A9A9', '#0E0E0E'],
      iconActive: grey.white,
      iconInactive: [grey.darkGrey, grey.white],
      active: grey.white,
      text: [grey.altGrey, '#68707D'],
    },
  },
  myprofile: {
    details: {
      shadow: ['#A9A9A9', '#0E0E0E'],
      shadowAndroid: [grey.darkGrey, '#000000'],
      background: [grey.lightestGrey, grey.lightestBlack],
      title: [grey.altGrey, grey.midGrey],
      description: [grey.darkGrey, grey.white],
      edit: [grey.lightestBlack, grey.white],
      editModal: {
        background: [grey.white, grey.blackest],
        role: [brightTeal, primary.tealGreen],
        number: primary.orange,
      },
    },
    addresses: {
      divider: grey.midGrey,
      infoIcon: grey.darkestGrey,
      info: [grey.midGrey, grey.altGrey],
    },
    profileDownload: {
      cardBackground: [grey.white, grey.blackest],
      cardBackgroundSaved: secondary.green,
    },
    communicationsPreferences: {
      card: {
        background: [grey.lightestGrey, grey.lightestBlack],
        borderColor: grey.midGrey,
      },
    },
  },
  paymentPreferences: {
    addCardButton: {
      icon: primary.orange,
      border: grey.altGrey,
    },
  },
  optionsItem: {
    titleBackground: [grey.lightestGrey, grey.lightestBlack],
  },
  featured: {
    title: [grey.lightestBlack, grey.white],
    description: [grey.lightestBlack, grey.white],
    tag: alerts.neonRed,
    vat: [grey.midGrey, grey.altGrey],
    price: [grey.lightestBlack, grey.white],
  },
  savedAddress: {
    title: [grey.midGrey, grey.altGrey],
    address: [grey.darkGrey, grey.white],
    container: [grey.white, grey.lightestBlack],
    divider: [grey.altGrey, grey.darkGrey],
    shadow: ['rgba(169, 169, 169, 1)', '#0E0E0E'],
  },
  manageNumber: {
    name: [grey.darkGrey, grey.lightGrey],
    number: primary.orange,
    type: [brightTeal, primary.tealGreen],
    status: '#0BC08B',
    action: [grey.lightestBlack, grey.white],
    role: [grey.altGrey, grey.midGrey],
    roleSelected: grey.white,
    selected: secondary.green,
    successCard: [grey.white, '#212224'],
    infoIcon: primary.orange,
    actionStatus: {
      subscribed: secondary.green,
      inProgress: primary.yellow,
      notDefined: 'transparent',
    },
  },
  upgradeDowngrade: {
    modalBackground: [`${grey.white}CC`, `${grey.black}CC`],
    popUpBackground: grey.darkGrey,
    PillNewValueCard: {
      background: grey.darkGrey,
      border: grey.darkestGrey,
      dividerColor: primary.orange,
      allowanceTextColor: primary.orange,
      priceTextColor: [brightTeal, primary.tealGreen],
    },
  },
  history: {
    summary: {
      selectedItem: [grey.darkWhite, grey.lightestBlack],
      shadowSelectedItem: grey.lightestBlack,
      unitBackground: {
        data: [brightTeal, primary.tealGreen],
        voice: primary.orange,
        sms: primary.yellow,
      },
      unitText: {
        lightBackground: [grey.darkestGrey, grey.black],
        darkBackground: grey.white,
      },
      text: [grey.darkestGrey, grey.white],
      unitIcon: [grey.darkGrey, grey.white],
      graph: {
        itemTimeLabel: [grey.midGrey, grey.altGrey],
        itemValueLabel: [grey.altGrey, grey.midGrey],
        timeUnit: [grey.altGrey, grey.midGrey],
      },
    },
    details: {
      itemOddBackground: [grey.white, grey.blackest],
      itemPairBackground: [grey.darkWhite, grey.lightestBlack],
      date: [grey.darkestGrey, grey.white],
      title: [grey.darkestGrey, grey.white],
    },
    usage: {
      title: '#18B0D1',
      roaming: primary.orange,
      description: grey.midGrey,
      text: [grey.lightestBlack, grey.white],
    },
    transaction: {
      shopping: primary.orange,
      gift: primary.yellow,
      renew: primary.green,
      recharge: numbers.special,
    },
    simHistory: {
      statusText: {
        transferred: primary.yellow,
        registered: alerts.darkGreen,
        removed: alerts.neonRed,
      },
    },
    filters: {
      shadow: ['#A9A9A9', grey.lightestBlack],
      title: [grey.darkGrey, grey.lightGrey],
      subtitle: [grey.midGrey, grey.altGrey],
      text: [grey.darkGrey, grey.lightGrey],
      textSelected: grey.white,
      background: [grey.white, grey.bluishGrey],
      backgroundSelected: alerts.darkGreen,
    },
    plans: {
      statusText: {
        paused: primary.yellow,
        active: alerts.darkGreen,
        deactivated: alerts.neonRed,
        preActive: primary.yellow,
      },
    },
  },
  help: {
    bannerTextColor: [grey.lightestBlack, grey.white],
    helpOptionsTextColor: [grey.lightestBlack, grey.white],
    helpOptionArrowColor: [grey.darkGrey, grey.white],
    sectionTextColor: [brightTeal, primary.yellow],
    howToOptionsTextColor: [grey.darkGrey, grey.white],
    askUsOptionsTextColor: ['#68707D', grey.lightGrey],
    videoContainerColor: [grey.darkWhite, grey.lightestBlack],
  },
  recommendedProductsOverlay: {
    buttonSpecialColor: primary.orange,
  },
  mirel: {
    history: {
      filterSelector: {
        divider: [ColorsV2.grey[100], ColorsV2.grey[700]],
      },
    },
  },
} satisfies Tones;
