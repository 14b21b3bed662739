/*
 * Builds on FlatList, with the header above the rows and the empty notice or the list's end in its
 * footer. Sticky content travels as an extra first row, so indexes are shifted back before they
 * reach the caller. Reaching the end calls the shared load-more function.
 */
import { useImperativeHandle, useMemo, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { type KivListProps, ListEnd, NoRows, useLoadMore } from './listParts';

/** Takes the place of the first row. */
const STICKY = { isSticky: true };

/** The one list for rows that may be many: only those near the window are there. */
export function KivList<T>(props: KivListProps<T>) {
  const { data, keyExtractor, renderItem, onRefresh, refreshing = false, header, sticky, ref } = props;
  const list = useRef<FlatList<T | typeof STICKY>>(null);
  const loadMore = useLoadMore(props);
  // With sticky content, data[0] is row 1 of FlatList, and 1 - 1 gives the caller index 0 again.
  const before = sticky ? 1 : 0;
  // Memoised so that FlatList doesn't get a new array on each render. Emptiness is judged by data,
  // since these rows still hold the sticky one when data is empty.
  const rows = useMemo(() => (before ? [STICKY, ...data] : data), [before, data]);
  // Offset 0 is the top of the header, not the first row.
  useImperativeHandle(ref, () => ({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: false }) }));
  return (
    <FlatList
      ref={list}
      data={rows}
      keyExtractor={(item, index) => (item === STICKY ? 'sticky' : keyExtractor(item as T, index - before))}
      renderItem={({ item, index }) => <>{item === STICKY ? sticky : renderItem(item as T, index - before)}</>}
      ListHeaderComponent={<View>{header}</View>}
      // The first is the header.
      stickyHeaderIndices={before ? [1] : undefined}
      ListFooterComponent={
        <>
          {data.length === 0 && <NoRows {...props} />}
          {props.footer ?? <ListEnd {...props} />}
        </>
      }
      ListFooterComponentStyle={data.length === 0 && { flexGrow: 1 }}
      initialNumToRender={8}
      windowSize={5}
      // Browsers do so by themselves.
      maintainVisibleContentPosition={props.isHeaderLate ? { minIndexForVisible: before } : undefined}
      onEndReachedThreshold={1}
      onEndReached={loadMore}
      onRefresh={onRefresh}
      refreshing={refreshing}
      keyboardShouldPersistTaps="handled"
      style={[{ flex: 1 }, props.style]}
      contentContainerStyle={[{ flexGrow: 1 }, props.contentContainerStyle]}
    />
  );
}
