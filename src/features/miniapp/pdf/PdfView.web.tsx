/*
 * Opens the document at `uri` and draws it in a scrolling box, with only the pages near the window
 * in the DOM. The measured room and the first page's ratio give the page width, which the zoom
 * factor multiplies. Scrolling, zooming and pages that report their own ratio change state here,
 * and `Pages` works out from it which pages to draw and where. The factor comes from the `zoom`
 * prop or from gestures; only gestures are reported back.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import { useSteady } from '#/shell/useSteady';
import { type OpenPdf, openPdf } from './openPdf.web';
import { PdfPage } from './PdfPage.web';
import { placesOf } from './pagePlaces';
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
  const [scrolled, setScrolled] = useState(0);
  /** Of the pages whose form isn't the first one's, as far as they have been seen. */
  const [ratios, setRatios] = useState<ReadonlyMap<number, number>>(new Map());
  const scroller = useRef<HTMLDivElement>(null);
  // The factor when the gesture began. `widen` gets its times relative to that moment, so
  // multiplying the current factor instead would compound with each move.
  const pinched = useRef(factor);
  // The factor that the scroll position was last fitted to.
  const drawn = useRef(factor);

  // An effect event, so that a new `onError` from the parent doesn't open the document again.
  const fail = useEffectEvent((cause: unknown) => {
    setFailed(true);
    props.onError?.({ cause });
  });
  useEffect(() => {
    const { opened, close } = openPdf(uri);
    // Closing doesn't keep an opening already under way from settling. Without this flag, a late
    // result for an earlier `uri` would replace the current document or show as its failure.
    let isClosed = false;
    setFile(undefined);
    setFailed(false);
    setRatios(new Map());
    opened.then(
      (file) => isClosed || setFile(file),
      (error) => isClosed || fail(error),
    );
    return () => {
      isClosed = true;
      close();
    };
  }, [uri]);

  // Goes by the record, not by its number: after a pinch to 1.1, a new `{ factor: 1 }` leads back
  // to 1 even if the record before it also said 1.
  useEffect(() => {
    if (zoom) setFactor(zoom.factor);
  }, [zoom]);

  // Keeps gestures within the limits: with 1 to 3, a pinch from 2 by 2 times ends at 3. At a limit
  // nothing changes, so nothing is reported.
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
    // From factor 1 to 2 in a window 500 high, a `scrollTop` of 300 becomes (300 + 250) * 2 - 250
    // = 850. This must run before the browser paints, or the pages would jump.
    const times = factor / drawn.current;
    drawn.current = factor;
    if (!area || times === 1) return;
    area.scrollTop = (area.scrollTop + area.clientHeight / 2) * times - area.clientHeight / 2;
    area.scrollLeft = (area.scrollLeft + area.clientWidth / 2) * times - area.clientWidth / 2;
    setScrolled(area.scrollTop);
  }, [factor]);

  // Stores a ratio only if it differs from what is assumed for that page, so pages like the first
  // cost no new render. The map is copied from `before` because several pages may report before
  // the next render.
  const learnRatio = useSteady((page: number, ratio: number) => {
    if (ratio !== (ratios.get(page) ?? file?.ratio)) setRatios((before) => new Map(before).set(page, ratio));
  });

  // Each page can be seen whole.
  const width = file ? Math.min(room.width, room.height / file.ratio) * factor : 0;
  // `room` starts at zero, so the pages wait for the first layout as well as for the file.
  return (
    <View
      style={[styles.view, props.style]}
      onLayout={({ nativeEvent: { layout } }) => setRoom({ width: layout.width, height: layout.height })}
    >
      <div
        ref={scroller}
        onScroll={({ currentTarget }) => setScrolled(currentTarget.scrollTop)}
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
          <Pages
            {...{ file, width, ratios, scrolled, learnRatio }}
            gap={GAP * factor}
            windowHeight={room.height}
            isWindowEach={enablePaging}
          />
        )}
      </div>
      {!file && !isFailed && <VexaLoadingView color="#f02b2b" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

interface PagesProps {
  file: OpenPdf;
  width: number;
  gap: number;
  ratios: ReadonlyMap<number, number>;
  learnRatio: (page: number, ratio: number) => void;
  scrolled: number;
  windowHeight: number;
  /** No page is lower than the window. */
  isWindowEach?: boolean;
}

/** The pages near the window, and the room of all others. */
function Pages({ file: { pdf, ratio }, width, gap, ratios, scrolled, windowHeight, ...props }: PagesProps) {
  const { numPages } = pdf;
  // For a width of 400, a form of 0.5 and a gap of 8 this gives 208; in a window 500 high with
  // paging it gives 500.
  const heightWith = (form: number, below = gap) =>
    Math.max(width * form + below, props.isWindowEach ? windowHeight : 0);
  const heightOf = (page: number) => heightWith(ratios.get(page) ?? ratio, page === numPages ? 0 : gap);
  // Only pages with a learned ratio are listed. `topOf` walks through this map on each call, so it
  // stays cheap while few pages differ.
  const others = new Map([...ratios.keys()].map((page) => [page, heightOf(page)]));
  const { topOf, pageAt } = placesOf(numPages, heightWith(ratio), others);
  // Half a window is drawn ahead on both sides. Places before the start or past the end fall on
  // the first or last page, so the range is never empty.
  const first = pageAt(scrolled - windowHeight / 2);
  const last = pageAt(scrolled + windowHeight * 1.5);
  // The padding stands in for the pages above `first`. With `border-box` it counts as part of the
  // height, so the scrollbar keeps its size whichever pages are drawn.
  return (
    <div
      style={{
        width: 'fit-content',
        minWidth: '100%',
        boxSizing: 'border-box',
        height: topOf(numPages) + heightOf(numPages),
        paddingTop: topOf(first),
      }}
    >
      {Array.from({ length: last - first + 1 }, (_, index) => first + index).map((page) => (
        <div key={page} style={{ width, height: heightOf(page), margin: '0 auto', scrollSnapAlign: 'start' }}>
          <PdfPage pdf={pdf} page={page} width={width} ratio={ratios.get(page) ?? ratio} onRatio={props.learnRatio} />
        </div>
      ))}
    </div>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, overflow: 'hidden' } });
