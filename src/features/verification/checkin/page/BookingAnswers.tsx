/*
 * Lists what the customer filled in when booking, as title and value pairs on one card. Entries
 * without a value are dropped first, and the card vanishes if none remain. When folding is
 * allowed, a button under the list switches between the first entry and all of them, and the state
 * for that lives in this component.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { arrowDownIcon, arrowUpIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { t } from '#/i18n/i18n';
import type { CheckInDetail } from '../appointment';

interface Props {
  answers: CheckInDetail['formInfoCOList'];
  /** Only the first shows until all are asked for. */
  canFold: boolean;
}

/** What the customer answered when booking. */
export function BookingAnswers({ answers, canFold }: Props) {
  const s = useStyles();
  const [isOpen, setOpen] = useState(false);
  // A missing list counts as empty. With three answers of which one is blank, two remain, and the
  // folding below counts those two, not three.
  const given = answers?.filter(({ value }) => value) ?? [];
  // This return has to stay below the hooks, because React needs the same hooks to run on each
  // render.
  if (!given.length) return null;
  // A single answer gets no button, since folding it would hide nothing.
  const isFoldable = canFold && given.length > 1;
  const shown = isFoldable && !isOpen ? given.slice(0, 1) : given;
  return (
    <View style={s.card}>
      <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
        {t('bookingInfo')}
      </Text>
      <Facts areSpread facts={shown.map(({ title, value }) => [title, value] as const)} />
      {isFoldable && (
        <KivTouchableOpacity
          aria-expanded={isOpen}
          isNeedTimeOut={false}
          hitSlop={10}
          style={s.fold}
          onPress={() => setOpen(!isOpen)}
        >
          <Text style={s.fontSubtitle12}>{t(isOpen ? 'collapse' : 'expand')}</Text>
          <Picture source={isOpen ? arrowUpIcon : arrowDownIcon} size={14} />
        </KivTouchableOpacity>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { padding: 12, paddingBottom: 6, borderRadius: 8, backgroundColor: c.card },
  fold: {
    width: 100,
    height: 24,
    marginTop: 4,
    marginBottom: 6,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: c.outline,
  },
}));
