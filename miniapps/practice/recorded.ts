/*
 * Shows the latest screen recording, which the application plays over an empty place in the page,
 * and lets the user hand it in or give it up. Opening the page changes things outside it, in the
 * application and on the root element, and `leave` takes these back.
 */
import { button, empty, h } from '../kit/elements';
import type { View } from '../kit/page';
import { demand, simulate } from './simulate';
import { text } from './texts';

interface Recorded {
  sessionKey: string;
  scenarioCode: string;
  localVideoPath: string;
  videoDurationSec: number;
}

const toList = () => simulate('nav.replaceHash', { path: '/Practice' });

/** The recording of the screen, to look at and to hand in. */
export async function recorded({ sessionKey }: Readonly<Record<string, string>>, isOpen: () => boolean): Promise<View> {
  const last = await simulate<Recorded>('screen.getLastResult', { sessionKey });
  const { localVideoPath } = last;
  // A page left meanwhile must stop here, before anything is set up: its view is thrown away, so
  // its `leave` would never run.
  if (!last.success || !localVideoPath || !isOpen()) {
    return { title: text('review'), body: empty(text('noRecording'), button(text('toList'), toList, 'small')) };
  }
  void simulate('screen.setPageChrome', { active: true });
  const root = document.documentElement;
  root.classList.add('filmed');
  /** The application plays the video here, over the page. */
  const place = h('div.video.wide');
  // The place joins the document only after this function has returned; its first size then sends
  // the first rectangle, and later sizes move the video along.
  const observer = new ResizeObserver(() => {
    const { left, top, width, height } = place.getBoundingClientRect();
    const previewRect = { left, top, width, height, viewportWidth: innerWidth, viewportHeight: innerHeight };
    // A place without width isn't laid out, so there is nowhere to play.
    if (width) void simulate('screen.previewVideo', { localVideoPath, previewRect });
  });
  observer.observe(place);
  const submit = async () => {
    const { scenarioCode, videoDurationSec } = last;
    await demand('upload.enqueue', { sessionKey, localVideoPath, scenarioCode, videoDurationSec });
    await simulate('jumpToPracticeList');
  };
  const giveUp = async () => {
    await simulate('screen.cancelFlow');
    await toList();
  };
  return {
    title: text('review'),
    body: place,
    foot: [button(text('giveUp'), giveUp), button(text('submit'), submit, 'main')],
    leave() {
      observer.disconnect();
      root.classList.remove('filmed');
      void simulate('screen.previewVideo', { action: 'close' });
      void simulate('screen.setPageChrome', { active: false });
    },
  };
}
