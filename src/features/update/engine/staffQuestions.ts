import type { OstraDialogOptions } from '#/features/miniapp/sdk/updateEngine';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';

/** Whoever an update was offered to has left. The next colleague is asked anew. */
export class StaffLeft extends Error {
  constructor() {
    super('The colleague has signed out');
  }
}

/** Tells from now on whether who is signed in has left. Where nobody is, whoever signs in next can do so. */
export function watchStaff(): () => boolean {
  let { pin } = Global.vexaLoginInfo;
  return () => {
    pin ||= Global.vexaLoginInfo.pin;
    return Global.vexaLoginInfo.pin !== pin;
  };
}

/** Answers how to stop. */
export function whenStaffLeaves(tell: () => void): () => void {
  const hasLeft = watchStaff();
  const look = () => {
    if (hasLeft()) tell();
  };
  EventEmitter.addEventListener(eventNameList.routeChange, look);
  return () => EventEmitter.removeEventListener(eventNameList.routeChange, look);
}

/** Keeps a question that is asked already for who is signed in: it leaves with them, and `giveUp` hears so. */
export function keepForStaff(question: OstraDialogOptions, giveUp: (reason: StaffLeft) => void): void {
  const { hide } = question;
  const end = () => {
    stop();
    hide?.();
  };
  const stop = whenStaffLeaves(() => {
    end();
    giveUp(new StaffLeft());
  });
  question.hide = end;
}
