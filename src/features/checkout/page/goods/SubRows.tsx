/*
 * Lists the services and then the gifts that come with goods, leaving out skus that the settlement
 * in the store counts as missing. Both kinds end in the same private row, which gets finished
 * strings: labels, currency and counts are put together before it.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import type { CartService } from '#/features/cart/records';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { useSelect } from '#/shell/store';
import { missingOf, type SettledGift } from './records';

/**
 * A gift of this type is labelled as an attachment, one of another type or of none as a gift.
 */
const ATTACHMENT = 1;

interface Props {
  services?: readonly CartService[] | null;
  gifts?: readonly SettledGift[] | null;
}

/** What comes with goods, without what can't be had any more. */
export function SubRows({ services, gifts }: Props) {
  // Read from the store and not from props, so rows go or come back with a new settlement,
  // whatever the parent does.
  const missing = missingOf(useSelect((state) => state.orderCheck.orderCheck));
  return (
    <>
      {services?.map(
        ({ id, skuId, name, price, num }) =>
          !missing.has(skuId) && (
            <SubRow
              key={`service ${id ?? skuId}`}
              label={t('server')}
              name={name}
              value={`${getCurrencySymbolByTenant()}${price ?? ''} x${num}`}
            />
          ),
      )}
      {gifts?.map(
        ({ skuId, name, num, type }) =>
          !missing.has(skuId) && (
            <SubRow
              key={`gift ${skuId}`}
              isGift
              label={t(type === ATTACHMENT ? 'attachment' : 'gift')}
              name={name}
              value={`x${num}`}
            />
          ),
      )}
    </>
  );
}

interface RowProps {
  label: string;
  isGift?: boolean;
  name?: string;
  value: string;
}

function SubRow({ label, isGift, name, value }: RowProps) {
  const s = useStyles();
  return (
    <View style={s.line}>
      <Text style={[s.tag, isGift ? s.giftTag : s.plainTag]}>{label}</Text>
      <Text numberOfLines={1} style={[s.fontTitle14, s.flex1]}>
        {name}
      </Text>
      <Text style={s.fontSubtitle14}>{value}</Text>
    </View>
  );
}

/**
 * The tag is 18 high. A gift's border takes 1 above and 1 below, hence its lineHeight of 16, which
 * wins because giftTag comes after tag in the style array. The suffix 80 means about half opacity
 * and needs a six-digit hex colour before it.
 */
const useStyles = makeStyles((c) => ({
  line: { minHeight: 20, flexDirection: 'row', alignItems: 'center', gap: 8 },
  tag: { height: 18, paddingHorizontal: 4, fontSize: 12, lineHeight: 18, fontWeight: '500', borderRadius: 2 },
  plainTag: { color: c.text2, backgroundColor: c.field },
  giftTag: { lineHeight: 16, borderWidth: 1, borderColor: `${c.actionText}80`, color: c.actionText },
}));
