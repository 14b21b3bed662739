/*
 * Draws a lead as a card with its source and state on top, the goods in the middle and the first
 * customer at the foot. A press on the card or on that customer opens the same lead. Goods,
 * customer and count are each left out when the lead has nothing for them.
 */
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { CardHead, ListCard } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { CustomerItem } from '../customer/CustomerItem';
import { CustomerItemTypeEnum, type Lead, type LeadStatus } from '../followUpRecords';
import { LeadState } from './LeadState';

interface Props {
  info: Lead;
  /** That of the list, for a lead that doesn't tell its own. */
  packageStatus: LeadStatus;
  /** What the gateway calls its source. */
  sourceName?: string;
  onPress: (lead: Lead) => void;
}

/** A lead among others: where it comes from, what it is about, and its first customer. */
export function TrackingListItem({ info, packageStatus, sourceName, onPress }: Props) {
  const s = useStyles();
  // Worked out once for the head and the customer, so that both show the same state.
  const status = info.status ?? packageStatus;
  // A missing list counts as empty, which leaves `customer` undefined. The count below includes
  // the first one again: with three customers `others` holds 2, and 2 + 1 = 3 is shown. A single
  // customer gets no count.
  const [customer, ...others] = info.trackDetailItems ?? [];
  return (
    <ListCard
      isFootNear
      onOpen={() => onPress(info)}
      foot={
        <>
          {customer && (
            <CustomerItem
              type={CustomerItemTypeEnum.list}
              info={customer}
              trackStatus={status}
              style={s.customer}
              onPress={() => onPress(info)}
            />
          )}
          {others.length > 0 && <Text style={s.count}>{t('leadCustomers', [others.length + 1])}</Text>}
        </>
      }
    >
      <CardHead>
        <Text numberOfLines={1} style={s.source}>
          {sourceName}
        </Text>
        <LeadState lead={{ ...info, status }} />
      </CardHead>
      {(info.skuName || info.skuImage) && (
        <View style={s.body}>
          <GoodsPicture uri={info.skuImage} />
          <Text numberOfLines={3} style={s.title}>
            {info.skuName}
          </Text>
        </View>
      )}
    </ListCard>
  );
}

const useStyles = makeStyles((c) => ({
  source: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.text2 },
  body: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  title: { flex: 1, fontSize: 16, lineHeight: 22, color: c.text },
  customer: { marginTop: 12, marginHorizontal: 12 },
  count: { marginTop: 12, paddingHorizontal: 12, fontSize: 14, lineHeight: 20, color: c.text2 },
}));
