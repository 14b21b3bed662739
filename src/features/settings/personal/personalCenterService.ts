/*
 * Each function here names one server function and hands its parameters to request, whose result
 * goes back unchanged, so success or failure is for the caller to check. Global.deviceId is read
 * at each call.
 */
import { request } from '#/net/request';
import { Global } from '#/shell/Global';

export interface FeedbackType {
  code: string;
  name: string;
}

export interface Feedback {
  type: string;
  description: string;
}

/** Sends the account's push messages to this device, or no longer. */
export const setPushDevice = (pin: string, isOn: boolean) =>
  request({
    functionId: isOn ? 'app.push.device.bind' : 'app.push.device.unbind',
    params: { pin, deviceId: Global.deviceId },
  });

export const getFeedbackTypes = () => request<FeedbackType[]>({ functionId: 'app.feedback.type.query', method: 'GET' });

export const saveFeedback = (params: Feedback) => request({ functionId: 'app.feedback.save', params });
