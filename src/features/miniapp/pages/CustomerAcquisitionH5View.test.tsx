/*
 * Checks that the calling screen clears the web view's cache, disk files included, while the web
 * view still exists.
 */
import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import CustomerAcquisitionH5View from './CustomerAcquisitionH5View';

const { cleared } = vi.hoisted(() => ({ cleared: [] as unknown[] }));
vi.mock('#/components/webView/HostWebView', async () => {
  const { useImperativeHandle, useRef } = await import('react');
  return {
    HostWebView({ ref }: { ref: never }) {
      const view = useRef<HTMLDivElement>(null);
      // The stub records a call only while its element is mounted. React empties view.current on
      // unmount, so a clean-up that comes too late pushes nothing and the last check sees []
      // instead of [true].
      useImperativeHandle(ref, () => ({
        clearCache: (includeDiskFiles: boolean) => view.current && cleared.push(includeDiskFiles),
      }));
      return <div ref={view} />;
    },
  };
});

it('leaves nothing of a call in the web view', () => {
  freshApp();
  const call = { uuid: 'u', appCode: 'a', bizKey: 'k', bizType: 1, mobile: 'm', voiceLine: '1', userRealIp: '' };
  const { unmount } = render(<CustomerAcquisitionH5View {...call} />);
  expect(cleared).toEqual([]);
  unmount();
  expect(cleared).toEqual([true]);
});
