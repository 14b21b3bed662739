import { MaxUnReadMessageCount } from './messageEnums';

/** A number of unread messages as it is shown. */
export const countText = (count: number): string =>
  count > MaxUnReadMessageCount ? `${MaxUnReadMessageCount}+` : String(count);
