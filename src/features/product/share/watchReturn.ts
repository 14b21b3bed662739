import { AppState } from 'react-native';

/** By then an application has told what became of a picture, or never will, in ms. */
const ANSWERING = 1000;

/** Waits for users who have gone to another application and come back without an answer from it. */
export function watchReturn(): { isBack: Promise<void>; stop: () => void } {
  let wasAway = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let tell = () => {};
  const isBack = new Promise<void>((resolve) => {
    tell = resolve;
  });
  const listener = AppState.addEventListener('change', (state) => {
    clearTimeout(timer);
    if (state === 'background') wasAway = true;
    else if (state === 'active' && wasAway) timer = setTimeout(tell, ANSWERING);
  });
  const stop = () => {
    clearTimeout(timer);
    listener.remove();
  };
  return { isBack, stop };
}
