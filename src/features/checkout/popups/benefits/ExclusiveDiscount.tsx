/*
 * Draws one card for a discount whose amount is typed by hand. The card keeps only the focus of
 * its field; the amount comes in as a prop and each keystroke goes out through onType, so the
 * parent must hand the new value back for it to show. The mark must be chosen before the field
 * accepts typing, and leaving the field tells the parent that the typing is over.
 */
import SquarePen from 'lucide-react-native/icons/square-pen';
import { useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getCurrencyKey } from '#/i18n/tenant';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { type Amount, formatInputNumber, numberFixTwo } from '#/shell/utils/amounts';
import type { DiscountActivity } from '../../benefitRecords';
import { ChoiceMark } from '../ChoiceMark';
import { TipStrip } from '../TipStrip';
import { ActivityPeriod } from './ActivityPeriod';
import { isClosed } from './exclusiveAmount';
import { shown } from './shown';

interface Props {
  activity: DiscountActivity;
  /** As far as it is typed. */
  amount: Amount;
  onSelect: () => void;
  /**
   * Gets the text after formatInputNumber has been over it, not the raw keystrokes.
   */
  onType: (amount: string) => void;
  /**
   * Carries no amount: the parent already has the last one from onType.
   */
  onTyped: () => void;
}

/** A discount that the store grants, as high as the staff member says. */
export function ExclusiveDiscount({ activity, amount, onSelect, onType, onTyped }: Props) {
  const s = useStyles();
  const colors = useColors();
  // The limit only fills the placeholder here; nothing in this card compares the typed amount with
  // it.
  const { activityName, maxAvailableAmount: limit, unAvailableReason } = activity;
  // Opens the field for typing, whereas isOff below only blocks the mark.
  const isChosen = Boolean(activity.selected);
  const isOff = isClosed(activity);
  // The field needs a string, so null and undefined become empty text, while a 0 stays visible as
  // "0".
  const text = String(amount ?? '');
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={s.card}>
      <View style={s.row}>
        <View style={s.texts}>
          <Text numberOfLines={1} style={[s.fontTitle18, s.fontBold]}>
            {activityName}
          </Text>
          <ActivityPeriod activity={activity} size={12} />
          <Text style={[s.fontTitle16, s.fontBold]}>{t('exclusiveDiscount')}</Text>
          <View style={[s.field, isFocused && s.focused]}>
            <Picture source={SquarePen} size={14} color={colors.text2} />
            <TextInput
              aria-label={t('exclusiveDiscount')}
              inputMode="decimal"
              keyboardType="decimal-pad"
              editable={isChosen}
              placeholder={t(getCurrencyKey('discountRange'), [
                typeof limit === 'number' ? numberFixTwo(limit) : shown(limit),
              ])}
              placeholderTextColor={colors.text2}
              value={text}
              onChangeText={(typed) => onType(formatInputNumber(typed))}
              onFocus={() => setFocused(true)}
              onBlur={() => {
                // The underline goes back to its resting colour before the parent hears that the
                // typing has ended.
                setFocused(false);
                onTyped();
              }}
              style={[s.input, isChosen && text !== '' && s.amount]}
            />
          </View>
        </View>
        <VexaTouchable
          role="checkbox"
          aria-label={activityName}
          aria-checked={isChosen}
          disabled={isOff}
          style={s.mark}
          onPress={onSelect}
        >
          <ChoiceMark isChosen={isChosen} isOff={isOff} />
        </VexaTouchable>
      </View>
      <TipStrip text={unAvailableReason} />
    </View>
  );
}

/**
 * The field's underline has the colour of its background, so it is there but unseen until focus
 * recolours it, and the layout doesn't shift by a pixel.
 */
const useStyles = makeStyles((c) => ({
  card: { overflow: 'hidden', borderRadius: 8, backgroundColor: c.card },
  row: { flexDirection: 'row', paddingLeft: 12 },
  texts: { flex: 1, gap: 8, paddingVertical: 12 },
  field: {
    width: '75%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
    borderBottomColor: c.field,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  focused: { borderBottomColor: c.action },
  input: { flex: 1, minWidth: 0, height: 44, padding: 0, fontSize: 12, color: c.text2, outlineWidth: 0 },
  amount: { fontSize: 18, fontWeight: '600', color: c.actionText },
  // The whole edge of the card belongs to the mark.
  mark: { width: 48, alignItems: 'center', justifyContent: 'center' },
}));
