/*
 * Shows two small icon buttons about commission beside a product, one leading to its rules and one
 * to what affiliates earn. Both render nothing unless they are visible and the tenant has the
 * feature, and both draw themselves through the same Entry.
 */
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { affiliateCommission, productDetail_iconPrice2 } from '#/components/images/productDetail';
import { makeStyles } from '#/components/styles';
import { handleToCommisionRules } from '#/features/session/identityRules';
import type { UserInfo } from '#/features/session/sessionRecords';
import { type MessageKey, t } from '#/i18n/i18n';
import { configFunction, isQuorlaTenant, type TenantTable } from '#/i18n/tenant';
import { setPersonnelCommisionRuleClick } from '#/shell/tracks/products';
import type { ProductDetail } from '../detail/productRecords';

/**
 * Tenants not named here take the default, so T1 alone goes without the rules.
 */
const hasCommissionRules: TenantTable<boolean> = { T1: false, default: true };
/** Franchisees see that there is a commission, but not its rules. */
const FRANCHISEE = 2;

interface CommissionProps {
  visible?: boolean;
  userInfo?: Partial<Pick<UserInfo, 'franchiseStoreRole'>>;
  productDetail: Partial<Pick<ProductDetail, 'skuId' | 'thirdCategoryId' | 'brandId'>>;
}

/** Leads to the rules of the product's commission. */
export function CommissionEntryByTenant({ visible, userInfo, productDetail }: CommissionProps) {
  if (!visible || !configFunction(hasCommissionRules)) return null;
  const open = () => {
    // The icon still shows for a franchisee, but a press ends here, before the click is tracked or
    // the rules open. A missing userInfo or role doesn't stop it.
    if (userInfo?.franchiseStoreRole === FRANCHISEE) return;
    const { skuId, thirdCategoryId, brandId } = productDetail;
    // The tracking and the rules take the same object, in which the sku is goodsCode and the third
    // category is productCategory.
    const product = { goodsCode: skuId, productCategory: thirdCategoryId, brandId };
    setPersonnelCommisionRuleClick(product);
    handleToCommisionRules(product);
  };
  return <Entry label="commissionRules" icon={productDetail_iconPrice2} onPress={open} />;
}

/** Tells what the product pays to affiliates. */
export function CpsCommissionEntryByTenant({ visible, onPress }: { visible?: boolean; onPress?: () => void }) {
  if (!visible || !isQuorlaTenant()) return null;
  return <Entry label="cpsCommissionDetail" icon={affiliateCommission} onPress={() => onPress?.()} />;
}

interface EntryProps {
  /**
   * A message key, not a text: it is translated at render and read out as the icon's only label.
   */
  label: MessageKey;
  icon: PictureSource;
  onPress: () => void;
}

function Entry({ label, icon, onPress }: EntryProps) {
  const s = useStyles();
  return (
    <KivTouchableOpacity aria-label={t(label)} hitSlop={12} activeOpacity={1} style={s.entry} onPress={onPress}>
      <Picture source={icon} size={20} />
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles(() => ({ entry: { marginTop: 12 } }));
