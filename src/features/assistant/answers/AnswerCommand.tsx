/*
 * Draws what a command in an answer brings: product cards, order cards or a video, chosen by which
 * key the data has. Pressing a card jumps to its detail page and passes on the handler that closes
 * the chat. Where videos can't play within a page, the address is shown as a link instead.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { KivVideo } from '#/components/video/KivVideo';
import { isIOSBefore } from '#/host/iosBefore';
import type { ShareData } from '../chat/cards/cardRecords';
import { OrderCardList } from '../chat/cards/OrderCardList';
import { ProductCardList } from '../chat/cards/ProductCardList';
import type { Shown } from './commands';
import { jumpToOrderDetail, jumpToProductDetail } from './jumps';
import { openAddress } from './openAddress';

export interface CommandHandlers {
  /** Closes the chat. */
  onClose: () => void;
  /**
   * Reached from product cards only; orders and videos don't use it.
   */
  onShare: (data: ShareData) => void;
}

/** Before it no video plays within a page. */
const FIRST_IOS = '15';
/**
 * Worked out once as the module loads, since the system's version can't change while the app runs.
 */
const playsVideos = !isIOSBefore(FIRST_IOS);

/** A video, products or orders within an answer. */
export function AnswerCommand({ shown, onClose, onShare }: { shown: Shown } & CommandHandlers) {
  // Stands above the branches because React needs hooks to run in the same order on each render.
  const s = useStyles();
  // Tests for the key, not its content, so an empty list still takes this branch.
  if ('productList' in shown)
    return (
      <View style={s.cards}>
        <ProductCardList
          productList={shown.productList}
          onProductPress={(product) => void jumpToProductDetail(product, onClose)}
          onShare={onShare}
        />
      </View>
    );
  if ('orderList' in shown)
    return (
      <View style={s.cards}>
        <OrderCardList orderList={shown.orderList} onOrderPress={(order) => jumpToOrderDetail(order, onClose)} />
      </View>
    );
  // With the two lists ruled out, only the shape with a video is left.
  const { video } = shown;
  if (!playsVideos)
    return (
      <Text role="link" style={s.address} onPress={() => void openAddress(video)}>
        {video}
      </Text>
    );
  return (
    <View style={s.video}>
      <KivVideo prepareFirstFrame source={{ uri: video }} style={s.player} />
    </View>
  );
}

/**
 * The player's fixed 200 by 112 is close to 16:9 and holds its place before the video has loaded.
 */
const useStyles = makeStyles((c) => ({
  address: { fontSize: 16, lineHeight: 24, color: '#007AFF', textDecorationLine: 'underline' },
  video: { marginTop: 30, alignItems: 'center', backgroundColor: c.card },
  player: { width: 200, height: 112 },
  cards: { marginVertical: 4 },
}));
