/*
 * Turns the loading state of the list into its last row: a retry after an error, otherwise a plain
 * text. The state comes from the list, and a press on the failed row only calls back.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';
import { logOrderList } from './logOrderList';

interface Props {
  orderListLoadingState: number;
  onRetry: () => void;
}

/** Says below the last order whether more follow. */
export function ListFoot({ orderListLoadingState, onRetry }: Props) {
  const s = useStyles();
  // Logs when the row appears and when its state changes, not on every render.
  useEffect(() => logOrderList('订单管理-renderFooter', { orderListLoadingState }), [orderListLoadingState]);
  if (orderListLoadingState === ListLoadingStateEnum.error) {
    return (
      <KivTouchableOpacity style={s.foot} timeOut={500} onPress={onRetry}>
        <Text style={s.fontSubtitle12}>{t('listLoadFailed')}</Text>
      </KivTouchableOpacity>
    );
  }
  // Errors have left above, so whatever is not complete reads as loading and is marked busy.
  const isComplete = orderListLoadingState === ListLoadingStateEnum.complete;
  return (
    <View aria-busy={!isComplete} style={s.foot}>
      <Text style={s.fontSubtitle12}>{t(isComplete ? 'alreadyAtBottomDes' : 'loadingEllipsis')}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({ foot: { height: 55, alignItems: 'center', justifyContent: 'center' } }));
