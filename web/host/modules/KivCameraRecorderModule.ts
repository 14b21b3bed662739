/*
 * Plays speech recognition with a field whose text goes out as `KivAsrResult` events, and opens
 * the recorder's view. The code of both is loaded late, so each has a flag that tells whether it
 * is still wanted by then.
 */
import type { AsrResult, CameraRecorderModule } from '#/host/cameraRecorder';
import type { BrowserRecorder, BrowserRecorderView } from '#/host/KivCameraRecorder.web';
import { emit } from '../events';
import type { SpeechField } from '../speechField';
import { removeOldVideos } from '../videos';

const say = (result: AsrResult) => emit('KivAsrResult', { type: 'result', ts: Date.now(), ...result });

let field: SpeechField | undefined;
/** The last that was asked for: the field may only come after it is no longer wanted. */
let isWanted = false;

export default {
  async resumeASR() {
    isWanted = true;
    const { openSpeechField } = await import('../speechField');
    // Looked up after the wait, so of two overlapping calls only the first finds no field.
    const tapRestarted = !field;
    // A `stopASR` during the import found nothing to close, so a field opened now would stay.
    if (isWanted) {
      field ??= openSpeechField({
        onText: (text) => say({ text }),
        onSentence: (text) => say({ text, isEndpoint: true }),
        top: 56,
      });
    }
    return { code: 0, tapRestarted };
  },
  async stopASR() {
    isWanted = false;
    field?.close();
    field = undefined;
  },
  cleanupExpiredRecordFiles: ({ expireDays }) => removeOldVideos('camera_record', expireDays),
  openView(box, tell) {
    let view: BrowserRecorderView | undefined;
    let isClosed = false;
    void import('../camera/recorderView').then(({ openRecorderView }) => {
      // Opening after `close` would leave a view that nobody can put away.
      if (!isClosed) view = openRecorderView(box, tell);
    });
    return {
      knows: () => true,
      // A command that comes before the view is there is dropped, not kept for later.
      send: (command, config) => view?.send(command, config),
      close() {
        isClosed = true;
        view?.close();
      },
    };
  },
} satisfies CameraRecorderModule & BrowserRecorder;
