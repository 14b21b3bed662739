import { addHostListener } from './hostEvents';
import { hostService, patience } from './hostService';

export interface KivSherpaNcnnModule {
  initialize(): Promise<void>;
  startRecording(): Promise<void>;
  stopRecording(): Promise<void>;
  resetRecording(): Promise<void>;
}

const MODULE = 'KivSherpaNcnnModule';
// Its models are unpacked when it first starts; its last words may take a moment.
const slow = { initialize: patience.work, stopRecording: patience.long };
const host = () => hostService<KivSherpaNcnnModule>(MODULE, slow) as KivSherpaNcnnModule;

/** Speech recognition on the device itself: no voice leaves it. */
export const KivSherpaNcnn = {
  initialize: async (): Promise<void> => host().initialize(),
  startRecording: async (): Promise<void> => host().startRecording(),
  stopRecording: async (): Promise<void> => host().stopRecording(),
  resetRecording: async (): Promise<void> => host().resetRecording(),
  /** All that has been understood since the recording began. */
  onTranscript: (listener: (text: string) => void): (() => void) =>
    addHostListener<{ text: string }>(MODULE, 'onSherpaTranscript', ({ text }) => listener(text)),
  /** How loud it is: 0 for silence, about 1 for a voice close by. */
  onLevel: (listener: (level: number) => void): (() => void) =>
    addHostListener<{ level: number }>(MODULE, 'onSherpaLevel', ({ level }) => listener(level)),
};
