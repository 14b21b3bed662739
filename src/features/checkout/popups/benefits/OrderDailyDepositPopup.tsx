/*
 * Lists the customer's deposits on two tabs, with the sum they take off the order above the usable
 * ones. Choosing is left to the parent: a press hands over the whole deposit, and the mark changes
 * once the lists come back with another selected flag. Both tabs draw the same card, but only the
 * first wraps it in a checkbox and gives it a mark.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import {
  dailyDepositHKTagIcon,
  dailyDepositTagIcon,
  orderDailyDepositEmptyIcon,
} from '#/components/images/orderCheckout';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { configFunction, getCurrencyKey, type TenantTable } from '#/i18n/tenant';
import { type Amount, numberFixTwoWithZero } from '#/shell/utils/amounts';
import type { DailyDeposit, DailyDepositLists } from '../../benefitRecords';
import { ChoiceMark } from '../ChoiceMark';
import { Cards, PopupPage, PopupTabs } from '../PopupTabs';
import { usePopupStyles } from '../styleSheet';
import { TipStrip } from '../TipStrip';

interface Props {
  dailyDeposit?: DailyDepositLists | null;
  /** What the chosen deposits take off the order. */
  totalDailyDepositPrice?: Amount;
  /**
   * Isn't called for a read-only deposit; the press handler stops there.
   */
  onSelectDailyDeposit?: (deposit: DailyDeposit) => void;
  onSureExpress?: () => void;
  onHide?: () => void;
}

/** The deposits that the customer has left at the store, for use in the order. */
export function OrderDailyDepositPopup(props: Props) {
  const { dailyDeposit, totalDailyDepositPrice, onSelectDailyDeposit, onSureExpress, onHide } = props;
  const { actions } = usePopupStyles();
  // Missing lists count as empty, so the tab labels show 0 and the pages can still be drawn.
  const available = dailyDeposit?.availableDailyDepositVos ?? [];
  const unavailable = dailyDeposit?.unavailableDailyDepositVos ?? [];
  // Shared by both tabs, which differ only in their items and in how a card is wrapped.
  const list = {
    // The deposit number identifies a card, so it must be unique within a list.
    keyOf: ({ depositNum }: DailyDeposit) => depositNum,
    empty: t(getCurrencyKey('noDailyDeposit')),
    emptyPicture: orderDailyDepositEmptyIcon,
    isFlush: true,
  };
  // The sum is taken as the parent gives it and isn't added up from the selected deposits here.
  const deducted = t(getCurrencyKey('deductDailyDeposit')) + numberFixTwoWithZero(totalDailyDepositPrice);
  return (
    <PopupFrame
      title={t(getCurrencyKey('dailyDepositDes'))}
      onHide={onHide}
      onConfirm={onSureExpress}
      bodyStyle={actions}
    >
      <PopupTabs>
        <PopupPage tabLabel={t('availableCount', [available.length])} head={<TipStrip text={deducted} />}>
          <Cards {...list} items={available}>
            {(deposit) => (
              <KivTouchableOpacity
                role="checkbox"
                aria-checked={Boolean(deposit.selected)}
                aria-disabled={deposit.readOnly}
                onPress={() => !deposit.readOnly && onSelectDailyDeposit?.(deposit)}
              >
                <DepositCard deposit={deposit} hasMark />
              </KivTouchableOpacity>
            )}
          </Cards>
        </PopupPage>
        <PopupPage tabLabel={t('unavailableCount', [unavailable.length])}>
          <Cards {...list} items={unavailable}>
            {(deposit) => <DepositCard deposit={deposit} />}
          </Cards>
        </PopupPage>
      </PopupTabs>
    </PopupFrame>
  );
}

/**
 * The tenant T4 has a card background of its own; the others share the default.
 */
const grounds: TenantTable<typeof dailyDepositTagIcon> = { T4: dailyDepositHKTagIcon, default: dailyDepositTagIcon };

function DepositCard({ deposit, hasMark }: { deposit: DailyDeposit; hasMark?: boolean }) {
  const s = useStyles();
  // Picked on each render and drawn as a component, which is why the name starts with a capital
  // letter.
  const Ground = configFunction(grounds);
  return (
    <>
      <View style={s.card}>
        <Ground />
        <View style={s.content}>
          <View style={s.texts}>
            <Price size={28} amount={numberFixTwoWithZero(deposit.availableAmount)} style={s.amount} />
            <Text numberOfLines={1} style={s.fontTitle14}>
              {deposit.storeName}
            </Text>
            <Text numberOfLines={1} style={s.fontSubtitle10}>
              {t(getCurrencyKey('depositNumberDes')) + deposit.depositNum}
            </Text>
          </View>
          {hasMark && <ChoiceMark isChosen={deposit.selected} isOff={deposit.readOnly} />}
        </View>
      </View>
      <TipStrip text={deposit.unavailableReason} style={s.reason} />
    </>
  );
}

/**
 * The content lies over the background picture and stops 12 above its lower edge, so the texts are
 * centred in the upper 112 of the 124. The reason strip is pulled up by 14, and the card's zIndex
 * keeps the card on top of that overlap; without it the strip would cover the card's edge.
 */
const useStyles = makeStyles((c) => ({
  card: { height: 124, zIndex: 1 },
  content: {
    position: 'absolute',
    top: 0,
    bottom: 12,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 96,
    paddingRight: 32,
  },
  texts: { flex: 1 },
  amount: { fontSize: 36, lineHeight: 44, color: c.attentionText },
  // Comes out from under the card.
  reason: { marginTop: -14, marginBottom: 8, marginHorizontal: 16 },
}));
