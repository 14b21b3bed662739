/*
 * Runs the document view against prepared network answers and reads the iframe that results.
 * Passing onOutcome makes the view download the text itself, which is why the tests find it in
 * srcdoc and not behind an address.
 */
import { render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivLog } from '#/shell/log';
import { KivHtmlWebView } from './KivHtmlWebView';

const privacy = 'https://static.test/privacy.html';
const frame = () => screen.getByTitle<HTMLIFrameElement>('document');

test('a document is downloaded and shown apart from the application', async () => {
  freshApp({ answers: { [privacy]: { text: '隐私政策' } } });
  const onOutcome = vi.fn();
  const { rerender } = render(<KivHtmlWebView source={{ uri: privacy }} onOutcome={onOutcome} />);
  await waitFor(() => expect(frame().srcdoc).toContain('隐私政策'));
  expect(onOutcome.mock.calls).toEqual([[true]]);
  expect(frame().getAttribute('sandbox')).not.toContain('allow-same-origin');
  // The address is kept from the first render, so new props on the same instance leave the first
  // document in place.
  rerender(<KivHtmlWebView source={{ uri: 'https://static.test/other.html' }} />);
  expect(frame().srcdoc).toContain('隐私政策');
});

test('a failed download leaves the page empty and a line in the log', async () => {
  const offline = () => {
    throw new Error('offline');
  };
  freshApp({ answers: { [privacy]: offline } });
  const log = vi.spyOn(KivLog, 'e').mockReturnValue(undefined);
  const onOutcome = vi.fn();
  render(<KivHtmlWebView source={{ uri: privacy }} onOutcome={onOutcome} />);
  // Only the start of the line is matched, as the serialized error follows it.
  await waitFor(() =>
    expect(log).toHaveBeenCalledWith('KivHtmlWebView', expect.stringMatching(`^获取${privacy}出错：`)),
  );
  expect([frame().srcdoc, ...onOutcome.mock.calls]).toEqual(['', [false]]);
});
