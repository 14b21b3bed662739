/*
 * Shows the receipt number of a visit and below it one card per gift. While gifts are still to be
 * handed out, each is a form that takes card numbers; afterwards each is a plain record. The card
 * numbers and the actions that change them are owned by the caller.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { t } from '#/i18n/i18n';
import type { CardActions } from '../../gifts/form/CardSlot';
import { GiftCard } from '../../gifts/form/GiftCard';
import type { GiftRecord } from '../../gifts/giftRecords';
import { GivenGift } from '../../gifts/records/GivenGift';

interface Props {
  receiveFormNum: string;
  gifts: readonly GiftRecord[];
  /** They are still to be handed out. */
  isEntry: boolean;
  /**
   * Card numbers are looked up by gift code; a gift without an entry passes undefined on to its
   * form.
   */
  cards: CardActions & { cardNumObj: Readonly<Record<string, readonly string[]>> };
}

/** The gifts that come with a visit. */
export function VisitGifts({ receiveFormNum, gifts, isEntry, cards: { cardNumObj, ...actions } }: Props) {
  const s = useStyles();
  return (
    <>
      <View style={s.card}>
        <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
          {t(isEntry ? 'giftInfo' : 'verificationInfo')}
        </Text>
        <Facts areSpread facts={[[t('receiptId'), receiveFormNum]]} />
      </View>
      {gifts.map((gift) =>
        isEntry ? (
          <GiftCard
            key={gift.giftCode}
            gift={gift}
            isFirst={false}
            cards={cardNumObj[gift.giftCode]}
            placeholder="enterCardNumber"
            {...actions}
          />
        ) : (
          <GivenGift key={gift.giftCode} gift={gift} isFirst={false} />
        ),
      )}
    </>
  );
}

const useStyles = makeStyles((c) => ({
  card: { padding: 12, paddingBottom: 2, borderRadius: 8, backgroundColor: c.card },
}));
