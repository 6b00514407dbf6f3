export enum InboxNotificationType {
  READ = 'read',
  UNREAD = 'unread',
}

/** Whether a group or a message of the inbox is unfolded. */
export enum InboxNotificationStatus {
  OPEN = 'open',
  CLOSED = 'closed',
}

export enum InboxCategoryNameEnum {
  ALL = 'All',
  OFFERS = 'Offers',
  ALERTS = 'Alerts',
  NOTIFICATIONS = 'Notifications',
}

/** Names of the characteristics of a message. */
export enum InboxNotificationCharacteristicType {
  CAMPAIGN_ID = 'campaignId',
  CAMPAIGN_SEGMENT = 'campaignSegment',
  PLACEHOLDER_GO_BUTTON = 'placeholder_go_to_button',
}

/** How a notification is shown over the app; anything but a modal is an alert. */
export enum NotificationType {
  ALERT = 'alert',
  MODAL = 'modal',
}

/** What a notification's main button does. */
export enum NotificationActionType {
  GOTO_PAGE = 'goto_page',
  BUY_NOW = 'buy_now',
  ADD_TO_BASKET = 'add_basket',
}
