/*
 * Lets staff pick one of several child orders and hands the picked one to the caller. The popup
 * keeps only the chosen code in its state and looks the order up at each render, so the choice
 * follows the list it is given. Confirming closes the sheet first and then reports the order; what
 * becomes of it is up to the caller.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { RowTouchable } from '#/components/button/RowTouchable';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { t } from '#/i18n/i18n';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { DepositChild } from './depositSaleRecords';

interface Props {
  visible: boolean;
  orders: readonly DepositChild[];
  onHide: () => void;
  onSubmit: (order: DepositChild) => void;
}

/** Orders that were made together become sales one by one: which is next? */
export function DedSubOrderPopup({ visible, orders, onHide, onSubmit }: Props) {
  const s = useStyles();
  const [code, setCode] = useState<string>();
  // Before a tap, or when the remembered code isn't in a new list, the first order counts as
  // chosen: after a tap on ZX2, a list with only ZX9 gives ZX9. An empty list gives undefined.
  const chosen = orders.find(({ trialOrderCode }) => trialOrderCode === code) ?? orders[0];
  function submit(): void {
    onHide();
    // With an empty list the sheet still closes, but nothing is submitted.
    if (chosen) onSubmit(chosen);
  }
  return (
    <DetailSheet title={t('chooseOrderToConvert')} visible={visible} onClose={onHide}>
      {orders.length > 1 && <Text style={s.tip}>{t('convertOneByOne')}</Text>}
      <View role="radiogroup" style={s.orders}>
        {orders.map((order) => (
          <Child
            key={order.trialOrderCode}
            order={order}
            isChosen={order === chosen}
            onChoose={() => setCode(order.trialOrderCode)}
          />
        ))}
      </View>
      <KivButton kind="main" title={t('convertToSales')} contentContainerStyle={s.button} onPress={submit} />
    </DetailSheet>
  );
}

function Child({ order, isChosen, onChoose }: { order: DepositChild; isChosen: boolean; onChoose: () => void }) {
  const s = useStyles();
  // These defaults step in for undefined only. A child without an orderId shows its trialOrderCode
  // in that place.
  const { imagePrefix = '', customerOrderSubs, orderId = order.trialOrderCode, realPayFee } = order;
  // The first item lends its picture and name to the whole order, while the pieces below count all
  // items.
  const [first] = customerOrderSubs ?? [];
  // Adds up quantities, not lines: items with counts 2 and 3 give 5, one without a count adds 0,
  // and a missing list gives 0.
  const pieces = customerOrderSubs?.reduce((sum, { itemCount = 0 }) => sum + itemCount, 0) ?? 0;
  return (
    <RowTouchable role="radio" aria-checked={isChosen} style={[s.order, isChosen && s.chosen]} onPress={onChoose}>
      <GoodsPicture uri={first?.imgUrl ? imagePrefix + first.imgUrl : undefined} />
      <View style={s.words}>
        <Text numberOfLines={1} style={s.fontSubtitle12}>
          {orderId}
        </Text>
        <Text numberOfLines={1} style={s.fontTitle16}>
          {first?.skuName}
        </Text>
        <View style={s.sum}>
          <Text style={s.fontSubtitle14}>{t('parkedPieces', [pieces])}</Text>
          <Price amount={numberFixTwo(realPayFee)} />
        </View>
      </View>
    </RowTouchable>
  );
}

const useStyles = makeStyles((c) => ({
  tip: { marginBottom: 12, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
  orders: { gap: 8 },
  order: { flexDirection: 'row', gap: 12, padding: 11, borderWidth: 1, borderColor: c.line, borderRadius: 8 },
  chosen: { borderColor: c.action },
  words: { flex: 1, minWidth: 0, justifyContent: 'space-between' },
  sum: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  button: { height: 48, marginTop: 16 },
}));
