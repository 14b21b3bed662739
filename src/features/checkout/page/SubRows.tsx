/*
 * Draws the small rows below goods for their services and gifts. SubRows and GroupGifts both ask
 * the current settlement which entries are missing and leave those out, then hand the rest to
 * SubRow, which only lays out what it is given. SubRows labels each row, while GroupGifts puts one
 * tag beside all its rows.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import type { AttachedGoods, CartService } from '#/features/cart/cartRecords';
import { t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { times } from '#/shell/utils/amounts';
import { whatIsMissing } from './goods/settledGoods';
import { useCheckout } from './useCheckout';

/**
 * Compared after Number(), so a gift type of 1 or '1' gets the attachment label, and other types
 * the gift label.
 */
const ATTACHMENT = 1;

interface Props {
  services?: readonly CartService[] | null;
  gifts?: readonly AttachedGoods[] | null;
}

/**
 * Gives back a predicate bound to the settlement in the store, so a component calls this hook once
 * and may then test entries inside a loop, where a hook isn't allowed.
 */
const useIsMissing = () => whatIsMissing(useCheckout((checkout) => checkout.orderCheck));

/** What comes with goods, without what can't be had any more. */
export function SubRows({ services, gifts }: Props) {
  const isMissing = useIsMissing();
  return (
    <>
      {services?.map(
        (service) =>
          !isMissing(service) && (
            <SubRow
              key={`service ${service.id ?? service.skuId}`}
              label={t('server')}
              name={service.name}
              value={`${withCurrency(service.price)} ${times(service.num)}`}
            />
          ),
      )}
      {gifts?.map(
        (gift) =>
          !isMissing(gift) && (
            <SubRow
              key={`gift ${gift.skuId}`}
              isGift
              label={t(Number(gift.type) === ATTACHMENT ? 'attachment' : 'gift')}
              name={gift.name}
              value={times(gift.num)}
            />
          ),
      )}
    </>
  );
}

/** The gifts of a promotion, under one word. */
export function GroupGifts({ gifts }: Pick<Props, 'gifts'>) {
  const s = useStyles();
  const isMissing = useIsMissing();
  // Filtering comes before drawing so that the tag never stands alone: null, an empty list, or
  // gifts that are all missing give an empty array, and the component renders nothing.
  const there = gifts?.filter((gift) => !isMissing(gift)) ?? [];
  if (!there.length) return null;
  return (
    <View style={s.group}>
      <Text style={[s.tag, s.giftTag]}>{t('gift')}</Text>
      <View style={s.names}>
        {there.map(({ skuId, name, num }) => (
          <SubRow key={skuId} name={name} value={times(num)} />
        ))}
      </View>
    </View>
  );
}

interface RowProps {
  label?: string;
  /**
   * Chooses the colours of the tag, so it has no effect on a row without a label.
   */
  isGift?: boolean;
  name?: string;
  value: string;
}

export function SubRow({ label, isGift, name, value }: RowProps) {
  const s = useStyles();
  return (
    <View style={s.line}>
      {label && <Text style={[s.tag, isGift ? s.giftTag : s.plainTag]}>{label}</Text>}
      <Text numberOfLines={1} style={[s.fontTitle14, s.flex1]}>
        {name}
      </Text>
      <Text style={s.fontSubtitle14}>{value}</Text>
    </View>
  );
}

/**
 * The gift tag's line height is 16 because its border takes 1 above and 1 below of the 18 in
 * height. Appending 80 to the colour adds an alpha of 128/255, about half, which needs a six-digit
 * hex colour.
 */
const useStyles = makeStyles((c) => ({
  group: { flexDirection: 'row', gap: 8, paddingLeft: 96, paddingRight: 12, paddingBottom: 12 },
  names: { flex: 1, gap: 8 },
  line: { minHeight: 20, flexDirection: 'row', alignItems: 'center', gap: 8 },
  tag: { height: 18, paddingHorizontal: 4, fontSize: 12, lineHeight: 18, fontWeight: '500', borderRadius: 2 },
  plainTag: { color: c.text2, backgroundColor: c.field },
  giftTag: { lineHeight: 16, borderWidth: 1, borderColor: `${c.actionText}80`, color: c.actionText },
}));
