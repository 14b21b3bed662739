/*
 * Draws one deposit or refund as a card in a list: number and state at the head, goods with amount
 * in the middle, customer and actions at the foot. The card itself opens the document, while a
 * press on the customer starts a follow-up through the place that the surrounding list provides.
 * What the goods part needs is passed on as one group, in which a drawing goes before the picture
 * and a note before the count.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { CardHead, ListCard } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { useFollowUp } from '#/features/followUp/panel/FollowUpPlace';
import { OrderState } from '#/features/order/list/MasterOrderCard';
import type { StateLook } from '#/features/order/rules/orderStates';
import { t } from '#/i18n/i18n';
import { type Amount, numberFixTwo } from '#/shell/utils/amounts';
import { CustomerVisitEntryByTenant } from './CustomerVisitEntryByTenant';
import type { DocumentCustomer } from './customers';

interface Props {
  /**
   * Cut to one line when it is long, so the state beside it keeps its room.
   */
  number: string;
  /** What the gateway calls the state. */
  stateName?: string;
  /**
   * Passed on with `stateName`, but the two are independent: the icon is required even when the
   * gateway gives no name.
   */
  icon: StateLook['icon'];
  /** Of the first goods. */
  picture?: string;
  /** Stands in place of that picture. */
  drawing?: ReactNode;
  /**
   * Takes up to two lines; the row with the count and the amount stays below it.
   */
  title?: string;
  /** Pieces in all. */
  count?: number;
  /** Stands in place of their number. */
  note?: string;
  /**
   * Goes through `numberFixTwo` before it is shown, so callers pass the raw value.
   */
  amount?: Amount;
  /**
   * Used twice: for the words at the foot, and for its `followUp`, which is what a press hands
   * over.
   */
  customer: DocumentCustomer;
  /**
   * Belongs to the card as a whole; the customer entry and the `children` at the foot bring
   * handlers of their own.
   */
  onOpen: () => void;
  /** What can be done, beside the customer. */
  children?: ReactNode;
}

/** A deposit or its refund among others. */
export function DocumentCard({ number, stateName, icon, customer, onOpen, children, ...goods }: Props) {
  // `goods` is the rest of the props. A `note` wins over `count` even when it is an empty string,
  // as `??` passes over null and undefined alone. Without a note, a count of 3 gives the text for
  // 3 pieces, and a count of 0 or none gives an empty text, which still holds the amount at the
  // right.
  const s = useStyles();
  const followUp = useFollowUp();
  return (
    <ListCard
      onOpen={onOpen}
      foot={
        <View style={s.foot}>
          <CustomerVisitEntryByTenant item={customer} onVisitPress={() => followUp(customer.followUp)} />
          {children}
        </View>
      }
    >
      <CardHead>
        <Text numberOfLines={1} style={s.number}>
          {number}
        </Text>
        <OrderState icon={icon} text={stateName} />
      </CardHead>
      <View style={s.body}>
        {goods.drawing ?? <GoodsPicture uri={goods.picture} />}
        <View style={s.words}>
          <Text numberOfLines={2} style={s.title}>
            {goods.title}
          </Text>
          <View style={s.sum}>
            <Text style={[s.fontSubtitle14, s.note]}>
              {goods.note ?? (goods.count ? t('parkedPieces', [goods.count]) : '')}
            </Text>
            <Price amount={numberFixTwo(goods.amount)} />
          </View>
        </View>
      </View>
    </ListCard>
  );
}

/**
 * `minHeight` on the words spreads title and sum apart, even when the title has a single line.
 */
const useStyles = makeStyles((c) => ({
  number: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], color: c.text2 },
  body: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  words: { flex: 1, minWidth: 0, minHeight: 72, justifyContent: 'space-between' },
  title: { fontSize: 16, lineHeight: 22, color: c.text },
  sum: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: 8 },
  note: { flexShrink: 1 },
  foot: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 12,
    paddingHorizontal: 12,
  },
}));
