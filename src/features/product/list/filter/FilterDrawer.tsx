/*
 * Wraps the filter panel in a drawer on the right, fed from the store slice that the current kind
 * of sale names. The caller decides whether it shows. The price bounds handed to the panel are
 * those of the slice's search request, and what is submitted goes straight to the caller.
 */
import { useDrawerWidth } from '#/components/filter/FilterPanel';
import { KivDrawerLayout } from '#/components/sheet/KivDrawerLayout';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useSaleKind } from '../../saleKind';
import { DrawerPanel } from './DrawerPanel';
import type { Prices } from './filterRequest';

interface Props {
  isShowFilterPop: boolean;
  closeFilter: () => void;
  onSubmitBtn: (prices: Prices, close: boolean) => void;
}

/** Comes in from the side of a product list, once it is known what the list can be narrowed by. */
export function FilterDrawer({ isShowFilterPop, closeFilter, onSubmitBtn }: Props) {
  const { list } = useSaleKind();
  const { searchRequest, filtrateInfo } = useSelect((state) => state[list]);
  const drawerWidth = useDrawerWidth();
  // This has to stay below the hooks, so that their order is the same before and after
  // filtrateInfo arrives. Until then nothing is mounted, even if isShowFilterPop is true.
  if (!filtrateInfo) return null;
  return (
    <KivDrawerLayout
      visible={isShowFilterPop}
      title={t('filter')}
      drawerPosition={KivDrawerLayout.DrawerPosition.Right}
      drawerWidth={drawerWidth}
      onDrawerClose={closeFilter}
    >
      <DrawerPanel
        minPrice={searchRequest.minPrice}
        maxPrice={searchRequest.maxPrice}
        drawerWidth={drawerWidth}
        onSubmitBtn={onSubmitBtn}
      />
    </KivDrawerLayout>
  );
}
