/*
 * Joins the owner's rows and the fetched products into one `FlatList`. `useRecommendations`
 * supplies the product rows, the state for the footer and the functions that run at the list's end
 * and on a reload. Items hand their appearances to `useExposures`, whose capacity an answer from
 * the service can change, and `useScenes` ties the items' refs to the list's viewability callback.
 */
import { type ReactNode, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import {
  FlatList,
  type FlatListProps,
  type ImageStyle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type StyleProp,
  View,
} from 'react-native';
import { hostSystem } from './hostServices';
import type { ExposureReports } from './recommended/exposures';
import { FooterView } from './recommended/FooterView';
import { ItemComponents } from './recommended/ItemComponents';
import type { RecommendedRow, TapReports } from './recommended/records';
import { useExposures } from './recommended/useExposures';
import { type RequestParam, useRecommendations } from './recommended/useRecommendations';
import { useScenes } from './recommended/useScenes';

/**
 * The list mixes two kinds of rows, so a `FlatList` callback from the caller may receive a
 * recommended row as well as one of the owner's.
 */
type ListProps<T> = FlatListProps<T | RecommendedRow>;
/** What the list settles by itself. */
type Own =
  | ('data' | 'renderItem' | 'extraData' | 'onEndReached' | 'onEndReachedThreshold')
  | ('onViewableItemsChanged' | 'disableVirtualization' | 'ListFooterComponent');

interface VexaRecommendedListHandle {
  scrollToIndex: FlatList['scrollToIndex'];
}

interface VexaRecommendedListProps<T> extends Omit<ListProps<T>, Own>, TapReports, ExposureReports {
  /** Rows of the owner's, above the recommended products. */
  data: readonly T[];
  renderItem?: (item: T) => ReactNode;
  showRcm?: boolean;
  /** The service that recommends. */
  function_id?: string;
  requestParam: RequestParam;
  /** So many appearances are kept until they are reported, unless the service says otherwise. */
  exposeNum?: number;
  rcmTitleStyle?: StyleProp<ImageStyle>;
  /** Other rows are on the screen. */
  onViewableItemsChanged?: () => void;
  ref?: Ref<VexaRecommendedListHandle>;
}

/**
 * With a threshold of 0 an item counts as viewable as soon as any part of it shows. It is one
 * shared object because `FlatList` doesn't support changing this setting between renders.
 */
const anyPart = { itemVisiblePercentThreshold: 0 };
/** On iOS the pictures of so long a way are forgotten, in layout units. */
const LONG_WAY = 800;

/** Rows of the owner's, and below them products that a service recommends, two side by side, page by page. */
export function VexaRecommendedList<T>(props: VexaRecommendedListProps<T>) {
  const { data, renderItem, showRcm, function_id, requestParam, exposeNum, rcmTitleStyle, ref, ...rest } = props;
  // `list` still holds the caller's `onViewableItemsChanged` and `onScrollEndDrag`. The
  // component's own handlers come after the spread and replace them, so the caller's have to be
  // passed on by hand.
  const { rcmExposeData, rcmExposeDataNew, rcmCommonData, rcmClickData, rcmOrderData, ...list } = rest;
  const exposures = useExposures({ rcmExposeData, rcmExposeDataNew }, exposeNum);
  const scenes = useScenes(props.onViewableItemsChanged);
  const recommended = useRecommendations({
    showRcm,
    function_id,
    requestParam,
    onAnswer(answer) {
      // A numeric text works too: '20' sets the capacity to 20. A missing value becomes NaN, which
      // fails the comparison just as 0 does, and the capacity stays as it was.
      if (Number(answer.exposeNum) > 0) exposures.setCapacity(Number(answer.exposeNum));
    },
  });
  // The owner's rows come first and keep their indexes: with two of them, the first recommended
  // row has index 2, which is also what `scrollToIndex` counts by.
  const rows = useMemo(() => [...data, ...recommended.rows], [data, recommended.rows]);
  const view = useRef<FlatList<T | RecommendedRow>>(null);
  // No dependencies are needed, since the view is looked up at the time of the call; before it is
  // mounted the call does nothing.
  useImperativeHandle(ref, () => ({ scrollToIndex: (place) => view.current?.scrollToIndex(place) }), []);

  // The offset at the last clearing. It is a ref because a change needs no new drawing.
  const cleared = useRef(0);
  function onScrollEndDrag(event: NativeSyntheticEvent<NativeScrollEvent>): void {
    props.onScrollEndDrag?.(event);
    const { y } = event.nativeEvent.contentOffset;
    // The way is measured in both directions from the last clearing: after one at 900, the next
    // needs an offset above 1700 or below 100.
    if (Platform.OS !== 'ios' || Math.abs(y - cleared.current) <= LONG_WAY) return;
    cleared.current = y;
    // Scrolling doesn't wait for the cache, and a failure is only logged.
    hostSystem.clearImageCache().catch((error) => console.warn(error));
  }
  // Props before the `list` spread are defaults that a caller may replace, such as the key made
  // from the index; those after it are fixed. `extraData` makes the list draw again when the
  // request's state changes while the rows stay the same.
  return (
    <FlatList
      keyExtractor={(_, index) => `${index}_`}
      viewabilityConfig={anyPart}
      {...list}
      ref={view}
      data={rows}
      extraData={recommended}
      renderItem={({ item, index }) => (
        <ItemComponents
          ref={scenes.refOf(index)}
          item={item}
          index={index}
          renderItem={renderItem}
          rcmTitleStyle={rcmTitleStyle}
          rcmCommonData={rcmCommonData}
          rcmClickData={rcmClickData}
          rcmOrderData={rcmOrderData}
          rcmOrder={Boolean(rcmOrderData)}
          addRcmExposeData={exposures.add}
          sendRcmExposeData={exposures.send}
        />
      )}
      disableVirtualization
      onViewableItemsChanged={scenes.onViewableItemsChanged}
      onScrollEndDrag={onScrollEndDrag}
      onEndReached={recommended.reachEnd}
      onEndReachedThreshold={1}
      ListFooterComponent={
        recommended.firstGet ? <View /> : <FooterView data={recommended} reloadRcmData={recommended.reload} />
      }
    />
  );
}
