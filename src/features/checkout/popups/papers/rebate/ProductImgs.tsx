/*
 * Draws a row of product pictures that scrolls sideways. Only ids come in with `items`; picture
 * and name are looked up in the goods of the order, and a press hands the product found to
 * `onShowDetail`.
 */
import { ScrollView } from 'react-native';
import type { KivActionPanelProps } from '#/components/sheet/KivActionPanel';
import { makeStyles, px2dp } from '#/components/styles';
import { VexaImage } from '#/kit/VexaImage';
import { VexaTouchable } from '#/kit/VexaTouchable';
import type { DeliverySku } from '../../../deliveryRecords';

interface Props {
  /**
   * The id is also the React key, so it has to be unique within the list.
   */
  items: ReadonlyArray<{ skuId: string }>;
  /** All goods of the order. */
  product: readonly DeliverySku[];
  imgPrefix?: string;
  commonModelStyles?: KivActionPanelProps['commonModelStyles'];
  onShowDetail: (sku: DeliverySku) => void;
}

/** Pictures of some goods of the order, side by side. */
export function ProductImgs({ items, product, imgPrefix = '', commonModelStyles, onShowDetail }: Props) {
  const s = useStyles();
  const { width = 0 } = commonModelStyles ?? {};
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[s.strip, { maxWidth: width - px2dp(48) }]}
      contentContainerStyle={s.pictures}
    >
      {items.map(({ skuId }) => {
        // An id that is not among the goods still gets its tile, but an empty one that cannot be
        // pressed. The prefix is added only to an existing picture path: "p/" and "a.png" give
        // "p/a.png", while a product without a path does not end up loading the bare prefix.
        const sku = product.find((one) => one.skuId === skuId);
        return (
          <VexaTouchable
            key={skuId}
            aria-label={sku?.name}
            disabled={!sku}
            style={s.tile}
            onPress={() => sku && onShowDetail(sku)}
          >
            <VexaImage source={{ uri: sku?.imgUrl && imgPrefix + sku.imgUrl }} resizeMode="contain" style={s.picture} />
          </VexaTouchable>
        );
      })}
    </ScrollView>
  );
}

/**
 * A ScrollView grows by default; flexGrow 0 holds the strip to its height.
 */
const useStyles = makeStyles((c) => ({
  strip: { height: 73, flexGrow: 0, marginTop: 16 },
  pictures: { gap: 8 },
  tile: { width: 72, height: 72, borderRadius: 4, overflow: 'hidden', backgroundColor: c.doneTint },
  picture: { width: 72, height: 72 },
}));
