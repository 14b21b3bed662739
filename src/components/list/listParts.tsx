import { type ReactNode, type Ref, useRef } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import { ListLoadingStateEnum } from '#/shell/enums';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { makeStyles, useColors } from '../styles';
import { ErrorState, KivDefaultImage } from './ListEmptyImage';
import { PlaceholderRows } from './Placeholder';

export interface KivListProps<T> {
  data: readonly T[];
  keyExtractor: (item: T, index: number) => string;
  /** Draws a row. Rows may differ in height; keep the function the same between renders, so that rows can too. */
  renderItem: (item: T, index: number) => ReactNode;
  /** How the last page went; without it the list has no pages. */
  loadingState?: ListLoadingStateEnum;
  /** Called near the end of the rows while more may follow, and by "reload" after a failure. */
  onLoadMore?: () => void;
  /** Pulling the list down loads it anew. */
  onRefresh?: () => void;
  refreshing?: boolean;
  /** No row is lower than this: the first drawing leaves out what can't be in the window. */
  lowestRow?: number;
  header?: ReactNode;
  /** The header may grow while rows are read: those in the window stay where they are. */
  isHeaderLate?: boolean;
  /** Stands below the header and stays at the top of the list while its rows scroll. */
  sticky?: ReactNode;
  /** Stands below the rows, where otherwise the list says whether more follows. */
  footer?: ReactNode;
  /** Says below the last row that there are no more. */
  endText?: string;
  /** Stands in place of the rows when there are none. */
  empty?: ReactNode;
  /** Stands in place of the rows while the first page loads. */
  placeholder?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<KivListHandle>;
}

export interface KivListHandle {
  scrollToTop(): void;
}

/** Asks for the next page, once for each state of the rows. */
export function useLoadMore<T>({ data, loadingState, onLoadMore }: KivListProps<T>): () => void {
  const askedWith = useRef<readonly T[]>(undefined);
  return () => {
    if (loadingState !== ListLoadingStateEnum.end || data.length === 0 || askedWith.current === data) return;
    askedWith.current = data;
    onLoadMore?.();
  };
}

/** What stands in place of the rows: blocks while they load, a picture when there are none. */
export function NoRows<T>(props: KivListProps<T>) {
  const { loadingState, onRefresh, onLoadMore, placeholder, empty } = props;
  const reload = onRefresh ?? onLoadMore;
  if (loadingState === ListLoadingStateEnum.loading) return placeholder ?? <PlaceholderRows />;
  if (loadingState === ListLoadingStateEnum.error && reload) return <ErrorState onReload={reload} />;
  return empty ?? <KivDefaultImage />;
}

/** Says below the last row whether more follows. */
export function ListEnd<T>({
  data,
  loadingState,
  onLoadMore,
  endText = t('noMoreData'),
}: Pick<KivListProps<T>, 'data' | 'loadingState' | 'onLoadMore' | 'endText'>) {
  const s = useStyles();
  const colors = useColors();
  if (data.length === 0) return null;
  if (loadingState === ListLoadingStateEnum.error) {
    return (
      <KivTouchableOpacity role="button" style={s.end} onPress={() => onLoadMore?.()}>
        <Text style={s.words}>{t('listLoadFailed')}</Text>
      </KivTouchableOpacity>
    );
  }
  if (loadingState === ListLoadingStateEnum.complete) {
    return (
      <View style={s.end}>
        <Text style={s.words}>{endText}</Text>
      </View>
    );
  }
  if (loadingState !== ListLoadingStateEnum.loading) return null;
  return (
    <View aria-busy style={s.end}>
      <VexaLoadingView color={colors.text3} />
      <Text style={s.words}>{t('loadingEllipsis')}</Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  end: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  words: { fontSize: 12, lineHeight: 18, color: c.text2 },
}));
