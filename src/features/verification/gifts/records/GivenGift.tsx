/*
 * Draws a handed-out gift: its facts on top and, when card numbers came with it, a drawer that
 * lists them below. The count of numbers decides both whether the drawer gets its closed style and
 * whether it is told that something is hidden.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { CardDrawer } from '#/features/checkout/popups/CardDrawer';
import { t } from '#/i18n/i18n';
import { GiftFacts } from '../GiftFacts';
import { cardTypeEnum } from '../giftEnums';
import type { GiftRecord } from '../giftRecords';

/**
 * Sets from how many numbers on the drawer can close; with 2 it stays as it is, with 3 it closes.
 * What a closed drawer leaves visible comes from the height of `closed`, so the two have to change
 * together.
 */
const SHOWN = 2;

/** A gift with the card numbers that went out; of many, the first ones until it is opened. */
export function GivenGift({ gift, isFirst }: { gift: GiftRecord; isFirst: boolean }) {
  const s = useStyles();
  // A gift without numbers counts as one with an empty list, which leaves the drawer out.
  const cards = gift.cardNums ?? [];
  const hasMore = cards.length > SHOWN;
  return (
    <View style={s.card}>
      <GiftFacts gift={gift} isFirst={isFirst} />
      {cards.length > 0 && (
        <CardDrawer
          retractStyle={hasMore && s.closed}
          needHiddenFunc={() => hasMore}
          renderCardFunc={() => (
            <View style={s.row}>
              <Text style={s.fontSubtitle14}>
                {t(gift.giftType === cardTypeEnum.gift ? 'giftIMEI' : 'eCardNumber')}
              </Text>
              <View style={s.cards}>
                {cards.map((card, place) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: they never move
                  <Text key={place} selectable numberOfLines={1} style={s.fontTitle14}>
                    {card}
                  </Text>
                ))}
              </View>
            </View>
          )}
        />
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { padding: 12, gap: 12, borderRadius: 8, backgroundColor: c.card },
  closed: { height: 44, overflow: 'hidden' },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  cards: { flexShrink: 1, alignItems: 'flex-end', gap: 4 },
}));
