import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/common/GoodsPicture';
import { KivButton } from '#/components/common/KivButton';
import { CardHead, ListCard } from '#/components/common/ListCard';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { requestPrivacyCall } from '../call/privacyCall';
import { CustomerItem } from '../customer/CustomerItem';
import { CustomerItemTypeEnum, type FollowUpRecord, type Lead, TrackingPackageStatusEnum } from '../records';
import { LeadState } from './LeadState';
import type { LeadTab } from './leadSearch';

interface Props {
  info: Lead;
  /** What the gateway calls its source. */
  sourceName?: string;
  /** The tab on which it stands. */
  packageStatus: LeadTab;
  onPress: (lead: Lead) => void;
}

/** A lead among others: where it comes from, what it is about, and its first customer. */
export function TrackingListItem({ info, sourceName, packageStatus, onPress }: Props) {
  const s = useStyles();
  const [customer, ...others] = info.trackDetailItems ?? [];
  const isWaiting = packageStatus === TrackingPackageStatusEnum.waiting;
  return (
    <ListCard
      onOpen={() => onPress(info)}
      foot={
        <>
          {customer && (
            <CustomerItem
              type={CustomerItemTypeEnum.list}
              info={customer}
              trackStatus={info.status}
              style={s.customer}
              onPress={() => onPress(info)}
            />
          )}
          {(isWaiting || others.length > 0) && (
            <View style={s.foot}>
              <Text style={s.fontSubtitle14}>{others.length > 0 && t('leadCustomers', [others.length + 1])}</Text>
              {isWaiting && customer?.customerPhoneEncrypt ? <CallButton customer={customer} /> : null}
            </View>
          )}
        </>
      }
    >
      <CardHead>
        <Text numberOfLines={1} style={s.source}>
          {sourceName}
        </Text>
        <LeadState lead={info} />
      </CardHead>
      <View style={s.body}>
        <GoodsPicture uri={info.skuImage} />
        <Text numberOfLines={3} style={s.title}>
          {info.skuName}
        </Text>
      </View>
    </ListCard>
  );
}

function CallButton({ customer: { customerPhoneEncrypt = '', dialable } }: { customer: FollowUpRecord }) {
  const s = useStyles();
  const userPin = useSelect((state) => state.Common.userInfo.pin);
  const isQuiet = dialable === false;
  return (
    <KivButton
      kind="second"
      title={t(isQuiet ? 'noDisturbancePeriod' : 'callCustomer')}
      disabled={isQuiet}
      hitSlop={4}
      timeOut={500}
      contentContainerStyle={s.button}
      textStyle={s.fontTitle14}
      onPress={() => requestPrivacyCall({ customerPhone: customerPhoneEncrypt, userPin })}
    />
  );
}

const useStyles = makeStyles((c) => ({
  source: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.text2 },
  body: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  title: { flex: 1, fontSize: 16, lineHeight: 22, color: c.text },
  customer: { marginTop: 12, marginHorizontal: 12 },
  foot: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 12,
    paddingHorizontal: 12,
  },
  button: { height: 36, paddingHorizontal: 12 },
}));
