/*
 * Shows a long list of generated products with a search box and pull-to-refresh. The products are
 * built once, when the module loads; the search word then decides which of them reach the list,
 * and ProductRow draws each from its product alone. Refreshing only shows the indicator for 800 ms
 * and leaves the data as it was.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { SearchBox } from '#/components/form/SearchBox';
import { no_product_img } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { KivList } from '#/components/list/KivList';
import { makeStyles } from '#/components/styles';
import { ListLoadingStateEnum } from '#/shell/enums';

interface Product {
  id: number;
  name: string;
}

/**
 * With ?rows=50 in the address the list has 50 products; without the parameter get returns null
 * and 20,000 is used. Text that isn't a number becomes NaN, which Array.from takes as length 0, so
 * the list is empty.
 */
const count = Number(new URLSearchParams(location.search).get('rows') ?? 20_000);
/**
 * Names follow from the id, so they are the same on every load. Id 0 gives 木澄, 8公斤 and the long
 * ending; id 1 gives 沁岚, 9公斤 and no ending. Every fourth name has the ending, which mixes long and
 * short rows.
 */
const products: Product[] = Array.from({ length: count }, (_, id) => ({
  id,
  name: `${id % 3 ? '沁岚' : '木澄'} ${8 + (id % 5)}公斤滚筒洗衣机${id % 4 ? '' : ' 变频静音 除菌除螨 热泵低温烘干 石墨灰'}`,
}));

export default function LongList() {
  const s = useStyles();
  // While there is no word, the products array itself goes to the list. Otherwise each render
  // filters all products, comparing the word with the name followed by the id: 12 finds the 12公斤
  // machines and also ids such as 112.
  const [word, setWord] = useState('');
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 800);
  };
  return (
    <View style={s.frame}>
      <View style={s.search}>
        <SearchBox searchValue={word} searchFunc={({ context }) => setWord(context)} />
      </View>
      <KivList
        data={word ? products.filter(({ id, name }) => `${name}${id}`.includes(word)) : products}
        keyExtractor={({ id }) => `${id}`}
        renderItem={(product) => <ProductRow product={product} />}
        loadingState={ListLoadingStateEnum.complete}
        refreshing={refreshing}
        onRefresh={refresh}
      />
    </View>
  );
}

/**
 * The code shown is derived from the id: product 0 shows 100238417 and product 3 shows 100238420.
 */
function ProductRow({ product }: { product: Product }) {
  const s = useStyles();
  return (
    <View style={s.product}>
      <Picture source={no_product_img} size={72} />
      <View style={s.flex1}>
        <Text numberOfLines={2} style={s.name}>
          {product.name}
        </Text>
        <Text style={s.fontSubtitle12}>商品编码 {100238417 + product.id}</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  frame: { height: 600, backgroundColor: c.card },
  search: { flexDirection: 'row', paddingHorizontal: 12 },
  product: { flexDirection: 'row', gap: 12, padding: 12, borderBottomWidth: 1, borderBottomColor: c.line },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
}));
