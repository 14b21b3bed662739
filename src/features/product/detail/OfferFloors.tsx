/*
 * These rows sum up offers and the chosen sku on the detail page, each reading what it needs from
 * the `productDetail` part of the store. A row of offers returns null when it has none, so a
 * parent can mount it without checking first; the row of the chosen sku is drawn in any case. The
 * rows keep no state, and a press goes to the `onPress` of the parent, which decides what opens.
 */
import { Text, View } from 'react-native';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { errorIcon } from '#/components/images/icons';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { useSelect } from '#/shell/store';
import { numberFixTwo } from '#/shell/utils';
import type { ChosenService } from '../sku/records';
import { hasSelectedLandingMatch } from '../sku/services';
import { DetailRow } from './DetailRow';
import { renderChangeSku } from './detailTexts';
import type { ProductDetail } from './records';
import { isInstallationServiceRequired } from './saleRules';

function Tag({ text }: { text: string }) {
  const s = useStyles();
  return (
    <View style={s.tag}>
      <Text numberOfLines={1} style={s.tagText}>
        {text}
      </Text>
    </View>
  );
}

interface OfferProps {
  /**
   * A missing or empty tag draws no frame, just the text.
   */
  tag?: string;
  text: string;
}

function Offer({ tag, text }: OfferProps) {
  const s = useStyles();
  return (
    <View style={s.offer}>
      {Boolean(tag) && <Tag text={tag ?? ''} />}
      <Text numberOfLines={1} style={[s.fontTitle16, s.shrink]}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Limits the promotions only. The packs follow as one line with their number, so seven promotions
 * and three packs give five promotion lines and one line counting 3, and the row never holds more
 * than six offers.
 */
const MOST = 5;

/** Promotions and discount packs in short. */
export function PromotionRow({ onPress }: { onPress: () => void }) {
  // A missing list counts as empty here and for the packs, and either one is enough to keep the
  // row: no promotions and two packs still give the pack line.
  const promotions = useSelect((state) => state.productDetail.promoInfos) ?? [];
  const packs = useSelect((state) => state.productDetail.productSuits)?.packList ?? [];
  if (promotions.length === 0 && packs.length === 0) return null;
  return (
    <DetailRow label={t('promotionLabel')} onPress={onPress}>
      {promotions.slice(0, MOST).map(({ promId, promTypeName, promContent }) => (
        <Offer
          key={`${promId} ${promContent}`}
          tag={promTypeName}
          text={promContent || t('click') + t('view') + t('promotion') + t('detail')}
        />
      ))}
      {packs.length > 0 && <Offer tag={t('discountedPackage')} text={t('totalSimple') + packs.length + t('style')} />}
    </DetailRow>
  );
}

interface ChosenProps {
  detail: Partial<ProductDetail>;
  num: number;
  /**
   * Each service is a line keyed by its `skuId`, so an id may occur once. A price that is absent
   * or the number 0 leaves out the currency sign as well; otherwise the formatted amount is shown,
   * or the raw price when formatting gives something falsy.
   */
  services: readonly ChosenService[];
  onPress: () => void;
}

/** The chosen sku with its services. */
export function ChosenRow({ detail, num, services, onPress }: ChosenProps) {
  const s = useStyles();
  const colors = useColors();
  const productDeviceInfo = useSelect((state) => state.productDetail.productDeviceInfo);
  // Worked out anew at each draw, so the warning below the services goes away as soon as a
  // matching one is among them. It is a hint only and does not hold back the press.
  const isMissing = isInstallationServiceRequired(detail) && !hasSelectedLandingMatch(services);
  return (
    <DetailRow label={t('chosenLabel')} onPress={onPress}>
      <Text style={s.fontTitle16}>{renderChangeSku(detail, num, productDeviceInfo)}</Text>
      {services.map(({ skuId, name, price, u }) => (
        <Text key={skuId} style={s.fontSubtitle14}>
          {`[${t('server')}]${name ?? ''} `}
          {Boolean(price) && (
            <>
              {`${getCurrencySymbolByTenant()} `}
              <Text style={s.fontBold}>{numberFixTwo(price) || price}</Text>
            </>
          )}
          {u}
        </Text>
      ))}
      {isMissing && (
        <View style={s.offer}>
          <Picture source={errorIcon} size={14} color={colors.attentionText} />
          <Text style={s.warning}>{t('deliveryAndInstallationServiceTips')}</Text>
        </View>
      )}
    </DetailRow>
  );
}

/** What an old machine brings when this one is bought. */
export function OldToNewRow({ onPress }: { onPress: () => void }) {
  const offer = useSelect((state) => state.productDetail.oldToNewPromoInfo);
  if (!offer) return null;
  return (
    <DetailRow label={t('oldToNewLabel')} onPress={onPress}>
      <Offer tag={t('newPurchaseSubsidy')} text={t('maxDiscount') + offer.maxSubsidy + t('yuan')} />
    </DetailRow>
  );
}

/** What a payment company adds. */
export function ThirdPayRow({ onPress }: { onPress: () => void }) {
  const groups = useSelect((state) => state.productDetail.thirdPayPromoInfoNew);
  const plain = useSelect((state) => state.productDetail.thirdPayPromoInfo);
  // Grouped activities go first if there is at least one. A missing or empty group list falls back
  // to the plain one, so no groups and two plain activities name the first plain one.
  // `ThirdPayList` chooses in the same order, and the two must agree or the row would announce an
  // offer its list does not show.
  const activities = groups?.mainActivityList.length ? groups.mainActivityList : plain?.activityList;
  // Only the first activity is named in the row, however many there are.
  if (!activities?.length) return null;
  return (
    <DetailRow label={t('thirdPayLabel')} onPress={onPress}>
      <Offer text={t('thirdPayTips', { activityName: activities[0]?.activityName ?? '' })} />
    </DetailRow>
  );
}

/**
 * The two digits put after `actionText` are the alpha of an eight-digit hex colour, about half, so
 * that colour has to be written with six hex digits.
 */
const useStyles = makeStyles((c) => ({
  offer: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrink: { flexShrink: 1 },
  tag: {
    maxWidth: '50%',
    height: 18,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 2,
    borderWidth: 1,
    borderColor: `${c.actionText}80`,
  },
  tagText: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: c.actionText },
  warning: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
}));
