/*
 * Shows what a list displays when it has nothing to show: the empty image with an action, the
 * error with a reload, five more image types, the default image and two placeholder rows. The
 * handlers are empty.
 */
import { View } from 'react-native';
import { ErrorState, KivDefaultImage, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { useCommonStyles } from '#/components/styles';

export default function EmptyErrorLoading() {
  const s = useCommonStyles();
  // The image types hang on the component itself. The numbers used below are literal types, so
  // each must be a key of this table.
  const { ImgType } = ListEmptyImage;
  return (
    <View style={s.bgColorWhite}>
      <View style={s.row}>
        <ListEmptyImage text="还没有挂单" action={{ title: '去选商品', onPress: () => {} }} />
        <ErrorState onReload={() => {}} />
      </View>
      <View style={[s.row, { flexWrap: 'wrap' }]}>
        {([1, 2, 3, 5, 6] as const).map((type) => (
          <ListEmptyImage key={type} type={ImgType[type]} text="暂无订单" style={{ flexBasis: '33%' }} />
        ))}
        <KivDefaultImage containerStyles={{ flexBasis: '33%' }} />
      </View>
      <PlaceholderRows count={2} />
    </View>
  );
}
