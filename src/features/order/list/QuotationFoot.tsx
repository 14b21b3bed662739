/*
 * Draws the foot of a quotation row: a chip for its state, a short note and the buttons for what
 * can be done. Rule functions turn the order into a look, a note and offers, so the drawing itself
 * decides little more than the colours of the chip. A pressed button hands its offer back through
 * `onOffer`; nothing is carried out here.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { RowButtons } from '#/components/list/ListCard';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import type { QuotationRow } from '../quotationRecords';
import { quotationStateLook, type StateLook } from '../rules/orderStates';
import { type QuotationOffer, quotationNote, quotationOffers, quotationOfferTexts } from '../rules/quotationOffers';
import { stateIcons } from './stateIcons';

interface FootProps {
  order: QuotationRow;
  onOffer: (offer: QuotationOffer) => void;
}

/** How a quotation stands, and what can be done with it. */
export function QuotationFoot({ order, onOffer }: FootProps) {
  return (
    <StateFoot look={quotationStateLook(order.orderState)} note={quotationNote(order)}>
      <RowButtons offers={quotationOffers(order)} texts={quotationOfferTexts} onPress={onOffer} />
    </StateFoot>
  );
}

/**
 * Without a look there is no chip, and without a note no text. The box for the buttons is drawn
 * even when it has no children.
 */
interface StateFootProps {
  look?: StateLook;
  note?: MessageKey;
  /** What can be done. */
  children?: ReactNode;
}

export function StateFoot({ look, note, children }: StateFootProps) {
  const s = useStyles();
  return (
    <View style={s.foot}>
      {look && <StateChip icon={look.icon} text={t(look.text)} />}
      {note && (
        <Text numberOfLines={3} style={s.note}>
          {t(note)}
        </Text>
      )}
      <View style={s.buttons}>{children}</View>
    </View>
  );
}

const RED = ['#FA6419', '#FA5919', '#FA3F19', '#FA2C19'];
const GREY = ['#CCCCCC'];
const DARK = '#302E2E';

/** Red while somebody has to do something. */
export function StateChip({ icon, text }: { icon: StateLook['icon']; text?: string }) {
  const s = useStyles();
  // The name of the icon alone decides the colours, not the text. `pending` gives white on the red
  // gradient; `toShip`, for example, gives dark on grey. Icon and word share one colour so that
  // both stay readable on the ground behind them.
  const isPending = icon === 'pending';
  const color = isPending ? 'white' : DARK;
  return (
    <View style={s.chip}>
      <GradientGround colors={isPending ? RED : GREY} to="corner" />
      <View>
        <Picture source={stateIcons[icon]} size={14} color={color} />
      </View>
      <Text style={[s.chipWord, { color }]}>{text}</Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    marginTop: 12,
    paddingHorizontal: 12,
    minHeight: 36,
  },
  // Where it doesn't fit, the buttons go below.
  note: { flexGrow: 1, flexShrink: 1, flexBasis: 72, fontSize: 12, lineHeight: 18, color: c.actionText },
  buttons: { marginLeft: 'auto' },
  chip: {
    height: 24,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 4,
    overflow: 'hidden',
  },
  chipWord: { fontSize: 12, lineHeight: 18, fontWeight: '500' },
}));
