export { default as Alert } from './alert.png';
export { default as AlertTransparent } from './alertTransparent.png';
export { default as ArrowLargeIcon } from './arrowLarge.png';
export { default as ArrowTap } from './arrowTap.png';
export { default as BackIcon } from './back.png';
export { default as BrokeIcon } from './broke.png';
export { default as BuyAgainIcon } from './buyAgain.png';
export { default as CalendarIcon } from './History/filter_calendar.png';
export { default as CameraIcon } from './camera.png';
export { default as CartIcon } from './cart.png';
export { default as CheckIcon } from './check.png';
export { default as CheckPlansIcon } from './checkPlans.png';
export { default as CheckSelectedIcon } from './checkSelected.png';
export { default as ClockFilledIcon } from './clockFilled.png';
export { default as ClockIcon } from './clock.png';
export { default as CloseIcon } from './closeIcon.png';
export { default as CompleteDarkIcon } from './complete_dark.png';
export { default as CompleteLightIcon } from './complete_light.png';
export { default as CompleteTransparent } from './completeTransparent.png';
export { default as ContactPlus } from './contact_plus.png';
export { default as CopyIcon } from './copy.png';
export { default as CrossIcon } from './cross.png';
export { default as CurrentLocation } from './currentLocation.png';
export { default as DragIcon } from './drag.png';
export { default as EditFilledIcon } from './editFilled.png';
export { default as EditIcon } from './edit.png';
export { default as EmailIcon } from './email.png';
export { default as EmailIconSquare } from './email.square.png';
export { default as EsimIcon } from './esim.png';
export { default as ExistingNumberIcon } from './existingNumber.png';
export { default as ExtendPlanIcon } from './extendPlan.png';
export { default as Facebook } from './facebook.png';
export { default as FavouriteFilledIcon } from './favouriteFilled.png';
export { default as FavouriteIcon } from './favourite.png';
export { default as FirstSIMDark } from './SIMFirst_dark.png';
export { default as FirstSIMRoundBadge } from './SIMFirst.png';
export { default as FlagIcon } from './flag.png';
export { default as ForbiddenIcon } from './block.png';
export { default as HistoryIcon } from './history.png';
export { default as InfiniteIcon } from './infinite.png';
export { default as InfoIcon } from './info.png';
export { default as LocateUserIcon } from './locateUser.png';
export { default as LocationIcon } from './location.png';
export { default as mapPinIcon } from './map_pin.png';
export { default as MinusIcon } from './minus.png';
export { default as MobileIcon } from './mobile.png';
export { default as MoreIcon } from './more.png';
export { default as MoreVerticalIcon } from './moreVertical.png';
export { default as MyOrder } from './myorder.png';
export { default as NafathAppIcon } from './nafathIcon.png';
export { default as NafathIcon } from './nafath.png';
export { default as Navigation } from './navigation.png';
export { default as NewNumberIcon } from './newNumber.png';
export { default as NumberInIcon } from './History/usage_phone_in.png';
export { default as NumberOutIcon } from './History/usage_phone_out.png';
export { default as OutlineQuestionIcon } from './outlineQuestion.png';
export { default as PauseIcon } from './pause.png';
export { default as Pin } from './pin.png';
export { default as Pin2 } from './pin2.png';
export { default as PlayIcon } from './play.png';
export { default as PlusIcon } from './plus.png';
export { default as QuestionMarkIcon } from './question.png';
export { default as RechargeIcon } from './recharge.png';
export { default as RefreshIcon } from './refresh.png';
export { default as RenewNowIcon } from './renewNow.png';
export { default as RewardsIcon } from './rewards.png';
export { default as SearchIcon } from './search.png';
export { default as SecondSIMRoundBadge } from './SIMSecond.png';
export { default as SecureCheck } from './secured_check.png';
export { default as SendBenefitsIcon } from './sendBenefits.png';
export { default as SettingsIcon } from './vector.png';
export { default as ShareIcon } from './share.png';
export { default as SharePlanIcon } from './sharePlan.png';
export { default as SimIcon } from './History/usage_plan.png';
export { default as ThirsSIMRoundBadge } from './SIMThird.png';
export { default as TimerIcon } from './History/usage_timer.png';
export { default as TooNumberSelect } from './tooNumberSelect.png';
export { default as TrashcanIcon } from './trashcan.png';
export { default as Twitter } from './twitter.png';
export { default as TwitterLight } from './twitter_light.png';
export { default as UnderlineIcon } from './underline.png';
export { default as VideoPlayIcon } from './videoPlay.png';
export { default as WalletIcon } from './wallet.png';
export { default as WalletPlusIcon } from './walletPlus.png';
export { default as WarningIcon } from './warning.png';
export { default as WhatsApp } from './whatsapp.png';
export { default as WhatsappLight } from './whatsapp_light.png';

export * from './ReVidad';
export {
  ArrowIcon,
  FilledFavoriteIcon,
  FilterIcon,
  GiftPlusIcon,
  GiftSendIcon,
  GridIcon,
  ListIcon,
} from './Shop';
