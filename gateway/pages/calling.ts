/*
 * Draws the screen of a call, whose state, time and end button have ids for the script loaded
 * after them.
 */
import { say, type WebPage } from './page';

/**
 * Pages are looked up by their exact name, so the address with a final slash needs a key too.
 */
const page: WebPage = () => `
  <link rel="stylesheet" href="/selvo/calling.css">
  <p class="note" id="state" role="status">${say('正在接通…', '正在接通…', 'Connecting…')}</p>
  <p class="sum" id="time">00:00</p>
  <p class="note">${say('号码已隐藏', '號碼已隱藏', 'The number is hidden')}</p>
  <button class="main" id="end">${say('挂断', '掛線', 'Hang up')}</button>
  <script src="/selvo/calling.js"></script>`;

/** Plays a call to a customer. */
export const callingPages = { calling: page, 'calling/': page } satisfies Record<string, WebPage>;
