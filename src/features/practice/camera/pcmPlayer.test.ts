/*
 * Checks the PCM player against a fake host module whose `playPcmBase64` records its arguments,
 * covering encoding, format defaults, empty input and failure.
 */
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { createKivPcmPlayer } from './pcmPlayer';

it('plays bytes and base64 in the format asked for, and warns of a broken player once', async () => {
  const playPcmBase64 = vi.fn(async (..._: unknown[]) => {});
  freshApp({ host: { KivPcmPlayerModule: { playPcmBase64 } } });
  const onWarn = vi.fn();
  const player = createKivPcmPlayer({ onWarn });
  // 70,000 bytes span three pieces (32,768, 32,768 and 4,464), so a mistake at a seam would change
  // the base64.
  const bytes = Uint8Array.from({ length: 70_000 }, (_, index) => index);
  expect(await player.playPcm({ pcmBytes: bytes.buffer, sampleRate: 24000 })).toBe(true);
  expect(playPcmBase64.mock.lastCall).toEqual([Buffer.from(bytes).toString('base64'), 24000, 1, 16]);
  // Blank text trims to nothing, so the host isn't called again.
  expect([await player.playPcm({ audioBase64: ' ' }), playPcmBase64.mock.calls.length]).toEqual([false, 1]);
  playPcmBase64.mockRejectedValue(new Error('busy'));
  // A rate of 0 counts as missing and becomes 16000.
  const again = { audioBase64: 'AAAA', sampleRate: 0 };
  expect([await player.playPcm(again), await player.playPcm(again), onWarn.mock.calls.length]).toEqual([
    false,
    false,
    1,
  ]);
  expect(playPcmBase64.mock.lastCall).toEqual(['AAAA', 16000, 1, 16]);
});
