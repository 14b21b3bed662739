/*
 * Lets the user pick at most one tier across all bundle deals. The choice is a pair of activity id
 * and tier id held by the popup, while each deal just draws it and reports presses. It starts from
 * what is marked in the given data, is read again when other data arrives, and leaves on confirm,
 * when markBundle puts it into the activities for `onSubmit`. The second tab shows deals that
 * can't be had, with their reason and nothing to press.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { ActDiscountTypeEnum } from '#/features/order/detail/floors/exclusiveDiscount';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import type { BundleActivity, BundleDeals, BundleTier } from '../../benefitRecords';
import { CardDrawer } from '../CardDrawer';
import { ChoiceMark } from '../ChoiceMark';
import { Cards, PopupPage, PopupTabs } from '../PopupTabs';
import { TipStrip } from '../TipStrip';
import { ActivityPeriod } from './ActivityPeriod';
import { type BundleChoice, chosenBundle, handleBundleDealConfig, markBundle } from './bundleDeals';

interface Props {
  taoGouDiscountVo?: BundleDeals | null;
  /** Gets all activities, with the choice marked in them. */
  onSubmit?: (activities: BundleActivity[] | undefined) => void;
  onHide?: () => void;
}

/**
 * Filters what the two tabs show. Confirming passes on the unfiltered `actInfoList`, so activities
 * of another discount type aren't lost for the caller.
 */
const isBundleDeal = ({ discountTypeCode }: BundleActivity) => discountTypeCode === ActDiscountTypeEnum.bundleDeal;

/** One tier of one bundle deal for the order, or none. */
export function BundleDealPopup({ taoGouDiscountVo, onSubmit, onHide }: Props) {
  const s = useStyles();
  // The popup takes the screen height divided by 1.4: a height of 1400 gives 1000 before px2dp.
  const { height } = useSelect((state) => state.commonModelStyles);
  const [choice, choose] = useState(() => chosenBundle(taoGouDiscountVo?.actInfoList));
  // The data from which the present choice was read, kept to notice when the prop changes.
  const [taken, setTaken] = useState(taoGouDiscountVo);
  // Setting state during render makes React render again at once, so the old choice isn't shown
  // with new deals. `setTaken` has to run here, or the condition would stay true and the render
  // would repeat without end. The comparison is by reference: a new object with equal content also
  // discards an unconfirmed choice. When the data becomes null, the choice stays.
  if (taken !== taoGouDiscountVo) {
    setTaken(taoGouDiscountVo);
    if (taoGouDiscountVo) choose(chosenBundle(taoGouDiscountVo.actInfoList));
  }
  // Without data both tabs show the empty text, and confirming calls `onSubmit` with undefined.
  const { actInfoList, unActInfoList } = taoGouDiscountVo ?? {};
  const list = { keyOf: ({ activityId }: BundleActivity) => activityId, empty: t('noActivity_28ea7c34') };
  return (
    <PopupFrame
      title={t('bundleDiscount')}
      onHide={onHide}
      onConfirm={() => onSubmit?.(actInfoList ? markBundle(actInfoList, choice) : undefined)}
      style={{ height: px2dp(height / 1.4) }}
      bodyStyle={s.flex1}
    >
      <PopupTabs activeSize={18}>
        <PopupPage tabLabel={t('optionalActivities')}>
          <Cards {...list} items={actInfoList?.filter(isBundleDeal)}>
            {(activity) => <Deal activity={activity} choice={choice} onChoose={choose} />}
          </Cards>
        </PopupPage>
        <PopupPage tabLabel={t('unavailableActivities')}>
          <Cards {...list} items={unActInfoList?.filter(isBundleDeal)}>
            {({ activityName, unAvailableReason }) => (
              <View style={s.card}>
                <Text style={[s.fontTitle18, s.fontBold]}>{activityName}</Text>
                <TipStrip text={unAvailableReason} />
              </View>
            )}
          </Cards>
        </PopupPage>
      </PopupTabs>
    </PopupFrame>
  );
}

interface DealProps {
  activity: BundleActivity;
  choice: BundleChoice | undefined;
  onChoose: (choice: BundleChoice | undefined) => void;
}

/**
 * Draws one deal with its tiers. The choice it gets is the one of the whole popup, so it may
 * belong to another deal.
 */
function Deal({ activity, choice, onChoose }: DealProps) {
  const s = useStyles();
  const colors = useColors();
  const { activityId, activityName, taoGouDiscountType, unAvailableReason } = activity;
  // A type without an entry leaves `look` undefined: the tag is left out and a tier shows the
  // level label alone.
  const look = handleBundleDealConfig()[taoGouDiscountType ?? -1];
  const tiers = activity.tierList ?? [];
  // Three tiers fit the closed height of 210: each takes at least 56 plus a margin of 12, which
  // makes 204. The box of a fourth would begin at 216, out of sight, so from four on the card gets
  // its button. Tiers with long texts are taller and may be cut earlier.
  const hasMore = tiers.length > 3;
  // Both ids are compared, so an equal tier id in another deal isn't marked as well.
  const isChosen = (tier: BundleTier) => choice?.activityId === activityId && choice.tierId === tier.id;
  // Pressing the chosen tier clears the choice, and any other press replaces it whole. With tier 1
  // of deal A chosen, a press on tier 2 of deal B leaves just B with 2.
  const press = (tier: BundleTier) => onChoose(isChosen(tier) ? undefined : { activityId, tierId: tier.id });
  return (
    <View style={s.card}>
      <View style={s.line}>
        {look && (
          <Text style={[s.tag, { borderColor: look.colorStyle, color: look.colorStyle }]}>{` ${look.text} `}</Text>
        )}
        <Text style={s.name}>{activityName}</Text>
      </View>
      <View style={s.line}>
        <Picture source={CalendarDays} size={14} color={colors.text2} />
        <ActivityPeriod activity={activity} />
      </View>
      <CardDrawer
        retractStyle={hasMore && s.closed}
        needHiddenFunc={() => hasMore}
        renderCardFunc={() =>
          tiers.map((tier) => (
            <VexaTouchable
              key={tier.id}
              role="checkbox"
              aria-checked={isChosen(tier)}
              disabled={Boolean(unAvailableReason)}
              style={[s.tier, isChosen(tier) && s.chosen]}
              onPress={() => press(tier)}
            >
              <Text style={s.tierText}>{t('level') + (look?.textRender(tier) ?? '')}</Text>
              <View style={s.markBox}>
                <ChoiceMark isChosen={isChosen(tier)} isOff={Boolean(unAvailableReason)} />
              </View>
            </VexaTouchable>
          ))
        }
      />
      <TipStrip text={unAvailableReason} />
    </View>
  );
}

/**
 * A tier has a border in its own background colour from the start, so choosing it changes the
 * colour and moves nothing.
 */
const useStyles = makeStyles((c) => ({
  card: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: c.card },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tag: { height: 18, fontSize: 12, lineHeight: 16, fontWeight: '500', borderWidth: 1, borderRadius: 2 },
  name: { flex: 1, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  closed: { maxHeight: 210, overflow: 'hidden' },
  tier: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 12,
    borderWidth: 1,
    borderColor: c.tint,
    borderRadius: 4,
    backgroundColor: c.tint,
  },
  chosen: { borderColor: c.action },
  tierText: { flex: 1, padding: 12, fontSize: 14, lineHeight: 20, color: c.text },
  markBox: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderLeftColor: c.outline,
  },
}));
