import { randomUUID } from 'node:crypto';
import { companyOf } from '../core/access';
import { isTicket } from '../core/keys';
import { postOf, type Staff, staff, staffByPin } from '../session/data/staff';
import { workplaceOf } from '../session/data/workplaces';

/** In ms. Going back to a page opens it again with the same token. */
const LIFE = 10 * 60 * 1000;
const visitors = new Map<string, { pin: string; until: number }>();

/** The address that takes a jump token: it shows one of our pages to whom the token belongs. */
export const JUMP_ADDRESS = '/gateway/pages/loginJump';

/** A token that opens our web pages as this member of staff. */
export function issueJumpToken(pin: string): string {
  const now = Date.now();
  for (const [token, { until }] of visitors) if (until < now) visitors.delete(token);
  const token = randomUUID();
  visitors.set(token, { pin, until: now + LIFE });
  return token;
}

export function visitorWith(token: string | null): Staff | undefined {
  const { pin, until = 0 } = visitors.get(token ?? '') ?? {};
  return until > Date.now() ? staffByPin(pin) : undefined;
}

/** Who holds the login token that a page got from the application, with nothing but the post that they work in now. */
export function holderOf(token: string | null): Staff | undefined {
  const holder = staff.find(({ pin }) => isTicket('token', pin, token ?? ''));
  const tenant = companyOf(token ?? '') ?? holder?.posts[0]?.tenantId ?? '';
  const post = postOf(holder?.pin, tenant);
  return holder && { ...holder, posts: post ? [{ ...post, ...workplaceOf(holder.pin, tenant) }] : [] };
}
