import CircleCheck from 'lucide-react-native/icons/circle-check';
import Clock from 'lucide-react-native/icons/clock';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { Picture } from '#/components/common/Picture';
import { RowTouchable } from '#/components/common/RowTouchable';
import { makeStyles, useColors } from '#/components/common/styles';
import { no_product_img } from '#/components/images/icons';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { useSelect } from '#/shell/store';
import { requestPrivacyCall } from '../call/privacyCall';
import { type FollowUpRecord, type Lead, TrackingPackageStatusEnum } from '../records';
import { LeadCustomer } from './LeadCustomer';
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
    <View style={s.card}>
      <RowTouchable style={s.open} onPress={() => onPress(info)}>
        <View style={s.head}>
          <Text numberOfLines={1} style={s.source}>
            {sourceName}
          </Text>
          <LeadState lead={info} />
        </View>
        <View style={s.body}>
          <View style={s.ground}>
            <VexaImage
              source={info.skuImage ? { uri: info.skuImage } : no_product_img}
              placeholder={no_product_img}
              style={s.picture}
            />
          </View>
          <View style={s.words}>
            <Text numberOfLines={2} style={s.title}>
              {info.skuName}
            </Text>
            {customer && <LeadCustomer customer={customer} />}
          </View>
        </View>
        {customer?.trackContent ? (
          <View style={s.visit}>
            <Text style={s.fontSubtitle12}>{customer.trackReturnTime?.slice(0, 16)}</Text>
            <Text numberOfLines={2} style={s.said}>
              {customer.trackContent}
            </Text>
          </View>
        ) : null}
      </RowTouchable>
      {(isWaiting || others.length > 0) && (
        <View style={s.foot}>
          <Text style={s.fontSubtitle14}>{others.length > 0 && t('leadCustomers', [others.length + 1])}</Text>
          {isWaiting && customer?.customerPhoneEncrypt ? <CallButton customer={customer} /> : null}
        </View>
      )}
    </View>
  );
}

function LeadState({ lead: { status, expireTime } }: { lead: Lead }) {
  const s = useStyles();
  const colors = useColors();
  if (status === TrackingPackageStatusEnum.waiting)
    return <Text style={s.fontSubtitle14}>{expireTime && t('followUpBefore', [expireTime.slice(5, 16)])}</Text>;
  const isOverdue = status === TrackingPackageStatusEnum.overdue;
  const color = isOverdue ? colors.actionText : colors.text;
  return (
    <View style={s.state}>
      <Picture source={isOverdue ? Clock : CircleCheck} size={14} color={color} />
      <Text style={[s.stateWord, { color }]}>{t(isOverdue ? 'followUpOverdue' : 'alreadyTracked')}</Text>
    </View>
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
  card: { flex: 1, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden', paddingBottom: 12 },
  open: { flexGrow: 1 },
  head: {
    height: 44,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  source: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.text2 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  stateWord: { fontSize: 14, lineHeight: 20, fontWeight: '500' },
  body: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  ground: { width: 72, height: 72, borderRadius: 4, backgroundColor: c.field, overflow: 'hidden' },
  picture: { width: 72, height: 72 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  title: { fontSize: 16, lineHeight: 22, color: c.text },
  visit: { gap: 2, marginTop: 12, marginHorizontal: 12, padding: 8, borderRadius: 4, backgroundColor: c.field },
  said: { fontSize: 14, lineHeight: 20, color: c.text },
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
