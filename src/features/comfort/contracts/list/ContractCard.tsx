/*
 * Shows one contract as a card: number and status at the top, customer and address in the middle,
 * quotation and a call button at the foot. Pressing the card opens the detail page by the
 * contract's code. It keeps no state and asks for nothing itself; the customer's number stays
 * encrypted here and goes as it is to `callContractCustomer`.
 */
import MapPin from 'lucide-react-native/icons/map-pin';
import User from 'lucide-react-native/icons/user';
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { Colors } from '#/components/colors';
import { Picture } from '#/components/images/Picture';
import { CardHead, ListCard } from '#/components/list/ListCard';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { CallButton } from '#/features/followUp/call/CallButton';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { numberFixTwo } from '#/shell/utils/amounts';
import { CONTRACT_STATUS_ENUM } from '../../enums';
import { callContractCustomer } from '../callContractCustomer';
import type { ContractRow } from '../contractRecords';

const { COMPLETED, CANCELED } = CONTRACT_STATUS_ENUM;
/**
 * Holds only the statuses that differ from the usual colour. Status 51 gives 'actionText' and 90
 * gives 'text2', while 30 finds no entry and falls back to 'text'. `colorOfStatus` keeps the same
 * rule, so the two have to change together.
 */
const stateColors: Readonly<Record<number, keyof Colors>> = { [COMPLETED]: 'actionText', [CANCELED]: 'text2' };

/** A contract among others. */
export const ContractCard = memo(function ContractCard({ contract }: { contract: ContractRow }) {
  // `memo` skips the render while `contract` is the same object, so a changed row has to come as a
  // new object to be seen.
  const s = useStyles();
  const colors = useColors();
  const { code, customerName, customerAddress, customerMobileEncrypt, statusCode, statusName, quotePrice } = contract;
  // A missing status is looked up as 0, which has no entry and so takes the plain colour. For name
  // and address `||` is used rather than `??`, so an empty text also gets its substitute.
  return (
    <ListCard
      onOpen={() => Actions.push({ routeName: 'SmartComfortHomeContractDetail', props: { contractCode: code } })}
      foot={
        <View style={s.foot}>
          <View style={s.sum}>
            <Text style={s.fontSubtitle14}>{t('contractQuotation')}</Text>
            <Price amount={numberFixTwo(quotePrice)} />
          </View>
          {customerMobileEncrypt && <CallButton onPress={() => callContractCustomer(customerMobileEncrypt)} />}
        </View>
      }
    >
      <CardHead>
        <Text numberOfLines={1} style={s.code}>
          {code}
        </Text>
        <Text style={[s.fontTitle14, s.fontMedium, { color: colors[stateColors[statusCode ?? 0] ?? 'text'] }]}>
          {statusName}
        </Text>
      </CardHead>
      <View style={s.body}>
        <View style={s.line}>
          <Picture source={User} size={16} color={colors.text2} />
          <Text numberOfLines={1} style={s.name}>
            {customerName || t('customer')}
          </Text>
        </View>
        <View style={s.line}>
          <Picture source={MapPin} size={16} color={colors.text2} />
          <Text numberOfLines={1} style={s.place}>
            {customerAddress || '--'}
          </Text>
        </View>
      </View>
    </ListCard>
  );
});

/**
 * `sum` takes the free width and so pushes the call button to the end. `code` may shrink, which
 * lets a long number be cut off instead of crowding out the status.
 */
const useStyles = makeStyles((c) => ({
  code: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], color: c.text2 },
  body: { gap: 8, padding: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  place: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.text },
  foot: { minHeight: 36, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  sum: { flex: 1, flexDirection: 'row', alignItems: 'baseline', gap: 8 },
}));
