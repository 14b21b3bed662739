import type { Request } from 'playwright-core';

/** Whether a page calls this gateway function. Every call names those that the page's address slows down or lets fail. */
export const isCallOf =
  (functionId: string) =>
  (request: Request): boolean =>
    `${request.url()}&${request.postData() ?? ''}&`.includes(`functionId=${functionId}&`);
