import type { ComponentType } from 'react';
import { GoodsSaleProvider } from '../goodsSale';
import { educationSale } from './saleRules';

/** A page of a normal sale that serves the education discount as well: its opener tells. */
export const ofEducation = <P extends { pageFrom?: string }>(Page: ComponentType<P>) =>
  function SalePage(props: P) {
    const page = <Page {...props} />;
    if (props.pageFrom !== educationSale.pageFrom) return page;
    return <GoodsSaleProvider sale={educationSale}>{page}</GoodsSaleProvider>;
  };
