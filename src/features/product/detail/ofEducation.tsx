import type { ComponentType } from 'react';
import { SaleKindProvider } from '../saleKind';
import { educationKind } from './saleRules';

/** A page of a normal sale that serves the education discount as well: its opener tells. */
export const ofEducation = <P extends { pageFrom?: string }>(Page: ComponentType<P>) =>
  function SalePage(props: P) {
    const page = <Page {...props} />;
    if (props.pageFrom !== educationKind.pageFrom) return page;
    return <SaleKindProvider kind={educationKind}>{page}</SaleKindProvider>;
  };
