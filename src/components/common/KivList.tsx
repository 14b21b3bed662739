/*
 * Draws the rows with React Native's `FlatList`, while the empty state, the end of the list and
 * the loading of more rows come from `listParts`, shared with the browser's list.
 */
import { useImperativeHandle, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { type KivListProps, ListEnd, NoRows, useLoadMore } from './listParts';

/** The one list for rows that may be many: only those near the window are there. */
export function KivList<T>(props: KivListProps<T>) {
  // `FlatList` demands a boolean `refreshing` as soon as `onRefresh` is given, hence the default.
  const { data, keyExtractor, renderItem, onRefresh, refreshing = false, header, ref } = props;
  const list = useRef<FlatList<T>>(null);
  const loadMore = useLoadMore(props);
  useImperativeHandle(ref, () => ({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: false }) }));
  // Both numbers count window heights: `windowSize` 5 keeps the visible one and two on either
  // side, and `loadMore` is called once less than one is left below.
  return (
    <FlatList
      ref={list}
      data={data}
      keyExtractor={keyExtractor}
      renderItem={({ item, index }) => <>{renderItem(item, index)}</>}
      ListHeaderComponent={<View>{header}</View>}
      ListEmptyComponent={<NoRows {...props} />}
      ListFooterComponent={<ListEnd {...props} />}
      initialNumToRender={8}
      windowSize={5}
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
