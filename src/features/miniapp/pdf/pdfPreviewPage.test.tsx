/*
 * Tests the preview page around the viewer, with `PdfView` replaced by a stub that shows the text
 * "pages". The stub keeps the props it was last given in `viewer`, so a test can read the zoom it
 * was handed and play the viewer's part by calling its handlers.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import PdfPreviewPage from './PdfPreviewPage';
import type { PdfViewProps } from './viewerProps';

/**
 * Hoisted because `vi.mock` is moved above the imports, where an ordinary constant wouldn't exist
 * yet.
 */
const viewer = vi.hoisted(() => ({ props: {} as PdfViewProps }));
vi.mock('./PdfView', () => ({
  default(props: PdfViewProps) {
    viewer.props = props;
    return 'pages';
  },
}));

beforeEach(() => void freshApp());

// The type is compared with regard to case, and both values may also come inside `extras`.
it.each([
  [{}, '未提供 PDF 文件路径'],
  [{ type: 'PDF', url: 'a.pdf' }, '不支持的文件类型：PDF'],
  [{ extras: { type: 'pdf', url: 'a.pdf' } }, 'pages'],
])('%j shows "%s"', async (props, text) => {
  render(<PdfPreviewPage {...props} />);
  await screen.findByText(text);
});

it('zooms by steps, and back to the whole page after fingers have widened it', async () => {
  render(<PdfPreviewPage type="pdf" url="a.pdf" />);
  await screen.findByText('pages');
  const [smaller, larger] = ['缩小', '放大'].map((name) => screen.getByRole('button', { name }));
  const seen: string[] = [];
  for (let i = 0; i < 7; i += 1) {
    await press(larger as HTMLElement);
    seen.push(screen.getByText(/%$/).textContent ?? '');
  }
  // Each step multiplies by 1.2 and the last is cut off at 3: 2.986 * 1.2 would be 3.58.
  expect(seen).toEqual(['120%', '144%', '173%', '207%', '249%', '299%', '300%']);
  for (let i = 0; i < 7; i += 1) await press(smaller as HTMLElement);
  expect(screen.getByText('100%')).toBeTruthy();

  const before = viewer.props.zoom;
  act(() => viewer.props.onScaleChanged?.(1.1));
  await screen.findByText('110%');
  await press(smaller as HTMLElement);
  expect(viewer.props.zoom).toEqual({ factor: 1 });
  // Equal in value but a new record: the browser viewer reacts to the record's identity, so the
  // same one would leave the pages at 1.1.
  expect(viewer.props.zoom).not.toBe(before);
});

it('says that a document could not be loaded', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  render(<PdfPreviewPage type="pdf" url="a.pdf" />);
  await screen.findByText('pages');
  act(() => viewer.props.onError?.({ cause: new Error('404') }));
  await screen.findByText('加载 PDF 失败');
});
