import type { simulationSessionEndStatusEnum } from './enums';

/** Whom the AI plays. */
export interface Persona {
  personaCode: string;
  personaName?: string;
  description?: string;
  /** 1 plays a customer, 2 a trainer. */
  category?: number;
  sortOrder?: number;
}

/** What is rehearsed. */
export interface Scenario {
  scenarioCode?: string;
  scenarioName?: string;
  /** Of `aiSimulationSceneTypeEnum`; without one it is a talk. */
  sceneType?: number;
  personas?: readonly Persona[];
  /** Shown before the start. */
  background?: string;
}

/** What the staff member has said. The opening has no text. */
export interface ChatTurn {
  sessionKey: string;
  text: string;
  /** Where it stands in the recording, "HH:MM:SS". */
  beginTime: string;
  endTime: string;
}

export interface ChatReply {
  reply: string;
  /** The AI customer ends the talk. */
  shouldEnd?: boolean;
  endReason?: string;
}

/** An event of a streamed reply. */
export interface ChatEvent {
  event?: string;
  /** A piece of the reply. */
  text?: string;
  [field: string]: unknown;
}

export interface SseChatCallbacks {
  /** Asked before each piece and twice a second; true stops the stream. */
  shouldAbort?: () => boolean;
  onOpen?: () => void;
  onMeta?: (data: object) => void;
  onChunk?: (text: string, event: ChatEvent) => void;
  /** `sseEnd` marks a stream that has come to the gateway's own end. */
  onDone?: (data: Partial<ChatReply> & { sseEnd?: boolean }) => void;
  onError?: (failure: { sseEndReason: string; message: string }) => void;
}

/** Speech: 16-bit PCM, one channel, 24000 samples a second. */
export interface SpeechAudio {
  pcmBytes?: ArrayBuffer;
  audioByteLength: number;
  contentType: string;
}

/** Where a video goes. */
export interface UploadAddress {
  /** Takes one PUT of the file. */
  uploadUrl?: string;
  /** Where the video will be found. */
  videoUrl?: string;
  objectId?: string;
  fileKey?: string;
  expiresIn?: number;
}

type SessionEndStatus = (typeof simulationSessionEndStatusEnum)[keyof typeof simulationSessionEndStatusEnum];

export interface SessionEnd {
  sessionKey?: string;
  status?: SessionEndStatus;
  videoDuration?: number;
  videoUrl?: string;
}

/** How a practice ends for the page that has asked for it. */
export interface PracticeResult {
  success: boolean;
  reason: string;
  resCodeToMessage?: string;
  scenarioCode?: string;
  mode?: 'practice';
  sessionKey?: string;
  localVideoPath?: string;
  videoDurationSec?: number;
}
