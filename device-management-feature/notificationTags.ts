/** The log events of presses on notifications about devices. */
export const NotificationLoggerTags = {
  GENERIC_NOTIFICATION: 'Generic_Notification_Interaction',
  CORVESSA_KEXI_REMINDER: 'Corvessa_Kexi_Notification_Interaction',
} as const
