/*
 * Chooses between two scroll views and gives callers the same handle for both. `plain` and `pull`
 * each belong to one of them, so the handle tries the pulling view first and falls back to the
 * plain one.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView } from 'react-native';
import {
  type PullRefreshHandle,
  PullRefreshScrollView,
  type PullRefreshScrollViewProps,
} from './PullRefreshScrollView';
import { INDICATOR_BODY_MAX_SIZE, INDICATOR_MAX_SIZE } from './refreshParts';

export interface VexaScrollViewHandle extends Pick<PullRefreshHandle, 'autoRefresh' | 'scrollTo'> {
  getScrollResponder: () => ReturnType<ScrollView['getScrollResponder']> | undefined;
  setNativeProps: (nativeProps: object) => void;
}

export interface VexaScrollViewProps extends Omit<PullRefreshScrollViewProps, 'ref'> {
  ref?: Ref<VexaScrollViewHandle>;
}

/** The platform's scroll view; with `onRefresh` or `onLoadMore` one that refreshes by a pull and loads more at its end. */
function ScrollArea({ ref, ...props }: VexaScrollViewProps) {
  const plain = useRef<ScrollView>(null);
  const pull = useRef<PullRefreshHandle>(null);
  const { onRefresh, onLoadMore } = props;
  useImperativeHandle(ref, () => {
    // Looked up at each call, since the mounted view can change. Before mounting it gives null,
    // and the optional calls below do nothing.
    const inner = () => pull.current?.scrollView() ?? plain.current;
    return {
      scrollTo: (...args) =>
        (pull.current ?? (plain.current as Pick<PullRefreshHandle, 'scrollTo'> | null))?.scrollTo(...args),
      autoRefresh() {
        // With `onLoadMore` alone the pulling view is mounted too, so the callback itself has to
        // be checked.
        if (onRefresh) pull.current?.autoRefresh();
      },
      getScrollResponder: () => inner()?.getScrollResponder(),
      setNativeProps: (nativeProps) => inner()?.setNativeProps(nativeProps),
    };
  }, [onRefresh]);
  // Going from one branch to the other changes the component's type, so React mounts the content
  // anew and its state is lost.
  if (onRefresh || onLoadMore) return <PullRefreshScrollView {...props} ref={pull} />;
  return <ScrollView automaticallyAdjustContentInsets={false} {...props} ref={plain} />;
}

/** Heights of the pull's header, for callers that lay out around it. */
export const VexaScrollView = Object.assign(ScrollArea, {
  bodySize: INDICATOR_BODY_MAX_SIZE,
  maxSize: INDICATOR_MAX_SIZE,
});
