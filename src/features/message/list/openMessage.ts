import { getCurrentRouteInfo } from '#/shell/Actions';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { parseRecord } from '#/shell/utils/records';
import type { Message } from '../messageRecords';
import { type JumpSource, openMessageTarget } from '../push/jump';
import { normalizePushExtrasBoolFields } from '../push/pushExtras';

const presses = newestOnly();

/** Marks a message read, refreshes its list, and opens what it is about unless the user has gone elsewhere meanwhile. */
export async function openMessage(message: Message, from: JumpSource['from'], refresh: () => void): Promise<void> {
  const isNewest = presses.begin();
  const screen = getCurrentRouteInfo()?.routeName;
  const { id, extras = null, businessType = '' } = message;
  await dispatch({ type: 'messageCenter/reportRead', payload: { ids: String(id) } });
  if (isNewest() && getCurrentRouteInfo()?.routeName === screen) {
    const jump = normalizePushExtrasBoolFields(parseRecord(extras) ?? {});
    await openMessageTarget(jump, { from, messageId: id, businessType });
  }
  // The page of a message alone comes back to a list that loads anyway.
  if (getCurrentRouteInfo()?.routeName !== 'OtherMessageDeyail') refresh();
}
