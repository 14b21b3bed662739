import type { KivSherpaNcnnModule } from '#/host/KivSherpaNcnn';
import { emit } from '../events';
import type { SpeechField } from '../speechField';

/** In ms. Whoever has let go so soon wants to say nothing. */
const SHORTEST = 300;

interface Recording {
  begin: number;
  field: SpeechField;
  level: ReturnType<typeof setInterval>;
  /** Settled once something has been said, or the field was closed. */
  isOver: Promise<void>;
  end: () => void;
}
let running: Recording | undefined;

const tell = (text: string) => emit('onSherpaTranscript', { text });
const playLevel = () => emit('onSherpaLevel', { level: Math.random() });

function close(recording: Recording | undefined): void {
  recording?.field.close();
  clearInterval(recording?.level);
  recording?.end();
  if (running === recording) running = undefined;
}

export default {
  initialize: async () => {},
  async startRecording() {
    const { openSpeechField } = await import('../speechField');
    // Nobody waits any more for what was to be said there.
    close(running);
    let end = () => {};
    const isOver = new Promise<void>((resolve) => {
      end = resolve;
    });
    const onSentence = (text: string) => {
      tell(text);
      end();
    };
    running = {
      begin: Date.now(),
      field: openSpeechField({ onText: tell, onSentence, onClose: end }),
      level: setInterval(playLevel, 150),
      isOver,
      end,
    };
  },
  /** Who holds a button has no hand free to type, and does so when they have let go. */
  async stopRecording() {
    const recording = running;
    clearInterval(recording?.level);
    if (recording && Date.now() - recording.begin > SHORTEST) await recording.isOver;
    close(recording);
  },
  resetRecording: async () => {},
} satisfies KivSherpaNcnnModule;
