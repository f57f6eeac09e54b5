export interface UserNotification {
  id: string;
  title: string;
  message: string;
  createdAt: string | number;
  read?: boolean;
  /** The organisation that it is about. */
  orgId?: string;
}
