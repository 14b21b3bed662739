import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { ServiceResult } from '#/net/result';
import { newestOnly } from '#/shell/newest';
import { getStore } from '#/shell/store';
import { withShop } from '../goods/withShop';
import {
  type ApplyLine,
  BY_DEPARTMENT,
  type Department,
  FROM_SUPPLIER,
  type MovableStock,
  type MoveArea,
  type MoveType,
  type Supplier,
  type TransferProduct,
} from './transferRecords';
import * as service from './transferService';

/** What has been chosen for a product so far. What hangs on a choice goes with it. */
interface Choice {
  type?: MoveType;
  department?: Department;
  supplier?: Supplier;
  area?: MoveArea;
}

/** What can be chosen, as far as it is known. */
interface Offers {
  types: readonly MoveType[];
  areas: readonly MoveArea[];
  stock: MovableStock;
}

const nothing: Offers = { types: [], areas: [], stock: {} };

/** How one product is to be moved: the choices, each of which decides on the next ones, and the stock behind them. */
export function useTransferForm(product: TransferProduct) {
  const [choice, setChoice] = useState<Choice>({});
  const [offers, setOffers] = useState(nothing);
  const [questions] = useState(() => ({ types: newestOnly(), areas: newestOnly(), stock: newestOnly() }));
  /** The questions without an answer, to be asked again. */
  const failed = useRef(new Map<keyof Offers, () => void>());

  /** Asks for one kind of offers. The newest question wins. */
  async function ask<K extends keyof Offers>(
    kind: K,
    call: (query: { outSkuId: string; tenantId?: string; whId?: number }) => Promise<ServiceResult<Offers[K]>>,
  ): Promise<void> {
    const isNewest = questions[kind].begin();
    failed.current.delete(kind);
    const { tenantId } = getStore().getState().Common.userInfo;
    const answer = await withShop(({ id: whId }) => call({ outSkuId: product.outSkuId, tenantId, whId }));
    if (!isNewest()) return;
    setOffers((now) => ({ ...now, [kind]: (answer.success && answer.data) || nothing[kind] }));
    if (answer.success) return;
    failed.current.set(kind, () => void ask(kind, call));
    sayFailure(answer, 'queryFailed');
  }
  const loadStock = (transferType: number, locCode?: string) =>
    void ask('stock', (query) => service.getStock({ ...query, transferType, locCode }));

  const begin = useEffectEvent(() => void ask('types', service.getMoveType));
  useEffect(() => {
    begin();
    return () => {
      for (const question of Object.values(questions)) question.drop();
    };
  }, [questions]);

  const { type, department, supplier, area } = choice;
  const { stock } = offers;
  const isFromSupplier = type?.value === FROM_SUPPLIER;
  const hasDepartments = isFromSupplier && stock.sceneType === BY_DEPARTMENT;
  const qtyAvailable = (supplier ?? stock).qtyAvailable;

  return {
    ...choice,
    types: offers.types,
    areas: offers.areas,
    isFromSupplier,
    hasDepartments,
    qtyAvailable,
    qtyTotal: supplier ? supplier.qtyTotal : stock.totalQty,
    departments: stock.ouSupplierRelationList ?? [],
    suppliers: (hasDepartments ? department?.supplierList : stock.supplierStockResulDTOS) ?? [],
    /** Asks again for what didn't come. */
    tryAgain(): void {
      for (const askAgain of [...failed.current.values()]) askAgain();
    },
    chooseType(next: MoveType): void {
      if (next.value === type?.value) return;
      setChoice({ type: next });
      setOffers((now) => ({ ...nothing, types: now.types }));
      loadStock(next.value);
      void ask('areas', (query) => service.getMoveArea({ ...query, transferType: next.value }));
    },
    chooseArea(next: MoveArea): void {
      setChoice({ ...choice, area: next });
      if (type && !supplier) loadStock(type.value, next.locCode);
    },
    chooseDepartment(next: Department): void {
      if (next.ouId === department?.ouId) return;
      setChoice({ type, area, department: next });
      if (type && area && supplier) loadStock(type.value, area.locCode);
    },
    chooseSupplier: (next: Supplier) => setChoice({ ...choice, supplier: next }),
    /** The line for the application; none before it is said how the product moves. */
    lineOf: (applyQty: number): ApplyLine | undefined =>
      type && {
        ...product,
        applyQty,
        qtyAvailable: qtyAvailable ?? null,
        transferType: type.value,
        transferTypeName: type.name,
        supplierCode: supplier?.supplierCode || null,
        supplierName: supplier?.supplierName ?? '',
        partitionId: area?.partitionId || null,
        partitionName: area?.description ?? '',
        locCode: area?.locCode ?? '',
        locId: area?.locId ?? '',
        ouId: department?.ouId ?? '',
        ouName: department?.ouName ?? '',
      },
  };
}
