/*
 * Draws a set: a head with name and tick, its members as Goods, and a foot with the price and
 * number of the whole set. Ticking, deleting and changing the number act on the set's id, while
 * the members have no tick or stepper of their own. Where ticking is possible the whole head is
 * the checkbox; in negotiation and quick sales it is a plain View, and quick sales add a delete
 * button.
 */
import { Text, View } from 'react-native';
import { CheckMark } from '#/components/form/CheckMark';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { getCurrencyKey } from '#/i18n/tenant';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { numberFixTwo } from '#/shell/utils/amounts';
import { productTypes } from '../cartRecords';
import { useCartPage } from './CartContext';
import type { RowOf } from './cartRows';
import { Goods, Quantity } from './ProductRow';
import { RedTag } from './RedTag';
import { DeleteButton } from './SubRows';

/** Several products under one price. */
export function SuitRow({ row }: { row: RowOf<'suit'> }) {
  // The gaps belong to the whole row and go to each member, whose SubRows picks out its own
  // services and gifts.
  const { suit, productType, isTicked, gaps, isUnusable, isUnavailable } = row;
  const s = useStyles();
  const { operations, isNegotiation, isEdit } = useCartPage();
  const isOut = Boolean(isUnusable || isUnavailable);
  // A set that can't be sold can still be ticked in edit mode. Outside it the head is disabled and
  // reported as unchecked, even if isTicked is set.
  const isOff = isOut && !isEdit;
  const { isQuick } = useSaleKind();
  // Also decides the indent: members and foot move in by 44 beside a mark, otherwise by 12.
  const isMarked = !isNegotiation && !isQuick;
  // Built once because both wrappers below show the same content.
  const title = (
    <>
      {isMarked && <CheckMark isTicked={isTicked} isOff={isOff} />}
      <RedTag text={t('set')} />
      <Text numberOfLines={1} style={[s.fontTitle16, s.fontBold, s.flex1]}>
        {suit.name}
      </Text>
      {isQuick && <DeleteButton name={suit.name} onPress={() => operations.deleteCart({ suitIdList: [suit.id] })} />}
    </>
  );
  // Only the head fades with the set's marks. Members fade by their own, which Goods reads from
  // each of them.
  const head = [s.head, isOut && s.faint];
  return (
    <View>
      {!isMarked ? (
        <View style={head}>{title}</View>
      ) : (
        <VexaTouchable
          role="checkbox"
          aria-checked={isTicked && !isOff}
          disabled={isOff}
          style={head}
          onPress={() => void operations.checkProduct({ checkSuitIdList: [suit.id], checkType: !isTicked })}
        >
          {title}
        </VexaTouchable>
      )}
      {(suit.productSets ?? []).map((member) => (
        <View key={member.id} style={isMarked ? s.besideMark : s.member}>
          <Goods product={member} suit={suit} isFixed={productType !== productTypes.suit} marks={member} gaps={gaps} />
        </View>
      ))}
      <View style={[s.foot, isMarked ? s.besideMark : s.member]}>
        <View style={s.sum}>
          <Text style={s.fontSubtitle14}>{t(getCurrencyKey('setPrice'))}</Text>
          <Price amount={numberFixTwo(suit.landedprice)} />
        </View>
        <Quantity line={suit} productType={productType} />
      </View>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingTop: 4 },
  faint: { opacity: 0.47 },
  member: { marginLeft: 12 },
  besideMark: { marginLeft: 44 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
    gap: 8,
    paddingRight: 12,
    paddingBottom: 12,
  },
  sum: { flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
