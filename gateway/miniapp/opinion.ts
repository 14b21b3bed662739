/*
 * Lists what customers say about the caller's store and records which colleague has followed it
 * up. The opinions are the same for each store, but the follow-ups are kept by store.
 */
import type { Call, GatewayFunctions } from '../core/types';
import { staffByPin } from '../session/data/staff';
import { storeOf } from '../session/storeOf';
import { answerOpinion, opinionsOf } from './data/opinions';

const here = (call: Call) => storeOf(call)?.id ?? 0;

/** What the mini-app for customers' opinions asks. */
export const opinionFunctions: GatewayFunctions = {
  'app.opinion.list': (_, call) => ({ data: opinionsOf(here(call)) }),
  'app.opinion.answer'({ code }: { code: string }, call) {
    const opinion = opinionsOf(here(call)).find((one) => one.code === code);
    if (!opinion) return { success: false, message: '评价已删除' };
    // The first follow-up stands; a second would overwrite its name and day.
    if (opinion.done) return { success: false, message: '已由同事跟进' };
    answerOpinion(here(call), code, staffByPin(call.pin)?.name ?? '');
    return {};
  },
};
