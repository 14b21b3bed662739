/*
 * Registers affiliate clicks with the server and keeps the latest mark in module state, as long as
 * the page lives. The tracker must be started first, or a click throws.
 */
import { note } from './journal';
import { askServer } from './server';

let isStarted = false;
/** Mark of the last click. */
let unpl: string | null = null;

export function startAffiliateTracker(token: string, appFlag?: string): void {
  if (!token) throw new Error('The affiliate tracker needs a token.');
  isStarted = true;
  note({ affiliateTracker: appFlag ?? 'started' });
}

/** Registers that someone came by an affiliate's link. */
export async function clickAffiliateLink(url: string): Promise<string | null> {
  if (!isStarted) throw new Error('The affiliate tracker has not been started.');
  note({ affiliateClick: url });
  const answer = await askServer<{ unpl: string | null }>('affiliateClick', { url });
  // An answer without a mark keeps the earlier one, though the caller gets null.
  unpl = answer.unpl ?? unpl;
  return answer.unpl;
}

export const lastAffiliateClick = async (): Promise<string | null> => unpl;
