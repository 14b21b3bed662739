import { hasNoAnswer, type ServiceResult } from '#/net/result';

/** Whether the cart is to show what became of an addition: nobody adds the same twice while that is unknown. */
export const isSettled = (answer?: ServiceResult): boolean => !answer || answer.success || hasNoAnswer(answer);
