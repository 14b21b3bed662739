import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import type { ProductDetail } from '../detail/records';
import type { KivProductSkuProps } from './KivProductSku';
import type { ChosenService } from './records';
import { categoriesOf, choicesOf, chosenServices, deliveriesOf, offersOf, press } from './services';
import { isVariantOf } from './variants';

/** The services on offer for the sku on show, and those that are chosen. */
export function useServices(props: KivProductSkuProps) {
  const { productDetailInfo: product, productDeviceInfo, onSetServiceProduct } = props;
  const withInstallation = Boolean(props.isCac || props.cacFlag);
  const requiresDelivery = Boolean(props.requiredInstallationService);
  const [choices, setChoices] = useState(() =>
    choicesOf(props.extendWarrantyInfo ?? props.detailPageServiceProduct ?? []),
  );

  const [last, setLast] = useState<Partial<ProductDetail>>(product);
  if (product.skuId && last !== product) {
    setLast(product);
    if (last.skuId && !isVariantOf(last, product.skuId)) setChoices([]);
  }

  const { categories, deliveries, offers } = useMemo(() => {
    const categories = categoriesOf(product, productDeviceInfo);
    const deliveries = deliveriesOf(product);
    return { categories, deliveries, offers: offersOf(categories, deliveries, { withInstallation, requiresDelivery }) };
  }, [product, productDeviceInfo, withInstallation, requiresDelivery]);
  const chosen = useMemo(() => chosenServices(offers, choices), [offers, choices]);

  // Nothing (null) is known of the services of another variant at first. What was chosen must not get lost meanwhile.
  const [hasOffers, setHasOffers] = useState(false);
  if (productDeviceInfo && !hasOffers) setHasOffers(true);
  const isWaiting = hasOffers && productDeviceInfo === null && Boolean(product.salePrice);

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
