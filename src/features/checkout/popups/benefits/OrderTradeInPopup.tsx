/*
 * Lists each product of the order with its trade-in activities and their tiers. Selection lives
 * with the parent, and onSelect works as a switch, so the popup keeps a product to one activity by
 * switching the old tier off before the new one on. One press can therefore cause several onSelect
 * calls in a row, and the parent has to apply each on top of the one before.
 */
import { Text, View } from 'react-native';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles } from '#/components/styles';
import { discountTypeEnum } from '#/features/order/detail/floors/exclusiveDiscount';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { VexaTouchable } from '#/kit/VexaTouchable';
import type { TradeInActivity, TradeInInfo, TradeInLadder, TradeInSku } from '../../benefitRecords';
import { ChoiceMark } from '../ChoiceMark';
import { Cards, PopupPage } from '../PopupTabs';
import { usePopupStyles } from '../styleSheet';
import { shown } from './shown';

/**
 * The path from product through activity to tier. The tier alone wouldn't tell the parent which
 * product it was pressed for.
 */
export interface TradeInChoice {
  selectedItem: TradeInSku;
  selectedActivityItem: TradeInActivity;
  selectedLadderItem: TradeInLadder;
}

interface Props {
  tradeInInfoVo?: TradeInInfo | null;
  /**
   * Put straight in front of imgUrl with no slash added between; a product without imgUrl gets no
   * source at all.
   */
  imgPrefix?: string;
  /** The order has one product, which needs no picture. */
  isSingleProduct?: boolean;
  /** Switches a tier on or off. */
  onSelect?: (choice: TradeInChoice) => void;
  onSubmit?: () => void;
  onHide?: () => void;
}

/** The subsidies for old goods that the customer hands in, for each product of the order. */
export function OrderTradeInPopup({ tradeInInfoVo, imgPrefix, isSingleProduct, onSelect, onSubmit, onHide }: Props) {
  const s = useStyles();
  const { actions } = usePopupStyles();

  // Say tier A1 is selected and B2 of another activity is pressed: onSelect gets A1, which goes
  // off, and then B2, which goes on. Pressing A1 itself skips the loop and sends only A1. Other
  // products aren't touched.
  function press(choice: TradeInChoice): void {
    // A product takes part in one activity.
    if (!choice.selectedLadderItem.selected) {
      // Only the pressed product's activities are searched, so each product of the order can keep
      // a choice of its own.
      for (const activity of choice.selectedItem.tradeInActivityVoList ?? []) {
        // Finds the first selected tier, so at most one per activity is switched off.
        const other = activity.ladderList?.find(({ selected }) => selected);
        // The pressed activity is left out: a change between two of its own tiers reaches the
        // parent as a single call for the new tier.
        if (other && activity.activityCode !== choice.selectedActivityItem.activityCode)
          onSelect?.({ ...choice, selectedActivityItem: activity, selectedLadderItem: other });
      }
    }
    // Comes last, after the old tiers are off, and also serves to switch a selected tier off.
    onSelect?.(choice);
  }

  return (
    <PopupFrame title={t('newPurchaseSubsidy')} onHide={onHide} onConfirm={onSubmit} bodyStyle={actions}>
      <PopupPage>
        <Cards
          items={tradeInInfoVo?.tradeInActivitySkuVoList}
          keyOf={({ skuUuid }) => skuUuid}
          empty={t('noTradeInSubsidy')}
        >
          {(sku) => (
            <View style={s.card}>
              <View style={s.goods}>
                {!isSingleProduct && (
                  <View style={s.frame}>
                    <VexaImage
                      source={sku.imgUrl ? { uri: (imgPrefix ?? '') + sku.imgUrl } : undefined}
                      style={s.picture}
                    />
                  </View>
                )}
                <Text numberOfLines={2} style={s.name}>
                  {sku.skuName}
                </Text>
              </View>
              {sku.tradeInActivityVoList?.map((activity) => (
                <Activity
                  key={activity.activityCode}
                  activity={activity}
                  onPress={(ladder) =>
                    press({ selectedItem: sku, selectedActivityItem: activity, selectedLadderItem: ladder })
                  }
                />
              ))}
            </View>
          )}
        </Cards>
      </PopupPage>
    </PopupFrame>
  );
}

interface ActivityProps {
  activity: TradeInActivity;
  onPress: (ladder: TradeInLadder) => void;
}

/**
 * Draws one activity with its tiers and hands the pressed tier up; the caller adds the product and
 * the activity to it.
 */
function Activity({ activity, onPress }: ActivityProps) {
  const s = useStyles();
  // True for money taken off at once, false for cash back. It picks the tag and the wording of the
  // tiers and has nothing to do with the isOff of ChoiceMark, which here follows readOnly.
  const isOff = activity.discountTypeCode === discountTypeEnum.InstantDiscount;
  return (
    <View style={s.activity}>
      <View style={s.goods}>
        <Text style={s.tag}>{t(isOff ? 'instantDiscount' : 'cashBack')}</Text>
        <Text style={[s.fontTitle14, s.fontMedium, s.flex1]}>{activity.activityName}</Text>
      </View>
      {activity.ladderList?.map((ladder) => {
        // A missing selected flag counts as false. The reason is shown only on a read-only tier,
        // even if another tier carries one.
        const { id, ladderAmount, discountAmount, selected = false, readOnly, unAvailableReason } = ladder;
        return (
          <VexaTouchable
            key={id}
            role="checkbox"
            aria-checked={selected}
            disabled={readOnly}
            style={[s.ladder, selected && s.chosen]}
            onPress={() => onPress(ladder)}
          >
            <View style={s.flex1}>
              <Text style={readOnly ? s.fontSubtitle14 : s.fontTitle14}>
                {t('fullAmount', [shown(ladderAmount)]) +
                  t(isOff ? 'reduceAmount' : 'returnAmount', [shown(discountAmount)])}
              </Text>
              {readOnly && unAvailableReason && <Text style={s.fontRed12}>{unAvailableReason}</Text>}
            </View>
            <ChoiceMark isChosen={selected} isOff={readOnly} />
          </VexaTouchable>
        );
      })}
    </View>
  );
}

/**
 * A tier's border has the colour of its background until it is chosen, so choosing recolours it
 * without changing its size.
 */
const useStyles = makeStyles((c) => ({
  card: { gap: 12, padding: 12, borderRadius: 8, backgroundColor: c.card },
  goods: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  frame: { padding: 4, borderRadius: 4, backgroundColor: c.field },
  picture: { width: 48, height: 48 },
  name: { flex: 1, fontSize: 16, lineHeight: 22, color: c.text },
  activity: { gap: 8 },
  tag: {
    height: 18,
    paddingHorizontal: 4,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '500',
    borderWidth: 1,
    borderColor: c.action,
    borderRadius: 2,
    color: c.actionText,
  },
  ladder: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: c.field,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  chosen: { borderColor: c.action, backgroundColor: c.tint },
}));
