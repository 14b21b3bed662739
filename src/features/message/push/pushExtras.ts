import { isIOS } from '#/shell/platform';
import { isRecord, parseRecord } from '#/shell/utils/records';
import type { MessageJump } from './jump';

const flags = ['isSkipPermission', 'targetUrlDecode', 'arrivedAudioPlay'] as const;

/** Hosts hand truth values over as texts. */
export function normalizePushExtrasBoolFields(extras: Readonly<Record<string, unknown>>): MessageJump {
  const isSet = (value: unknown) => value === true || value === 1 || /^(true|1)$/i.test(String(value));
  const present = flags.filter((name) => name in extras);
  return { ...extras, ...Object.fromEntries(present.map((name) => [name, isSet(extras[name])])) };
}

export interface ParsedPush {
  extras: MessageJump;
  title: string;
  payload: string;
  arrivedAudioPlay?: boolean;
  audioSource: string;
}

/** The record of a notice, which some hosts hand over as JSON text; undefined when it is damaged or holds nothing. */
export function readPush(pushMessageArgs: unknown): Record<string, unknown> | undefined {
  const push = typeof pushMessageArgs === 'string' ? parseRecord(pushMessageArgs) : pushMessageArgs;
  return isRecord(push) && Object.keys(push).length ? push : undefined;
}

const firstText = (...values: unknown[]) =>
  values.find((value): value is string => typeof value === 'string' && value !== '') ?? '';

/** A notice as either system hands it over: on iOS its extras lie beside what the system itself shows. */
export function parsePushExtras(pushMessageArgs: unknown): ParsedPush {
  const push = readPush(pushMessageArgs) ?? {};
  const own = isIOS ? push : push.extras;
  const extras = normalizePushExtrasBoolFields(isRecord(own) ? own : {});
  const { alert } = isIOS && isRecord(push.aps) ? push.aps : {};
  const { title, body } = isRecord(alert) ? alert : {};
  return {
    extras,
    title: firstText(push.title, title),
    payload: firstText(push.payload, body, isIOS && push.content),
    ...('arrivedAudioPlay' in extras && { arrivedAudioPlay: extras.arrivedAudioPlay }),
    audioSource: firstText(extras.audioSource),
  };
}
