/*
 * Shows one product with a radio button for each way it can be shipped, and a checkbox for
 * installation where that is offered. It holds no choice of its own: the selected option is worked
 * out from the sku on each render. A press only reports to the owner through getQueryDeliveryInfo
 * or onInstallServiceToggle, and the mark moves when new props arrive.
 */
import { Text, View } from 'react-native';
import { tipIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { Checkbox } from '#/components/older/Checkbox';
import { makeStyles } from '#/components/styles';
import { ProductBaseComponent } from '#/features/product/floor/ProductBaseComponent';
import { t } from '#/i18n/i18n';
import { VexaRadioGroup } from '#/kit/VexaRadioGroup';
import type { DeliverySku } from '../deliveryRecords';
import type { DeliveryKind } from '../model/deliveryKinds';
import { isInstallable, type SkuFactsById, shipmentOf, shipments } from './chosenDelivery';

/** A way for a sku to reach the customer. */
export interface ShipmentOption {
  skuId: string;
  skuType?: number;
  text: string;
  /**
   * Built by optionsOf, so it is either shipments.home or shipments.pickUp, even where the sku
   * lists another way.
   */
  shipmentSelect: number;
  type: DeliveryKind;
}

/**
 * Only these two ways have a label; optionsOf gives any other an empty text.
 */
const texts = { [shipments.pickUp]: 'pickUpInStore', [shipments.home]: 'expressDelivery' } as const;

/**
 * Makes one option for each entry of shipmentType, in the same order, because ExpressSku finds the
 * chosen option by its index there. A filter or sort here would mark the wrong one. A missing list
 * gives no options.
 */
function optionsOf({ skuId, skuType, shipmentType }: DeliverySku, type: DeliveryKind): ShipmentOption[] {
  return (shipmentType ?? []).map((way) => ({
    skuId,
    skuType,
    text: way in texts ? t(texts[way as keyof typeof texts]) : '',
    shipmentSelect: way === shipments.home ? way : shipments.pickUp,
    type,
  }));
}

export interface ExpressSkuProps {
  imgPrefix?: string;
  skuInfoMap?: SkuFactsById;
  /** Staff say which goods are to be installed. */
  enableInstallService?: boolean;
  /**
   * isChosen is the wanted new value, the opposite of what the checkbox shows when pressed.
   */
  onInstallServiceToggle?: (skuId: string, type: DeliveryKind, isChosen: boolean) => void;
  /**
   * Called only for an option other than the one already selected.
   */
  getQueryDeliveryInfo?: (option: ShipmentOption) => void;
}

interface Props extends ExpressSkuProps {
  kind: DeliveryKind;
  sku: DeliverySku;
  /**
   * Comes from the owner; a press on the checkbox does not change it here.
   */
  isInstallChosen: boolean;
}

/** One product, and how it reaches the customer. */
export function ExpressSku({ kind, sku, isInstallChosen, imgPrefix = '', skuInfoMap, ...props }: Props) {
  const s = useStyles();
  const { skuId, skuType, imgUrl = '', name, price, showPrice, attribute, num } = sku;
  const options = optionsOf(sku, kind);
  // Finds the position of the current way in shipmentType and takes the option at that place: if
  // the current way is the second of two entries, the index is 1. With no current way, -1 is
  // looked up; if that isn't found, or there is no list, options[-1] is undefined and no radio
  // button is selected. Of duplicates the last one counts.
  const chosen = options[sku.shipmentType?.lastIndexOf(shipmentOf(sku) ?? -1) ?? -1];
  // Any one of the three sources is enough. The note about direct shipment also needs home
  // delivery to be the selected option.
  const isFromFactory = kind === 'KivFD' || sku.kivSkuFactoryShip || skuInfoMap?.[skuId]?.kivSkuFactoryShip;
  return (
    <View>
      <ProductBaseComponent
        onlyShow
        item={{ name, url: imgPrefix + imgUrl, price: price ?? showPrice }}
        code={skuId}
        number={num}
        attribute={attribute}
        isGift={skuType === 1}
        componentStyle={s.product}
        style={s.inProduct}
      />
      <View style={s.choice}>
        <View style={s.notes}>
          {isFromFactory && chosen?.shipmentSelect === shipments.home && (
            <View style={s.note}>
              <Picture source={tipIcon} size={12} />
              <Text style={s.noteText}>{t('directShipmentDes')}</Text>
            </View>
          )}
          {props.enableInstallService && isInstallable(sku, skuInfoMap) && (
            <Checkbox
              checked={isInstallChosen}
              checkText={t('installServiceRequired')}
              onChange={() => props.onInstallServiceToggle?.(skuId, kind, !isInstallChosen)}
            />
          )}
        </View>
        <VexaRadioGroup
          accessibilityLabel={name}
          options={options}
          selectedOption={chosen}
          style={s.options}
          onSelect={(option) => {
            // Comparing by identity works because chosen is taken from the very options array that
            // the group was given in this render. Pressing the selected option therefore asks
            // nothing.
            if (option !== chosen) props.getQueryDeliveryInfo?.(option);
          }}
          renderOption={({ text }, _, isSelected) => (
            <View style={[s.option, isSelected && s.chosen]}>
              <Text style={isSelected ? s.fontRed14 : s.fontTitle14}>{text}</Text>
            </View>
          )}
        />
      </View>
    </View>
  );
}

/**
 * notes grows even when it is empty, which keeps the options at the right end of the row.
 */
const useStyles = makeStyles((c) => ({
  product: { width: '100%' },
  inProduct: { paddingLeft: 16 },
  choice: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', paddingHorizontal: 16, paddingBottom: 12 },
  notes: { flexGrow: 1, flexShrink: 1 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  noteText: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
  options: { justifyContent: 'flex-end', rowGap: 12, columnGap: 16 },
  option: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: c.field,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  chosen: { borderColor: c.action, backgroundColor: c.tint },
}));
