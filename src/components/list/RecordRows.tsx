import type { ReactNode } from 'react';
import type { PictureSource } from '#/components/images/Picture';
import { CardList } from '#/components/list/CardList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { type MessageKey, t } from '#/i18n/i18n';
import type { ListLoadingStateEnum } from '#/shell/enums';

interface Props<R> {
  list: {
    records: readonly R[];
    loadingState: ListLoadingStateEnum;
    refreshing: boolean;
    onLoadMore: () => void;
  };
  /** Without it records may be alike, and their places tell them apart. */
  keyOf?: (record: R) => string;
  /** Keep it the same between renders. */
  renderRecord: (record: R) => ReactNode;
  /** Without it the list can't be pulled down. */
  onRefresh?: () => void;
  header?: ReactNode;
  empty: { type: PictureSource; text: string };
  /** Stands below the last record. */
  endText?: MessageKey;
  /** Stands there instead. */
  footer?: ReactNode;
  /** Side by side; by default as many as there is room for. */
  columns?: number;
}

const placeOf = (_: unknown, at: number) => String(at);

/** The records of `useRecords`, in cards. */
export function RecordRows<R extends object>({ list, renderRecord, empty, endText, ...props }: Props<R>) {
  return (
    <CardList
      data={list.records}
      keyExtractor={props.keyOf ?? placeOf}
      renderItem={renderRecord}
      loadingState={list.loadingState}
      onLoadMore={list.onLoadMore}
      onRefresh={props.onRefresh}
      refreshing={list.refreshing}
      header={props.header}
      footer={props.footer}
      columns={props.columns}
      empty={<ListEmptyImage {...empty} />}
      endText={endText && t(endText)}
    />
  );
}
