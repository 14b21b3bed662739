import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { toast } from '#/components/dialog/KivToast';
import { Kiv_Stepper } from '#/components/form/Kiv_Stepper';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { ProductDetail, WarrantyCategory, WarrantyItem } from '../detail/productRecords';
import type { ChosenService } from './chosenService';
import type { MemberPrices } from './prices';
import { DeliveryChoice, ServiceChoice } from './ServiceChoice';
import { SkuHead } from './SkuHead';
import { hasSelectedLandingMatch, isSame, serviceOf } from './services';
import { type ServiceProps, useServices } from './useServices';
import { useVariant } from './useVariant';
import { VariantChoice } from './VariantChoice';

export interface KivProductSkuHandle {
  /** Forgets the services: the next customer begins without any. */
  clearSelectState(): void;
  /** Chooses a service; one that is chosen is taken back. */
  selectDeviceInfo(option: WarrantyItem, category: WarrantyCategory): void;
}

export interface KivProductSkuProps extends ServiceProps {
  ref?: Ref<KivProductSkuHandle>;
  /** The panel stays mounted while it is hidden, so that it keeps what was chosen. */
  visible: boolean;
  productDetailInfo: Partial<ProductDetail> & MemberPrices;
  /**
   * Loads another variant. The promise ends once it shows or could not be loaded; until then nothing can be
   * submitted, and a variant that didn't come is no longer marked.
   */
  searchProduct?: (skuId: string) => Promise<unknown>;
  /** A chosen installation of an air conditioner was pressed (only with `isCac`). */
  onAlertAc?: (option: WarrantyItem, category: WarrantyCategory) => void;
  /** The variant can't be changed here. */
  hideSelecteSku?: boolean;
  /** The price that the page shows. */
  price?: ReactNode;
  num: number;
  /** Without it the quantity isn't asked for. */
  onChangeNum?: (num: number) => void;
  onBlur?: () => void;
  /** Label of the button; "confirm" by default. */
  submitText?: string;
  onSubmit?: (services: readonly ChosenService[]) => void;
  onCancel?: () => void;
}

/** Choice of variant, services and quantity before a product is sold. */
export function KivProductSku(props: KivProductSkuProps) {
  const { ref, productDetailInfo: product, isCac, onAlertAc } = props;
  const metrics = useSelect((state) => state.commonModelStyles);
  const s = useStyles();
  const variant = useVariant(product, props.searchProduct);
  const { categories, deliveries, chosen, isWaiting, press, clear } = useServices(props);
  useImperativeHandle(ref, () => ({
    clearSelectState: clear,
    selectDeviceInfo: (option, category) => press(serviceOf(option, category)),
  }));

  function pressService(option: WarrantyItem, category: WarrantyCategory): void {
    const service = serviceOf(option, category);
    const isHeld = chosen.some((other) => isSame(other, service) && other.c === service.c);
    if (isCac && category.cacInstallFlag && isHeld) onAlertAc?.(option, category);
    else press(service);
  }
  function hide(): void {
    variant.reset();
    props.onCancel?.();
  }
  function submit(): void {
    if (props.requiredInstallationService && !hasSelectedLandingMatch(chosen)) {
      toast(t('deliveryAndInstallationServiceTips'));
    } else props.onSubmit?.(chosen);
  }

  const isLoading = variant.isLoading || isWaiting;
  // Where nobody counts, all that is for sale is there.
  const isInStock = Number(product.inventory ?? (product.skuId && product.marketable !== false ? 1 : 0)) > 0;
  const width = Math.min(metrics.width, px2dp(560));
  const panel = (
    <Sheet width={width}>
      <SkuHead product={product} price={props.price} isInStock={isInStock} onClose={hide} />
      <ScrollView style={s.body} contentContainerStyle={s.pb24} showsVerticalScrollIndicator={false}>
        <VariantChoice
          properties={product.attrResult?.salePropList}
          values={variant.values}
          width={width}
          isFixed={props.hideSelecteSku}
          onSelect={variant.choose}
        />
        {variant.isShowTip && (
          <Text role="alert" style={[s.fontRed14, s.mh16, s.mt12]}>
            {t('variantNotOffered')}
          </Text>
        )}
        <ServiceChoice
          categories={categories}
          isWaiting={isWaiting}
          chosen={chosen}
          width={width}
          onPress={pressService}
        />
        <DeliveryChoice items={deliveries} chosen={chosen} width={width} onPress={press} />
        {props.onChangeNum && (
          <View style={s.quantity}>
            <Text style={[s.fontTitle16, s.fontBold]}>{t('chosenQuantity')}</Text>
            <Kiv_Stepper
              num={props.num}
              onAdd={props.onChangeNum}
              onSub={props.onChangeNum}
              onChangeValue={props.onChangeNum}
              onBlur={(num) => {
                props.onChangeNum?.(num);
                props.onBlur?.();
              }}
            />
          </View>
        )}
      </ScrollView>
      <View style={s.foot}>
        <KivButton
          kind="main"
          title={isLoading ? t('loadingEllipsis') : props.submitText || t('confirm')}
          disabled={!isInStock || variant.isShowTip || isLoading}
          contentContainerStyle={s.button}
          onPress={submit}
        />
      </View>
    </Sheet>
  );
  return (
    <KivActionPanel
      visible={props.visible}
      commonModelStyles={metrics}
      onClose={hide}
      onPressMaskClose
      panelStyle={s.place}
      detail={panel}
    />
  );
}

/** Never lower than it has been, so that nothing jumps while the services of another variant load. */
function Sheet({ width, children }: { width: number; children: ReactNode }) {
  const s = useStyles();
  const { height, bottomBarHeight: paddingBottom } = useSelect((state) => state.commonModelStyles);
  const [highest, setHighest] = useState(0);
  const maxHeight = height * 0.85;
  return (
    <View
      // A device that was turned has less room.
      style={[s.actionSheet, { width, minHeight: Math.min(highest, maxHeight), maxHeight, paddingBottom }]}
      onLayout={({ nativeEvent: { layout } }) => setHighest((last) => Math.max(last, layout.height))}
    >
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  place: { alignItems: 'center' },
  actionSheet: { backgroundColor: c.card, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  body: { flexShrink: 1, flexGrow: 1 },
  quantity: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 24,
    marginHorizontal: 16,
  },
  foot: { padding: 8, paddingHorizontal: 12, borderTopWidth: 1, borderTopColor: c.line },
  button: { height: 48 },
}));
