/*
 * Draws one authorized customer as a row that can be tapped: portrait, name, masked phone, kind of
 * consent and how long it holds. It keeps no state; a tap hands the customer's pin to onPick, and
 * what follows is up to the list.
 */
import dayjs from 'dayjs';
import UserRound from 'lucide-react-native/icons/user-round';
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { timeFormat } from '#/shell/time';
import type { AuthorizedCustomer } from '../customerRecords';

/**
 * Compares calendar days, not hours: at 22:00, a consent that ends at 23:00 reads as valid today,
 * while one that ends at 01:00 gets the text with its date. A time that passed earlier today still
 * counts as today.
 */
const validityOf = (time: string | number): string =>
  dayjs(time).isSame(dayjs(), 'day') ? t('keyValidToday') : timeFormat(time, t('keyValidBefore'));

interface Props {
  customer: AuthorizedCustomer;
  /**
   * Should keep its identity between renders, or the memo around the card saves nothing.
   */
  onPick: (pin: string) => Promise<void>;
}

export const CustomerCard = memo(({ customer, onPick }: Props) => {
  const s = useStyles();
  const { text3 } = useColors();
  // Missing or empty values leave out their part of the card: no picture, no tag, no badge. The
  // drawn figure lies beneath the picture, so it also shows until the picture has loaded.
  const { customerProfilePic, authorizedTypeName, authorizedExpiredTime } = customer;
  return (
    <KivTouchableOpacity style={s.card} onPress={() => void onPick(customer.customerPin)}>
      <View style={s.portrait}>
        <Picture source={UserRound} size={24} color={text3} />
        {customerProfilePic ? <Image source={{ uri: customerProfilePic }} style={StyleSheet.absoluteFill} /> : null}
      </View>
      <View style={s.words}>
        <Text numberOfLines={1} style={s.name}>
          {customer.customerNickNameShow}
        </Text>
        <View style={s.second}>
          <Text numberOfLines={1} style={s.fontSubtitle14}>
            {customer.customerMobilePhone}
          </Text>
          {authorizedTypeName ? (
            <View style={s.tag}>
              <Text numberOfLines={1} style={s.tagText}>
                {authorizedTypeName}
              </Text>
            </View>
          ) : null}
        </View>
      </View>
      {authorizedExpiredTime ? (
        <View style={s.badge}>
          <Text style={s.badgeText}>{validityOf(authorizedExpiredTime)}</Text>
        </View>
      ) : null}
    </KivTouchableOpacity>
  );
});

/**
 * The badge is placed absolutely and takes no room in the row, and the card's hidden overflow cuts
 * it to the rounded corner. The portrait's radius of 24 is half its side of 48, which makes a
 * circle, and its own overflow clips the picture to it.
 */
const useStyles = makeStyles((c) => ({
  card: {
    padding: 12,
    borderRadius: 8,
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    backgroundColor: c.card,
  },
  portrait: {
    width: 48,
    height: 48,
    borderRadius: 24,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.field,
  },
  words: { flex: 1, minWidth: 0, gap: 4 },
  // The badge stands beside it.
  name: { marginRight: 84, fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  second: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tag: { flexShrink: 1, height: 16, paddingHorizontal: 4, borderWidth: 1, borderColor: '#FF5D0D', borderRadius: 2 },
  tagText: { fontSize: 10, lineHeight: 14, color: c.attentionText },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    height: 16,
    paddingLeft: 12,
    paddingRight: 8,
    borderBottomLeftRadius: 24,
    justifyContent: 'center',
    backgroundColor: '#21D99B',
  },
  badgeText: { fontSize: 10, lineHeight: 14, fontWeight: '600', color: c.ink },
}));
