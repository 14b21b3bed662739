import { button, type Content, h } from '../kit/elements';
import { isCovered, refresh } from '../kit/page';
import { text } from './texts';

/** How a video on this phone stands; null for one that it doesn't know. */
export interface Upload {
  status: 'in_progress' | 'success' | 'failed' | null;
}

/** How far the gateway has heard of a session: 0 nothing, 1 handed in, 2 its video is there, 3 its video is lost. */
export type Standing = 0 | 1 | 2 | 3;

/** In ms. */
const LOOK_AGAIN = 2000;

export function standingOf(standing: Standing, upload: Upload | undefined, retry: () => Promise<unknown>): Content {
  const status = upload?.status;
  if (standing === 2 || status === 'success') return h('span.done', text('uploaded'));
  if (standing === 3) return h('span.attention', text('lost'));
  if (status === 'in_progress') return h('span.quiet', text('uploading'));
  const again = button(text('retry'), () => retry().finally(refresh), 'small');
  return [h('span.attention', text(status ? 'uploadFailed' : 'waiting')), again];
}

/** Shows the page again as long as a video is on its way. */
export function lookAgain(uploads: readonly Upload[], isOpen: () => boolean): void {
  if (uploads.some(({ status }) => status === 'in_progress'))
    setTimeout(() => isOpen() && !isCovered() && refresh(), LOOK_AGAIN);
}
