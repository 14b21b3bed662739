import { KivDrawerLayout } from '#/components/common/KivDrawerLayout';
import { px2dp } from '#/components/common/styles';
import { useSelect } from '#/shell/store';
import { DrawerPanel } from './DrawerPanel';
import type { Prices } from './filterRequest';

/** Beyond this the drawer's rows would only grow longer. */
const WIDEST_DRAWER = 400;

interface Props {
  isShowFilterPop: boolean;
  closeFilter: () => void;
  onSubmitBtn: (prices: Prices, close: boolean) => void;
}

/** Comes in from the side of a product list, once it is known what the list can be narrowed by. */
export function FilterDrawer({ isShowFilterPop, closeFilter, onSubmitBtn }: Props) {
  const { searchRequest, filtrateInfo } = useSelect((state) => state.productList);
  const width = useSelect((state) => state.commonModelStyles.width);
  const drawerWidth = Math.min(width - px2dp(38), px2dp(WIDEST_DRAWER));
  if (!filtrateInfo) return null;
  return (
    <KivDrawerLayout
      visible={isShowFilterPop}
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
