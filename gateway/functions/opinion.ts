/*
 * Lists the opinions on the caller's store and records one answer to each, under the name of the
 * staff member.
 */
import { answerOpinion, opinionsOf } from '../data/opinions';
import { staffByPin } from '../data/staff';
import type { Call, GatewayFunctions } from '../types';
import { storeOf } from './productStore';

const here = (call: Call) => storeOf(call)?.id ?? 0;

/** What the mini-app for customers' opinions asks. */
export const opinionFunctions: GatewayFunctions = {
  'app.opinion.list': (_, call) => ({ data: opinionsOf(here(call)) }),
  'app.opinion.answer'({ code }: { code: string }, call) {
    // The search stays within the caller's store, so a code from another store counts as deleted.
    const opinion = opinionsOf(here(call)).find((one) => one.code === code);
    if (!opinion) return { success: false, message: '评价已删除' };
    // Checked before writing, so a second answer cannot replace a colleague's.
    if (opinion.done) return { success: false, message: '已由同事跟进' };
    answerOpinion(here(call), code, staffByPin(call.pin)?.name ?? '');
    return {};
  },
};
