/*
 * Shows a grid of menu entries with the two kinds of split line beneath it. The grid gets the
 * entries as plain data and no press handler.
 */
import ClipboardClock from 'lucide-react-native/icons/clipboard-clock';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import PackageSearch from 'lucide-react-native/icons/package-search';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Users from 'lucide-react-native/icons/users';
import Warehouse from 'lucide-react-native/icons/warehouse';
import { View } from 'react-native';
import { GridView } from '#/components/list/GridView';
import { px2dp, useCommonStyles } from '#/components/styles';
import { KivSplitLine, SpliteLine } from '#/components/text/dividers';

/**
 * Seven entries in five columns make a full row and a second one of two, so the space between
 * lines can be seen. The last entry has no icon, which shows how the grid draws an entry with a
 * name alone.
 */
const menus = [
  { powerName: '商品销售', icon: ReceiptText },
  { powerName: '样机销售', icon: PackageSearch },
  { powerName: '订单管理', icon: ClipboardList },
  { powerName: '挂单中心', icon: ClipboardClock },
  { powerName: '顾客跟进', icon: Users },
  { powerName: '可售库存', icon: Warehouse },
  { powerName: '更多' },
];

export default function Menus() {
  const s = useCommonStyles();
  return (
    <View style={[s.bgColorWhite, s.pv12]}>
      <GridView data={menus} column={5} lineSpace={px2dp(16)} />
      <SpliteLine lineHeight={1} style={s.mh16} />
      <KivSplitLine horizontal style={s.mt16} />
    </View>
  );
}
