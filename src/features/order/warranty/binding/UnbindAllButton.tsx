/*
 * Shows a countdown with an unbind button for as long as a warranty may still be taken off its
 * goods. The outer component works out the deadline from the goods and mounts the bar if there is
 * one; the bar ticks, asks for confirmation and sends the request. The dialog stays open in its
 * loading state during the request and closes before the parent hears of a success.
 */
import Clock from 'lucide-react-native/icons/clock';
import { useMemo, useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useTimeLeft } from '#/shell/useTimeLeft';
import type { MasterOrderDetail, RelatedOrderInfo } from '../../orderRecords';
import { clockOf, earliestBindTime, unbindableUntil } from './bindTimes';
import { UnbindDialog } from './UnbindDialog';

interface Props {
  /** The warranty's order. */
  orderDetail: Partial<MasterOrderDetail>;
  relatedList: readonly RelatedOrderInfo[];
  onSuccess?: () => void;
}

/** Takes a warranty off all its goods, until the end of the day on which it was bound. */
export function UnbindAllButton({ relatedList, ...rest }: Props) {
  // Recomputed when the list itself changes, not on each tick, since the ticking happens inside
  // Bar.
  const end = useMemo(() => unbindableUntil(relatedList), [relatedList]);
  // The key remounts the bar when the deadline changes, which starts the countdown and the dialog
  // state afresh.
  return end ? <Bar key={end} end={end} relatedList={relatedList} {...rest} /> : null;
}

function Bar({ end, orderDetail, relatedList, onSuccess }: Props & { end: number }) {
  const s = useStyles();
  const left = useTimeLeft(end);
  const bindTime = useMemo(() => earliestBindTime(relatedList), [relatedList]);
  const alone = useAlone();
  const [isAsking, setAsking] = useState(false);
  const [isUnbinding, setUnbinding] = useState(false);
  // Has to stay below the hooks, because React needs the same hooks on each render. At zero the
  // whole bar goes, along with a dialog that is still open.
  if (left <= 0) return null;

  const unbind = () =>
    alone(async () => {
      setUnbinding(true);
      // An empty outOrderCode also falls back to relatedOrderCode, because || is used and not ??.
      const mainSku = relatedList.map(({ outOrderCode, relatedOrderCode, relatedSkuId }) => ({
        mainSkuOrderNo: outOrderCode || relatedOrderCode,
        mainSkuCode: relatedSkuId,
      }));
      // The callback merely notes the outcome. This way the dialog is closed first, and onSuccess
      // runs last and after a success alone.
      let isDone = false;
      await dispatch({
        type: 'warrantyBinding/executeUnbindAll',
        payload: { docId: orderDetail.orderId, mainSku },
        callback: (success) => {
          isDone = success;
        },
      });
      setUnbinding(false);
      setAsking(false);
      if (isDone) onSuccess?.();
    });
  // Goods without a code drop out, as flatMap flattens the empty array away: "A", undefined and
  // "B" are shown as "A, B". When no code is left, the dialog shows "-".
  const mainOrders = relatedList.flatMap(({ relatedOrderCode }) => relatedOrderCode || []);
  return (
    <View style={s.bar}>
      <View style={s.time}>
        <Picture source={Clock} size={16} />
        <Text numberOfLines={2} style={[s.fontTitle14, s.words]}>
          {t('warrantyBindingCountdownPrefix', { time: clockOf(left) })}
        </Text>
      </View>
      <KivButton
        kind="second"
        title={t('warrantyBindingUnbind')}
        disabled={isUnbinding}
        hitSlop={4}
        contentContainerStyle={s.button}
        textStyle={s.fontTitle14}
        onPress={() => setAsking(true)}
      />
      <UnbindDialog
        visible={isAsking}
        loading={isUnbinding}
        bindingData={{
          warrantyOrderNo: orderDetail.orderId,
          mainOrderNo: mainOrders.join(', ') || '-',
          bindTime,
        }}
        onClose={() => setAsking(false)}
        onConfirm={() => void unbind()}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 8,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  time: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flexShrink: 1, fontVariant: ['tabular-nums'] },
  button: { height: 36, paddingHorizontal: 12 },
}));
