/*
 * Draws one rebate activity as a card: title and remainder on top, then a checkbox row with the
 * coupon text, the pictures of the goods it covers and, below, a strip for each reason why it is
 * unavailable. The card keeps no state of its own. The tick comes with the activity and the
 * product bubble with `detail`; presses on the row and on a picture go out through callbacks, and
 * the card changes when its parent renders it again.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import type { RebateActivity } from '../../../benefitRecords';
import type { DeliverySku } from '../../../deliveryRecords';
import { ChoiceMark } from '../../ChoiceMark';
import { TipStrip } from '../../TipStrip';
import { ProductImgs } from './ProductImgs';

interface Props {
  activity: RebateActivity;
  /** What is left of it, in words. */
  remaining: string;
  /** It can be ticked or unticked. */
  isOpen: boolean;
  onPress: () => void;
  /**
   * This, `imgPrefix` and `onShowDetail` are not read by the card: they stay together in `goods`
   * and are spread into ProductImgs.
   */
  product: readonly DeliverySku[];
  imgPrefix?: string;
  /** The product of this activity whose name shows. */
  detail?: DeliverySku;
  onShowDetail: (sku: DeliverySku) => void;
}

/** An activity with the coupon that it returns and the goods that it covers. */
export function ActivityCard({ activity, remaining, isOpen, onPress, detail, ...goods }: Props) {
  const s = useStyles();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  // A missing `selected` counts as unticked. An unticked card that is not open shows no mark at
  // all, while a ticked one keeps its mark even when it cannot be changed.
  const { displayTitle, activityId, selected = false, supportSkuSet, unavailableReasons } = activity;
  return (
    <View style={s.box}>
      <View style={s.card}>
        <View style={s.head}>
          <Text numberOfLines={1} style={s.title}>{`${displayTitle ?? ''}${activityId}`}</Text>
          <Text style={s.fontSubtitle12}>{remaining}</Text>
        </View>
        <VexaTouchable role="checkbox" aria-checked={selected} disabled={!isOpen} style={s.line} onPress={onPress}>
          <CouponText batches={activity.batchInfoList} />
          {(selected || isOpen) && <ChoiceMark isChosen={selected} />}
          {detail && <ProductBubble sku={detail} />}
        </VexaTouchable>
        {supportSkuSet?.length ? (
          <ProductImgs items={supportSkuSet} commonModelStyles={commonModelStyles} {...goods} />
        ) : null}
      </View>
      {unavailableReasons?.map((reason) => (
        <TipStrip key={reason} text={reason} style={s.reason} />
      ))}
    </View>
  );
}

/** Only the first batch counts. */
function CouponText({ batches }: { batches: RebateActivity['batchInfoList'] }) {
  const s = useStyles();
  // A missing or an empty list both leave `batch` undefined. The Text is then empty but still
  // takes the free width, so the mark stays at the right edge.
  const [batch] = batches ?? [];
  return (
    <Text style={s.coupon}>
      {batch && (
        <>
          {`${batch.discount ?? ''}${t('couponX')}${batch.num ?? ''} `}
          <Text style={s.threshold}>{t('couponThreshold', [batch.quota ?? 0])}</Text>
        </>
      )}
    </Text>
  );
}

/**
 * It lies over the row without taking space in it, and lets presses through to the checkbox
 * beneath.
 */
function ProductBubble({ sku }: { sku: DeliverySku }) {
  const s = useStyles();
  return (
    <View pointerEvents="none" role="status" style={s.bubble}>
      <Text style={s.bubbleText}>{`${t('itemCode')}${sku.skuId}`}</Text>
      <Text numberOfLines={1} style={s.bubbleText}>
        {sku.name}
      </Text>
    </View>
  );
}

/**
 * `line` needs its zIndex because the bubble can hang out of it. With a one-line coupon the row is
 * 48 high and the pictures start at 64; a bubble whose code wraps ends at 4 + 16 + 3 × 18 = 74,
 * and the pictures, drawn later, would cover its end.
 */
const useStyles = makeStyles((c) => ({
  box: { borderRadius: 8, overflow: 'hidden' },
  card: { padding: 12, backgroundColor: c.card },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  title: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text },
  line: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 12, zIndex: 1 },
  coupon: { flex: 1, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  threshold: { fontSize: 12, lineHeight: 18, fontWeight: '400', color: c.text2 },
  bubble: {
    position: 'absolute',
    top: 4,
    left: '20%',
    width: '55%',
    padding: 8,
    borderRadius: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.79)',
  },
  bubbleText: { fontSize: 12, lineHeight: 18, color: '#FFFFFF' },
  reason: { minHeight: 28 },
}));
