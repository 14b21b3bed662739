import { numberFixTwo } from '#/shell/utils/amounts';
import { ServiceCard } from '../parts/ServiceCard';
import type { ServiceProduct } from './serviceBatchRecords';

/** A service as the customer gets it. */
export function ServiceItem({ service }: { service: ServiceProduct }) {
  const { productCode, productName, mainImage, categoryName, price, quantity } = service;
  return (
    <ServiceCard
      code={productCode}
      name={productName}
      picture={mainImage}
      tag={categoryName}
      price={numberFixTwo(price)}
      num={quantity}
    />
  );
}
