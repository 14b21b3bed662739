/*
 * Draws the rows about the offer: what is chosen, promotions, the subsidy for an old machine and
 * third-party payment. Apart from the chosen row, each reads its own part of the detail state and
 * renders nothing while that part is empty, so the parent can place them without conditions. They
 * share `Offer`, a tag with a line of text, and leave it to the parent what a press opens.
 */
import { Text, View } from 'react-native';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { promotionLabelEnum } from '#/shell/enums';
import { numberFixTwo } from '#/shell/utils';
import { useSaleKind } from '../../saleKind';
import type { ChosenService } from '../../sku/chosenService';
import { hasSelectedLandingMatch } from '../../sku/services';
import { renderChangeSku } from '../detailTexts';
import type { ProductDetail } from '../productRecords';
import { isInstallationServiceRequired } from '../saleRules';
import { useDetailState } from '../useDetailState';
import { DetailRow } from './DetailRow';

/**
 * The deposit styles come last in their arrays, so their colours replace the usual ones. The tag
 * takes at most half the width, so a long name can't push the text out.
 */
function Tag({ text, isOfDeposit }: { text: string; isOfDeposit?: boolean }) {
  const s = useStyles();
  return (
    <View style={[s.tag, isOfDeposit && s.depositTag]}>
      <Text numberOfLines={1} style={[s.tagText, isOfDeposit && s.depositText]}>
        {text}
      </Text>
    </View>
  );
}

interface OfferProps {
  tag?: string;
  text: string;
  isOfDeposit?: boolean;
}

/**
 * `Boolean(tag)` matters: with an empty tag, a bare `tag &&` would put the empty string into the
 * View, and React Native wants text only inside Text.
 */
function Offer({ tag, text, isOfDeposit }: OfferProps) {
  const s = useStyles();
  return (
    <View style={s.offer}>
      {Boolean(tag) && <Tag text={tag ?? ''} isOfDeposit={isOfDeposit} />}
      <Text numberOfLines={1} style={[s.fontTitle16, s.shrink]}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Limits the promotions only. The packs add one line that counts them, so the row holds six offers
 * at most.
 */
const MOST = 5;

/** Promotions and discount packs in short. */
export function PromotionRow({ onPress }: { onPress: () => void }) {
  const { isDeposit } = useSaleKind();
  const promotions = useDetailState((state) => state.promoInfos) ?? [];
  const packs = useDetailState((state) => state.productSuits)?.packList ?? [];
  // Missing lists count as empty here, and either kind alone is enough for the row.
  if (promotions.length === 0 && packs.length === 0) return null;
  return (
    <DetailRow label={t('promotionLabel')} onPress={onPress}>
      {promotions.slice(0, MOST).map(({ promId, promTypeName, promContent, promotionLabel }) => {
        // Where everything is sold for a deposit, the tag says enough.
        const isOfDeposit = isDeposit && promotionLabel === promotionLabelEnum.deliveryDeposit;
        // A promotion without content of its own gets a general invitation to look at the details.
        const text = promContent || t('click') + t('view') + t('promotion') + t('detail');
        // The key joins id and content, so two entries of one promotion with different contents
        // stay apart.
        return (
          <Offer
            key={`${promId} ${promContent}`}
            tag={promTypeName}
            text={isOfDeposit ? '' : text}
            isOfDeposit={isOfDeposit}
          />
        );
      })}
      {packs.length > 0 && <Offer tag={t('discountedPackage')} text={t('totalSimple') + packs.length + t('style')} />}
    </DetailRow>
  );
}

interface ChosenProps {
  detail: Partial<ProductDetail>;
  num: number;
  services: readonly ChosenService[];
  onPress: () => void;
}

/** The chosen sku with its services. */
export function ChosenRow({ detail, num, services, onPress }: ChosenProps) {
  const s = useStyles();
  const colors = useColors();
  const productDeviceInfo = useDetailState((state) => state.productDeviceInfo);
  // The warning needs both: an installation that the customer must choose, and no such service
  // among the chosen ones. It only informs; the row can be pressed either way.
  const isMissing = isInstallationServiceRequired(detail) && !hasSelectedLandingMatch(services);
  // A service with the price 0 shows its name without currency or amount; the `Boolean` also keeps
  // a bare 0 from being printed. A price that `numberFixTwo` turns into an empty text is shown as
  // it came.
  return (
    <DetailRow label={t('chosenLabel')} onPress={onPress}>
      <Text style={s.fontTitle16}>{renderChangeSku(detail, num, productDeviceInfo)}</Text>
      {services.map(({ skuId, name, price, u }) => (
        <Text key={skuId} style={s.fontSubtitle14}>
          {`[${t('server')}]${name ?? ''} `}
          {Boolean(price) && (
            <>
              {getCurrencySymbolByTenant()}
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
  const offer = useDetailState((state) => state.oldToNewPromoInfo);
  // Without an offer there is no subsidy to name, so the row is left out.
  if (!offer) return null;
  return (
    <DetailRow label={t('oldToNewLabel')} onPress={onPress}>
      <Offer tag={t('newPurchaseSubsidy')} text={t('maxDiscount') + offer.maxSubsidy + t('yuan')} />
    </DetailRow>
  );
}

/** What a payment company adds. */
export function ThirdPayRow({ onPress }: { onPress: () => void }) {
  const groups = useDetailState((state) => state.thirdPayPromoInfoNew);
  const plain = useDetailState((state) => state.thirdPayPromoInfo);
  // The grouped activities go first if there is at least one. An empty group list falls back to
  // the plain list just as a missing one does, which `??` alone wouldn't do.
  const activities = groups?.mainActivityList.length ? groups.mainActivityList : plain?.activityList;
  if (!activities?.length) return null;
  // The row names the first activity only, so the order of the list decides what customers see.
  return (
    <DetailRow label={t('thirdPayLabel')} onPress={onPress}>
      <Offer text={t('thirdPayTips', { activityName: activities[0]?.activityName ?? '' })} />
    </DetailRow>
  );
}

/**
 * The border colours append '80' as the alpha part, about half opaque. This works only while
 * `actionText` and `attentionText` are six-digit hex colours; a named or rgb colour would make the
 * border invalid.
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
  depositTag: { borderColor: `${c.attentionText}80` },
  depositText: { color: c.attentionText },
  tagText: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: c.actionText },
  warning: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
}));
