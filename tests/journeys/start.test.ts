/*
 * Opens the application once for each kind of client and waits until its root shows any text.
 */
import { expect, it } from 'vitest';
import { openPages } from '../page.ts';

const open = openPages();

it.each(['APP', 'PDA', 'PAD', 'PAD2', 'LARGE_SCREEN'])('starts on the client %s', async (client) => {
  const page = await open(`?client=${client}`);
  await expect.poll(() => page.locator('#root').innerText()).not.toBe('');
});
