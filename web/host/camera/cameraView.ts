import type { NativeSyntheticEvent } from 'react-native';
import type { CameraViewProps, CodeReport } from '#/host/KivCamera';
import type { BrowserCameraView } from '#/host/KivCameraView.web';
import { element } from '../element';
import { launchOptions } from '../launchOptions';
import { draw, toJpeg } from '../pictures';
import { noteRead, withCamera } from './cameraStream';
import { readPicture } from './codeReader';
import { offerThings, withdrawThings } from './offerThings';
import { lyingFrame, visiblePart } from './visiblePart';

/** In ms, from one picture to the next: with a code in view, and while there is none. */
const PACE = { reading: 33, searching: 66 };
/** Among quick looks, one in so many is thorough. */
const THOROUGH = 4;
/** In ms: a camera that shows nothing by then won't. */
const OPENING = 15_000;
/** In ms, until a camera that has failed is tried again. */
const AGAIN = 1000;

const eventOf = <T>(nativeEvent: T) => ({ nativeEvent }) as NativeSyntheticEvent<T>;
const pause = (time: number) => new Promise((done) => setTimeout(done, time));

/** The picture of the view that was started last. */
let shown: HTMLVideoElement | undefined;

const isPlaying = (video?: HTMLVideoElement) => Boolean(video?.videoWidth && !video.paused);

/** Takes what the camera of the active view sees, as soon as that is something. */
export async function photograph(quality?: number): Promise<Blob> {
  const end = performance.now() + OPENING;
  while (!isPlaying(shown) && performance.now() < end) await pause(50);
  if (!shown || !isPlaying(shown)) throw new Error('The camera shows nothing');
  return toJpeg(draw(await createImageBitmap(shown), shown.videoWidth, shown.videoHeight), quality);
}

/** Shows the camera's picture in a box of the page, and reads the codes in what can be seen of it. */
export function openCameraView(box: HTMLElement): BrowserCameraView {
  const video = element('video', { muted: true, playsInline: true });
  Object.assign(video.style, { width: '100%', height: '100%', objectFit: 'cover' });
  box.append(video);

  let props: CameraViewProps | undefined;
  /** Counts starts and stops: a newer one ends the reading before it. */
  let turn = 0;

  async function read(isQuick: boolean): Promise<CodeReport | undefined> {
    const { videoWidth, videoHeight } = video;
    const { clientWidth, clientHeight } = box;
    if (!videoWidth || !clientWidth || !clientHeight || !props?.codeTypes.length) return undefined;
    const part = visiblePart({ width: videoWidth, height: videoHeight }, { width: clientWidth, height: clientHeight });
    const [width, height] = [part.readWidth, part.readHeight];
    const size = { resizeWidth: width, resizeHeight: height };
    const picture = await createImageBitmap(video, part.x, part.y, part.width, part.height, size);
    const codes = await readPicture(picture, props.codeTypes, isQuick);
    if (launchOptions.os !== 'ios') return { codes, width, height };
    const lying = codes.map((code) => ({ ...code, frame: lyingFrame(code.frame, width) }));
    return { codes: lying, width: height, height: width };
  }

  /** Torch, zoom and focus, as far as the camera has them. */
  function adjust(): void {
    const track = (video.srcObject as MediaStream | null)?.getVideoTracks()[0];
    if (!track || !props) return;
    const { torch, zoom, focus } = props;
    const wishes = [
      { torch: torch === 'on' },
      ...(zoom ? [{ zoom }] : []),
      ...(focus ? [{ pointsOfInterest: [focus], focusMode: 'single-shot' }] : []),
    ];
    const abilities = track.getCapabilities?.() ?? {};
    const possible = wishes.filter((wish) => Object.keys(wish).every((name) => name in abilities));
    // Reading waits for none of it.
    if (possible.length) track.applyConstraints({ advanced: possible as MediaTrackConstraintSet[] }).catch(() => {});
  }

  async function run(stream: () => Promise<MediaStream>): Promise<void> {
    const own = turn;
    let looks = 0;
    while (own === turn) {
      const current = await stream();
      if (own !== turn) return;
      if (video.srcObject !== current || video.paused) {
        video.srcObject = current;
        await video.play();
        adjust();
      }
      const start = performance.now();
      const report = await read(looks % THOROUGH !== 0);
      const isFound = Boolean(report?.codes.length);
      looks = isFound ? looks + 1 : 0;
      if (own === turn && report && isFound) {
        noteRead(current);
        props?.onCodes(eventOf(report));
      }
      await pause(Math.max(0, start + (isFound ? PACE.reading : PACE.searching) - performance.now()));
    }
  }

  function start(): void {
    const own = turn;
    shown = video;
    offerThings();
    withCamera(run).catch((error: unknown) => {
      if (own !== turn) return;
      props?.onFailure?.(eventOf({ message: String(error) }));
      setTimeout(() => own === turn && start(), AGAIN);
    });
  }

  function stop(): void {
    turn += 1;
    video.pause();
    // Another view may have begun before this one ends.
    if (shown === video) withdrawThings();
  }

  return {
    update(next) {
      const last = props;
      props = next;
      if (next.isActive && !last?.isActive) start();
      else if (!next.isActive && last?.isActive) stop();
      else if (last?.torch !== next.torch || last.zoom !== next.zoom || last.focus !== next.focus) {
        adjust();
      }
    },
    close() {
      stop();
      video.remove();
      if (shown === video) shown = undefined;
    },
  };
}
