/*
 * Shows one customer's wish as a card: name and state, then phone and address where known, then
 * the wished items as small labels. Opening the card and pressing its button both lead to the same
 * `onChoose` with the whole opportunity, so what choosing means is left to the page around it.
 * Calling is separate and goes through `callContractCustomer`.
 */
import MapPin from 'lucide-react-native/icons/map-pin';
import Phone from 'lucide-react-native/icons/phone';
import User from 'lucide-react-native/icons/user-round';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { ListCard, RowButtons } from '#/components/list/ListCard';
import { makeStyles, useColors } from '#/components/styles';
import { CallButton } from '#/features/followUp/call/CallButton';
import { t } from '#/i18n/i18n';
import { callContractCustomer } from '../contracts/callContractCustomer';
import type { Opportunity } from './comfortOpportunity';

interface Props {
  /**
   * Handed back unchanged to `onChoose`, so the page gets the code that its sale needs without
   * looking the record up again.
   */
  opportunity: Opportunity;
  onChoose: (opportunity: Opportunity) => void;
}

/** Who wants what for their home. */
export function OpportunityCard({ opportunity, onChoose }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  // Apart from the code, which isn't needed here, these fields may be missing. The name then gives
  // way to a general word, while the lines for phone and address are left out. The call button
  // depends on `customerPhoneEncrypt` and not on the masked number shown, so a card can show a
  // number and still offer no call.
  const { customerName, status, statusName, customerPhone, customerPhoneEncrypt, address, requirementList } =
    opportunity;
  return (
    <ListCard
      onOpen={() => onChoose(opportunity)}
      foot={
        <View style={s.foot}>
          {customerPhoneEncrypt && <CallButton onPress={() => callContractCustomer(customerPhoneEncrypt)} />}
          <RowButtons offers={['choose']} texts={{ choose: 'chooseProduct' }} onPress={() => onChoose(opportunity)} />
        </View>
      }
    >
      <View style={s.lines}>
        <View style={s.line}>
          <Picture source={User} size={16} />
          <Text numberOfLines={1} style={[s.fontTitle16, s.fontBold, s.text]}>
            {customerName || t('customer')}
          </Text>
          <Text style={[s.fontTitle14, s.fontMedium, status !== 0 && s.begun]}>{statusName}</Text>
        </View>
        {customerPhone && (
          <View style={s.line}>
            <Picture source={Phone} size={16} color={text2} />
            <Text style={s.fontSubtitle14}>{customerPhone}</Text>
          </View>
        )}
        {address && (
          <View style={s.line}>
            <Picture source={MapPin} size={16} color={text2} />
            <Text numberOfLines={1} style={[s.fontSubtitle14, s.text]}>
              {address}
            </Text>
          </View>
        )}
        <View style={s.wishes}>
          {requirementList?.map(({ title }, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: wishes may be alike, and never change their order
            <Text key={at} style={s.wish}>
              {title}
            </Text>
          ))}
        </View>
      </View>
    </ListCard>
  );
}

/**
 * `begun` stands last in its style array, so its colour wins over that of the title. It is left
 * off only for the number 0; the comparison is strict, which is why the query names `status` among
 * its `numKeys`. `minWidth: 0` lets a long name or address shrink and be cut off, so it doesn't
 * push its neighbours out of the line.
 */
const useStyles = makeStyles((c) => ({
  lines: { gap: 8, padding: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1, minWidth: 0 },
  begun: { color: c.noticeText },
  wishes: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  wish: {
    paddingHorizontal: 8,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 20,
    color: c.noticeText,
    backgroundColor: c.noticeTint,
  },
  foot: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, paddingHorizontal: 12 },
}));
