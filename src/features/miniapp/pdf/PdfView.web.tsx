import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import { type OpenPdf, openPdf } from './openPdf.web';
import { PdfPage } from './PdfPage.web';
import { useZoomGestures } from './useZoomGestures.web';
import type { PdfViewProps } from './viewerProps';

/** Between pages, at a factor of 1. */
const GAP = 8;
const DOUBLE_TAP = 2;

/** Draws a document page by page, as they are scrolled to. */
export default function PdfView({ source: { uri }, zoom, minScale, maxScale, enablePaging, ...props }: PdfViewProps) {
  const [file, setFile] = useState<OpenPdf>();
  const [isFailed, setFailed] = useState(false);
  const [factor, setFactor] = useState(zoom?.factor ?? 1);
  const [room, setRoom] = useState({ width: 0, height: 0 });
  /** Pages that have been near the window, and whether they are now. */
  const [near, setNear] = useState<ReadonlyMap<number, boolean>>(new Map([[1, true]]));
  const scroller = useRef<HTMLDivElement>(null);
  const pinched = useRef(factor);
  const drawn = useRef(factor);

  const fail = useEffectEvent((cause: unknown) => {
    setFailed(true);
    props.onError?.({ cause });
  });
  useEffect(() => {
    const { opened, close } = openPdf(uri);
    let isClosed = false;
    setFile(undefined);
    setFailed(false);
    opened.then(
      (file) => isClosed || setFile(file),
      (error) => isClosed || fail(error),
    );
    return () => {
      isClosed = true;
      close();
    };
  }, [uri]);

  useEffect(() => {
    if (zoom) setFactor(zoom.factor);
  }, [zoom]);

  const scaleTo = (wanted: number) => {
    const next = Math.min(Math.max(wanted, minScale), maxScale);
    if (next === factor) return;
    setFactor(next);
    props.onScaleChanged?.(next);
  };
  useZoomGestures(scroller, {
    begin() {
      pinched.current = factor;
    },
    widen: (times) => scaleTo(pinched.current * times),
    doubleTap: () => scaleTo(factor > minScale ? minScale : DOUBLE_TAP),
  });

  // What was in the middle stays there.
  useLayoutEffect(() => {
    const area = scroller.current;
    const times = factor / drawn.current;
    drawn.current = factor;
    if (!area || times === 1) return;
    area.scrollTop = (area.scrollTop + area.clientHeight / 2) * times - area.clientHeight / 2;
    area.scrollLeft = (area.scrollLeft + area.clientWidth / 2) * times - area.clientWidth / 2;
  }, [factor]);

  const isLaidOut = Boolean(file && room.width);
  useEffect(() => {
    const area = scroller.current;
    if (!area || !isLaidOut) return;
    const observer = new IntersectionObserver(
      (changes) =>
        setNear((before) => {
          const after = new Map(before);
          for (const { target, isIntersecting } of changes) {
            const page = Number((target as HTMLElement).dataset.page);
            if (isIntersecting || after.has(page)) after.set(page, isIntersecting);
          }
          return after;
        }),
      { root: area, rootMargin: '50% 0px' },
    );
    for (const frame of area.querySelectorAll('[data-page]')) observer.observe(frame);
    return () => observer.disconnect();
  }, [isLaidOut]);

  // Each page can be seen whole.
  const width = file ? Math.min(room.width, room.height / file.ratio) * factor : 0;
  return (
    <View
      style={[styles.view, props.style]}
      onLayout={({ nativeEvent: { layout } }) => setRoom({ width: layout.width, height: layout.height })}
    >
      <div
        ref={scroller}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: so that the keyboard can scroll it
        tabIndex={0}
        style={{
          position: 'absolute',
          inset: 0,
          overflow: 'auto',
          touchAction: 'pan-x pan-y',
          scrollSnapType: enablePaging ? 'y mandatory' : undefined,
        }}
      >
        {file && width > 0 && (
          <div style={{ width: 'fit-content', minWidth: '100%' }}>
            {Array.from({ length: file.pdf.numPages }, (_, index) => index + 1).map((page) => (
              <div
                key={page}
                data-page={page}
                style={{
                  width,
                  margin: '0 auto',
                  paddingBottom: page < file.pdf.numPages ? GAP * factor : 0,
                  minHeight: enablePaging ? room.height : undefined,
                  height: near.has(page) ? undefined : width * file.ratio + GAP * factor,
                  boxSizing: 'border-box',
                  scrollSnapAlign: 'start',
                }}
              >
                {near.has(page) && (
                  <PdfPage
                    pdf={file.pdf}
                    page={page}
                    width={width}
                    ratio={file.ratio}
                    isNear={near.get(page) === true}
                  />
                )}
              </div>
            ))}
          </div>
        )}
      </div>
      {!file && !isFailed && <VexaLoadingView color="#f02b2b" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, overflow: 'hidden' } });
