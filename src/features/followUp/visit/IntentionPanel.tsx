/*
 * Shows the intentions as rows in a sheet and reports the key of the one pressed. It keeps no
 * choice of its own: the parent passes `chosen` and `visible`, and has to close the sheet after a
 * choice. The colour hook serves the form, which shows the chosen intention outside the sheet.
 */
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { INTERESTED, TO_FOLLOW_UP } from '../customer/intentions';
import { IntentionTagEnum } from '../followUpRecords';

interface Props {
  visible: boolean;
  /** One of `IntentionTagEnum`. */
  chosen: number;
  /** Whoever is interested gets a coupon. */
  hasCoupon: boolean;
  /**
   * Called for a press on the row already chosen, too.
   */
  onChoose: (intentionTag: number) => void;
  onClose: () => void;
}

/** Chooses what a customer thinks of buying. */
export function IntentionPanel({ visible, chosen, hasCoupon, onChoose, onClose }: Props) {
  const s = useStyles();
  const title = t('customerIntent');
  return (
    <SheetPanel visible={visible} title={title} onClose={onClose}>
      <Sheet title={title} onClose={onClose}>
        {Object.values(IntentionTagEnum()).map(({ key, name }) => (
          <KivTouchableOpacity
            key={key}
            aria-pressed={key === chosen}
            style={[s.row, key === chosen && s.chosen]}
            onPress={() => onChoose(key)}
          >
            <Text style={[s.name, key === chosen && s.chosenName]}>{name}</Text>
            {hasCoupon && key === INTERESTED && <Text style={s.coupon}>{t('sendCoupons')}</Text>}
          </KivTouchableOpacity>
        ))}
      </Sheet>
    </SheetPanel>
  );
}

/** The colour of each intention once it is chosen. */
export function useIntentionColor(intentionTag: number): string {
  const { doneText, attentionText, text, actionText } = useColors();
  // The order of these cases doesn't matter, as each tests another tag. What is left over gets
  // `actionText`: tags 3 and 4, and also the 0 of a form in which nothing is chosen yet.
  if (intentionTag === INTERESTED) return doneText;
  if (intentionTag === TO_FOLLOW_UP) return attentionText;
  return intentionTag === IntentionTagEnum().noIntention.key ? text : actionText;
}

/**
 * `chosen` and `chosenName` come after the plain styles in their arrays, so they need to hold only
 * what differs.
 */
const useStyles = makeStyles((c) => ({
  row: { height: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  chosen: { backgroundColor: c.field },
  name: { fontSize: 16, lineHeight: 24, color: c.text2 },
  chosenName: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  coupon: {
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    color: c.deep,
    backgroundColor: c.tint,
  },
}));
