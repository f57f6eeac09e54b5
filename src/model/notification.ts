/** One entry of the list behind the bell. It comes from the realtime database, not with the other records. */
export interface UserNotification {
  id: string;
  title: string;
  message: string;
  createdAt: string | number;
  read?: boolean;
  /** The organisation that it is about: a person can work for several. */
  orgId?: string;
}
