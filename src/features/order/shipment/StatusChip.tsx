/*
 * Turns the orderSkuType of an item into a coloured chip with icon and label, looked up in one
 * table. Goods in backstage pickup also get orderStateStr beside the chip, on a tinted strip. A
 * new state needs an entry in the table; without one, its items show no chip.
 */
import { Text, View } from 'react-native';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { deliveryIcon, doneIcon, pendingIcon, tipsIcon, toShipIcon } from './pictures';
import { orderSkuTypeEnum, type PickupItem } from './shipmentRecords';

const DARK = '#302E2E';

/** White words are hard to read on green and orange. */
const states: Readonly<Record<number, { label: MessageKey; color: string; words: string; icon: PictureSource }>> = {
  [orderSkuTypeEnum.notVerified]: { label: 'notVerified', color: '#FF5D0D', words: DARK, icon: pendingIcon },
  [orderSkuTypeEnum.outgoing]: { label: 'outgoing', color: '#FF5D0D', words: DARK, icon: deliveryIcon },
  [orderSkuTypeEnum.backstagePickup]: { label: 'backstagePickup', color: '#21D99B', words: DARK, icon: toShipIcon },
  [orderSkuTypeEnum.verified]: { label: 'verified', color: '#21D99B', words: DARK, icon: doneIcon },
  [orderSkuTypeEnum.abnormalGoods]: { label: 'abnormalGoods', color: '#E1240B', words: '#FFFFFF', icon: tipsIcon },
};

/** How far an item is; a state that nobody knows shows nothing. */
export function StatusChip({ item: { orderSkuType, orderStateStr } }: { item: PickupItem }) {
  const s = useStyles();
  // This finds an entry for the text "1" as well as for the number 1, since object keys are text;
  // the strict comparison further down needs the number.
  const state = states[orderSkuType];
  if (!state) return null;
  const chip = (
    <View style={[s.chip, { backgroundColor: state.color }]}>
      <Picture source={state.icon} size={14} color={state.words} />
      <Text style={[s.label, { color: state.words }]}>{t(state.label)}</Text>
    </View>
  );
  // Other states return the chip alone, even when orderStateStr has text. For backstage pickup the
  // strip is drawn with or without that text.
  if (orderSkuType !== orderSkuTypeEnum.backstagePickup) return chip;
  return (
    <View style={s.strip}>
      {chip}
      {orderStateStr ? (
        <Text numberOfLines={1} style={s.news}>
          {orderStateStr}
        </Text>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  chip: {
    height: 24,
    minWidth: 71,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 6,
    borderRadius: 4,
  },
  label: { fontSize: 12, lineHeight: 18, fontWeight: '500' },
  strip: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingRight: 8,
    borderRadius: 4,
    backgroundColor: c.doneTint,
  },
  news: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: c.doneText },
}));
