import { staticHost } from '#/shell/config';
import { KivLog } from '#/shell/log';
import { type ParsedPush, parsePushExtras } from './push/pushExtras';

/** Address of a sound. */
export type PushSound = string;

const rapidDeliveryPendingPickupReminderAudio: PushSound = `${staticHost}/selvo/audio/push/delivery_pending_pickup_reminder.wav`;

export const PushAudioSourceEnum = {
  /** A rapid-delivery order waits to be picked. */
  RQDDDJH: 'RQDDDJH',
} as const;

const PUSH_AUDIO_SOURCE_MAP: Readonly<Record<string, PushSound>> = {
  [PushAudioSourceEnum.RQDDDJH]: rapidDeliveryPendingPickupReminderAudio,
  // Another name for the same.
  MSDDDJH: rapidDeliveryPendingPickupReminderAudio,
};

export interface PushAudioPlayer {
  play(sound: PushSound): void;
  stop(): void;
}

let player: PushAudioPlayer | null = null;

export function registerPushAudioPlayer(mounted: PushAudioPlayer | null): void {
  player = mounted;
}

/** The sound that a notice asks for, if any. */
function matchPushArrivalAudio(push: Pick<ParsedPush, 'arrivedAudioPlay' | 'audioSource'>): PushSound | null {
  const { arrivedAudioPlay, audioSource } = push;
  if (arrivedAudioPlay !== true) return null;
  const sound = Object.hasOwn(PUSH_AUDIO_SOURCE_MAP, audioSource) && PUSH_AUDIO_SOURCE_MAP[audioSource];
  if (sound) return sound;
  const reason = audioSource ? `未知 audioSource: ${audioSource}` : 'arrivedAudioPlay 为 true 但 audioSource 为空';
  KivLog.w('PushAudioPlayer/matchPushArrivalAudio', `${reason}，跳过播放`);
  return null;
}

/** Plays what an arriving notice asks for. Tells whether it asks for a sound that there is. */
export function playPushArrivalAudio(pushMessageArgs: unknown): boolean {
  const sound = matchPushArrivalAudio(parsePushExtras(pushMessageArgs));
  if (sound) player?.play(sound);
  return sound !== null;
}

/** @public */
export const stopPushArrivalAudio = (): void => player?.stop();
