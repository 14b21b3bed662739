import { memo } from 'react';
import { View } from 'react-native';
import { makeStyles } from '#/components/styles';
import type { MessageKey } from '#/i18n/i18n';
import { GiftFacts } from '../GiftFacts';
import type { GiftRecord } from '../giftRecords';
import { type CardActions, CardSlot } from './CardSlot';

interface Props extends CardActions {
  gift: GiftRecord;
  isFirst: boolean;
  cards?: readonly string[];
  /** Of the card numbers; else it goes by the kind of gift. */
  placeholder?: MessageKey;
}

/** A gift, and the card numbers of its units. */
export const GiftCard = memo(function GiftCard({ gift, isFirst, cards, placeholder, ...actions }: Props) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <GiftFacts gift={gift} isFirst={isFirst} />
      {cards && (
        <View>
          {cards.map((text, index) => (
            <CardSlot
              // biome-ignore lint/suspicious/noArrayIndexKey: units are told apart by their place alone
              key={index}
              {...actions}
              giftCode={gift.giftCode}
              giftType={gift.giftType}
              placeholder={placeholder}
              index={index}
              text={text}
            />
          ))}
        </View>
      )}
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  card: { padding: 12, gap: 12, borderRadius: 8, backgroundColor: c.card },
}));
