import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import type { ProductDetail, ProductDeviceInfo } from '../detail/productRecords';
import type { ChosenService } from './chosenService';
import { categoriesOf, choicesOf, chosenServices, deliveriesOf, offersOf, press, withBought } from './services';
import { isVariantOf } from './variants';

export interface ServiceProps {
  productDetailInfo: Partial<ProductDetail>;
  productDeviceInfo?: ProductDeviceInfo | readonly never[] | null;
  /** Chosen from the start. */
  extendWarrantyInfo?: readonly ChosenService[];
  /** What the screen holds as chosen; it counts when the panel appears, without `extendWarrantyInfo`. */
  detailPageServiceProduct?: readonly ChosenService[];
  /** The choice has changed by itself. Presses don't come here: `onSubmit` gives the whole choice. */
  onSetServiceProduct?: (services: readonly ChosenService[]) => void;
  /** Begins with the installation of an air conditioner, and asks before it is taken back. */
  isCac?: boolean;
  /** Begins with the installation of an air conditioner. */
  cacFlag?: boolean;
  /** Nothing is sold without a choice of delivery and installation, and the guide makes it. */
  requiredInstallationService?: boolean;
}

/** The services on offer for the sku on show, and those that are chosen. */
export function useServices(props: ServiceProps) {
  const { productDetailInfo: product, productDeviceInfo, extendWarrantyInfo: bought, onSetServiceProduct } = props;
  const withInstallation = Boolean(props.isCac || props.cacFlag);
  const requiresDelivery = Boolean(props.requiredInstallationService);
  const [choices, setChoices] = useState(() => choicesOf(bought ?? props.detailPageServiceProduct ?? []));

  const [last, setLast] = useState<Partial<ProductDetail>>(product);
  if (product.skuId && last !== product) {
    setLast(product);
    if (last.skuId && !isVariantOf(last, product.skuId)) setChoices([]);
  }
  const [firstSku, setFirstSku] = useState(product.skuId);
  if (!firstSku && product.skuId) setFirstSku(product.skuId);
  const isFirst = product.skuId === firstSku;

  const { categories, deliveries, offers } = useMemo(() => {
    const categories = categoriesOf(product, productDeviceInfo);
    const deliveries = deliveriesOf(product);
    const offers = offersOf(categories, deliveries, { withInstallation, requiresDelivery });
    return { categories, deliveries, offers: bought && isFirst ? withBought(offers, bought) : offers };
  }, [product, productDeviceInfo, withInstallation, requiresDelivery, bought, isFirst]);
  const chosen = useMemo(() => chosenServices(offers, choices), [offers, choices]);

  // Nothing (null) is known of the services of a sku at first. What was chosen, or comes by itself, must not get lost.
  const [hasOffers, setHasOffers] = useState(Boolean(bought?.length));
  if (productDeviceInfo && !hasOffers) setHasOffers(true);
  const isWaiting = (hasOffers || withInstallation) && productDeviceInfo === null;

  // The screen hears of what the guide didn't press.
  const isPressed = useRef(false);
  const known = useRef(JSON.stringify(props.detailPageServiceProduct ?? []));
  const tell = useEffectEvent((services: readonly ChosenService[]) => {
    const text = JSON.stringify(services);
    if (!isPressed.current && text !== known.current) onSetServiceProduct?.(services);
    known.current = text;
    isPressed.current = false;
  });
  useEffect(() => tell(chosen), [chosen]);

  return {
    categories,
    deliveries,
    chosen,
    /** For the services of the sku on show. */
    isWaiting,
    press(service: ChosenService) {
      isPressed.current = true;
      setChoices(press(choices, chosen, service));
    },
    clear: () => setChoices([]),
  };
}
