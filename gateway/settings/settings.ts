import { uploadAddress } from '../core/files';
import { stored } from '../core/store';
import { type GatewayFunctions, open } from '../core/types';

interface Feedback {
  pin?: string;
  type: string;
  description: string;
}

const feedback = stored<Feedback[]>('feedback', () => []);
/** Devices that receive the push messages of an account. */
const pushDevices = stored<Record<string, string[]>>('pushDevices', () => ({}));

function switchPush(pin: string, deviceId: string, isOn: boolean) {
  pushDevices.change((devices) => {
    const others = (devices[pin] ?? []).filter((device) => device !== deviceId);
    devices[pin] = isOn ? [...others, deviceId] : others;
  });
  return {};
}

const feedbackTypes: Record<string, string[]> = {
  zh_CN: ['功能异常', '使用建议', '其他'],
  zh_HK: ['功能異常', '使用建議', '其他'],
  en_US: ['Something is broken', 'Suggestion', 'Other'],
};

export const settingsFunctions: GatewayFunctions = {
  'app.feedback.type.query': (_, { language }) => ({
    data: (feedbackTypes[language] ?? []).map((name, index) => ({ code: String(index + 1), name })),
  }),
  'app.feedback.save'({ type, description }: Feedback, { pin }) {
    feedback.change((all) => all.push({ pin, type, description }));
    return {};
  },
  'app.push.device.bind': ({ deviceId }, { pin = '' }) => switchPush(pin, deviceId, true),
  // A device may let go of an account whose login is over, though of no other device's.
  'app.push.device.unbind': open(({ deviceId, pin }: { deviceId: string; pin: string }, { device }) =>
    device === deviceId ? switchPush(pin, deviceId, false) : { success: false },
  ),

  // Logs also come from devices on which nobody can sign in.
  'ostra.consume.logFile.preSignUrl': open(() => {
    const { uploadUrl, url } = uploadAddress('log');
    return { data: { preSignUrl: uploadUrl, key: url.replace(/^.*\//, '') } };
  }),
  'ostra.consume.logFile.save': open(() => ({})),
};
