import type { KivSherpaNcnnModule } from '#/host/KivSherpaNcnn';
import { emit } from '../events';
import type { SpeechField } from '../speechField';

interface Recording {
  field: SpeechField;
  level: ReturnType<typeof setInterval>;
  /** Settled once something has been said, or the field was closed. */
  isOver: Promise<void>;
  end: () => void;
}
let running: Recording | undefined;

const tell = (text: string) => emit('onSherpaTranscript', { text });
const playLevel = () => emit('onSherpaLevel', { level: Math.random() });

function close(): void {
  running?.field.close();
  clearInterval(running?.level);
  running?.end();
  running = undefined;
}

export default {
  initialize: async () => {},
  async startRecording() {
    const { openSpeechField } = await import('../speechField');
    close();
    let end = () => {};
    const isOver = new Promise<void>((resolve) => {
      end = resolve;
    });
    const onSentence = (text: string) => {
      tell(text);
      end();
    };
    running = {
      field: openSpeechField({ onText: tell, onSentence, onClose: end }),
      level: setInterval(playLevel, 150),
      isOver,
      end,
    };
  },
  /** Who holds a button has no hand free to type, and does so when they have let go. */
  async stopRecording() {
    clearInterval(running?.level);
    await running?.isOver;
    close();
  },
  resetRecording: async () => {},
} satisfies KivSherpaNcnnModule;
