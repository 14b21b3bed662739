import { request } from '#/net/request';
import type { CaptchaProof, CaptchaRequest } from './customerRecords';

/** Sends a code to a phone. */
export const applyCaptcha = (params: CaptchaRequest) =>
  request({ functionId: 'app.mobile.applyCaptcha', method: 'POST', params });

/** Answers the pin of the customer whose phone received the code. */
export const verifyCaptcha = (params: CaptchaProof) =>
  request<string>({ functionId: 'app.mobile.verifyCaptcha', method: 'POST', params });
