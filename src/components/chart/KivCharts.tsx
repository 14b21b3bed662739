import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import type { ChartPage, ChartPageHandle, ChartPageProps } from './ChartPage';
import { type ChartOptions, type ChartStart, HIDE_TIP } from './chartMessages';

export interface KivChartsHandle {
  /** Changes the options that are given, and leaves the others. */
  setChartOptions(options: ChartOptions): void;
  hideToolTip(): void;
}

interface Props {
  options?: ChartOptions;
  /** In layout units. */
  height?: number;
  width?: number;
  backgroundColor?: string;
  /** The chart can be drawn from now on. */
  finishedEchats: () => void;
  onMessage?: ChartPageProps['onMessage'];
  ref?: Ref<KivChartsHandle>;
}

/** A chart, drawn by its engine in a page of its own. It loads with the first chart that shows. */
export function KivCharts({ options, height = 300, width, backgroundColor = 'transparent', ref, ...props }: Props) {
  const [Page, setPage] = useState<typeof ChartPage>();
  const page = useRef<ChartPageHandle>(null);
  const hasBegun = useRef(false);
  const post = (text: string) => {
    if (hasBegun.current) page.current?.post(text);
  };
  useEffect(() => void import('./ChartPage').then((loaded) => setPage(() => loaded.ChartPage)), []);
  const handle: KivChartsHandle = {
    setChartOptions: (changed) => post(JSON.stringify(changed)),
    hideToolTip: () => post(HIDE_TIP),
  };
  useImperativeHandle(ref, () => handle);
  const written = options && JSON.stringify(options);
  const change = useEffectEvent(() => written && post(written));
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal options, made anew, change nothing
  useEffect(() => {
    // Drawing takes a while: what has changed beside the chart is painted first.
    const frame = requestAnimationFrame(() => setTimeout(change));
    return () => cancelAnimationFrame(frame);
  }, [written]);

  function begin(): void {
    props.finishedEchats();
    const start: ChartStart = { height, width, options };
    page.current?.post(JSON.stringify(start));
    hasBegun.current = true;
  }
  const size = { width, height, backgroundColor };
  return (
    <View style={[size, { flexDirection: 'row' }]}>
      {Page && <Page ref={page} style={[{ flex: 1 }, size]} onLoad={begin} onMessage={props.onMessage} />}
    </View>
  );
}
