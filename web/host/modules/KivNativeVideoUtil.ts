/*
 * Measures, saves and opens videos with the browser's own means. Compressing and watermarking
 * answer code 1 at once and leave the video as it was. Saving and measuring report failures as
 * code 1 too, so their promises resolve either way.
 */
import type { KivNativeVideoModule } from '#/host/KivNativeVideoUtil';
import type { BrowserFiles } from '#/host/KivVideoView.web';
import type { NativeResult } from '#/host/resCode';
import { element } from '../element';
import { nameOf, readFile, saveFile } from '../files';
import { readVideo } from '../videos';

async function save(address: string): Promise<NativeResult> {
  try {
    const video = await readFile(address);
    // A blob may come without a type, and the name is then made as for an mp4.
    saveFile(video, nameOf(address, video.type || 'video/mp4'));
    return { code: 0 };
  } catch (error) {
    return { code: 1, message: String(error) };
  }
}

function measure(src: string): Promise<NativeResult> {
  // One of the two events settles the promise. Only the metadata is needed for that, and duration
  // is in seconds, as the element gives it.
  return new Promise((resolve) => {
    const video = element('video', { preload: 'metadata' });
    video.onloadedmetadata = () => {
      const { videoWidth: width, videoHeight: height, duration } = video;
      resolve({ code: 0, data: { width, height, duration } });
    };
    video.onerror = () => resolve({ code: 1, message: video.error?.message });
    // Set last, so that both handlers are in place before loading starts.
    video.src = src;
  });
}

const unable = '浏览器无法处理视频';

export default {
  // A browser can't write the videos that the other clients take.
  compressVideo: async () => ({ code: 1, message: unable, data: { success: false, error: unable } }),
  addWatermarkToVideo: async () => ({ code: 1, message: unable }),
  getVideoInfo: (params) => measure((params as { uri?: string }).uri ?? ''),
  async openFile(path) {
    const video = await readVideo(path);
    // When readVideo finds nothing, its empty answer is passed on. Otherwise the object URL holds
    // the video until it is revoked or the page goes away.
    return video && URL.createObjectURL(video);
  },
  saveVideoWithUrl: save,
  saveVideoWithFile: ({ uri }) => save(uri),
} satisfies KivNativeVideoModule & BrowserFiles;
