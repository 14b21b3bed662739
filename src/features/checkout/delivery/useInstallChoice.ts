/*
 * Keeps which large goods are to be installed while the page is open, and turns that into what a
 * request needs. The state starts from the order, toggle changes it, and then choice gives the
 * skus to install while wanted strips installation days from the chosen deliveries. Where the
 * choice isn't offered, both lists start empty and wanted returns the days as they are.
 */
import { useState } from 'react';
import { useSaleKind } from '#/features/product/saleKind';
import { isHKTenant } from '#/i18n/tenant';
import type { ChosenDelivery } from '../deliveryRecords';
import { type DeliveryKind, deliveryKinds, skusOf } from '../model/deliveryKinds';
import { checkoutOf } from '../page/useCheckout';
import type { InstallChoice } from '../settlementRecords';
import { isInstallable } from './chosenDelivery';

interface Installed {
  L: readonly string[];
  KivL: readonly string[];
}

/** What the order says so far; before anyone has chosen, all that can be installed will be. */
function installedSoFar(): Installed {
  const { orderCheck: settlement, skuBasicSpecialMap: chosen } = checkoutOf('orderCheck');
  const of = (kind: keyof Installed): string[] => {
    // Once a map of choices exists, a sku without an entry in it counts as not installed.
    const skus = skusOf(kind, settlement?.[deliveryKinds[kind].goods]).filter((sku) =>
      chosen ? chosen[sku.skuId]?.installRequired === 1 : isInstallable(sku, settlement?.skuInfoMap),
    );
    return [...new Set(skus.map(({ skuId }) => skuId))];
  };
  const large = of('L');
  // A sku listed under both kinds stays with L only, so switching it off there leaves no second
  // entry behind.
  return { L: large, KivL: of('KivL').filter((skuId) => !large.includes(skuId)) };
}

/** Hong Kong: staff say which large goods are to be installed. A deposit leaves that to the sale that it becomes. */
export function useInstallChoice() {
  const { settlement: model } = useSaleKind();
  const isOffered = isHKTenant() && model === 'orderCheck';
  const [installed, setInstalled] = useState<Installed>(() => (isOffered ? installedSoFar() : { L: [], KivL: [] }));
  return {
    isOffered,
    installed,
    toggle(skuId: string, kind: DeliveryKind, isChosen: boolean): void {
      if (kind !== 'L' && kind !== 'KivL') return;
      setInstalled((now) => {
        // Taking the id out first keeps it from standing twice: with [a, b], choosing a again
        // gives [b, a].
        const others = now[kind].filter((id) => id !== skuId);
        return { ...now, [kind]: isChosen ? [...others, skuId] : others };
      });
    },
    /** The days without those of installations that nobody wants. */
    wanted(days: readonly ChosenDelivery[]): ChosenDelivery[] {
      const settlement = checkoutOf(model);
      // An empty list alone is not enough: some sku of the kind must be installable, or nobody has
      // turned anything down.
      const isOff = (kind: keyof Installed) =>
        isOffered &&
        !installed[kind].length &&
        skusOf(kind, settlement[deliveryKinds[kind].choice]).some((sku) =>
          isInstallable(sku, settlement.orderCheck?.skuInfoMap),
        );
      // With two installable L goods both switched off, the L day loses its installation date and
      // week; with one still on, it keeps them.
      const off = (['L', 'KivL'] as const).filter(isOff).map((kind): number => deliveryKinds[kind].pieceType);
      return days.map((day) => {
        if (!off.includes(day.pieceType)) return day;
        const { installDate: _, installWeek: __, ...rest } = day;
        return rest;
      });
    },
    choice: (): InstallChoice =>
      Object.fromEntries([...installed.L, ...installed.KivL].map((skuId) => [skuId, { installRequired: 1 }])),
  };
}
