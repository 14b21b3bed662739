/*
 * Shows up to two pressable blocks, one for delivery and one for installation, with a divider when
 * both are there. The component picks one entry for each part from the order, provided the part's
 * show flag is set, and hands it to News, which does the layout for both. A press goes back to the
 * parent as a number from trackedPart, so the parent decides where it leads. With neither entry
 * nothing is rendered.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { MasterOrderDetail } from '../../orderRecords';
import { deliveryIcon, installationIcon } from './icons';

/** The block that was pressed. */
export const trackedPart = { delivery: 1, installation: 2 } as const;
/**
 * The union 1 | 2, derived from the object so that a part added there is accepted here as well.
 */
export type TrackedPart = (typeof trackedPart)[keyof typeof trackedPart];

type TrackedOrder = Pick<
  Partial<MasterOrderDetail>,
  'distributionShowFlag' | 'distributionResDTO' | 'installationShowFlag' | 'installationResDTO' | 'orderTrackInfo'
>;

interface Props {
  itemDetail: TrackedOrder;
  /**
   * Optional: without it the blocks still show their news and a press has no effect.
   */
  toDeliveryAndInstallDetails?: (part: TrackedPart) => void;
}

/** The latest news of an order's delivery and installation; each leads to all of them. */
export function DeliveryAndInstallContent({ itemDetail, toDeliveryAndInstallDetails }: Props) {
  const s = useStyles();
  // The frame's padding of 12 on both sides lies within this width, so at 360 the card is 336
  // wide.
  const width = useSelect((state) => state.commonModelStyles.width);
  const { distributionShowFlag, distributionResDTO, installationShowFlag, installationResDTO } = itemDetail;
  // Delivery news is read from the front: the first group, then its first message. Every step is
  // optional, so an absent or empty list ends in undefined and the block is left out.
  const group = distributionShowFlag ? distributionResDTO?.distributionResult?.[0] : undefined;
  const message = group?.groupTypeInfoResDTO?.[0];
  // Installation news is read from the other end: with the two entries "dispatched" and "done" the
  // second is shown. On an empty list at(-1) gives undefined.
  const installation = installationShowFlag ? installationResDTO?.installInfoDTO?.at(-1) : undefined;
  // Stands after the hooks, which must run in the same order on every render.
  if (!message && !installation) return null;
  // Belongs to the order and not to a message, so it appears in the delivery block alone, and not
  // at all when there is no delivery message.
  const promiseTime = itemDetail.orderTrackInfo?.promiseTime;
  return (
    <View style={[s.frame, { width }]}>
      <View style={s.card}>
        {message && (
          <News
            icon={deliveryIcon}
            title={group?.groupTypeName}
            promise={promiseTime && t('expectedDelivery') + promiseTime + t('delivered')}
            content={message.content}
            time={message.msgTime}
            onPress={() => toDeliveryAndInstallDetails?.(trackedPart.delivery)}
          />
        )}
        {message && installation && <View style={s.divider} />}
        {installation && (
          <News
            icon={installationIcon}
            title={installation.installCodeName || t('dispatchWorkOrder')}
            content={installation.installContent}
            time={installation.installTime}
            onPress={() => toDeliveryAndInstallDetails?.(trackedPart.installation)}
          />
        )}
      </View>
    </View>
  );
}

/**
 * An empty title, promise or time leaves out its own text element; the element for content is
 * rendered in any case.
 */
interface NewsProps {
  icon: PictureSource;
  title?: string;
  promise?: string;
  content?: string;
  time?: string;
  onPress: () => void;
}

function News({ icon, title, promise, content, time, onPress }: NewsProps) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity timeOut={500} style={s.news} onPress={onPress}>
      <View style={s.head}>
        <Picture source={icon} size={20} />
        {title && <Text style={[s.fontTitle16, s.fontBold]}>{title}</Text>}
        {promise && (
          <Text numberOfLines={1} style={[s.fontTitle14, s.fontBold, s.flex1]}>
            {promise}
          </Text>
        )}
      </View>
      <View style={s.head}>
        <View style={s.flex1}>
          <Text numberOfLines={2} style={s.fontTitle14}>
            {content}
          </Text>
          {time && <Text style={s.fontSubtitle12}>{time}</Text>}
        </View>
        <Picture source={more_black} size={16} color={colors.text3} />
      </View>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  frame: { marginBottom: 8, paddingHorizontal: 12 },
  card: { paddingVertical: 24, paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  divider: { height: 1, marginVertical: 16, backgroundColor: c.line },
  news: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
}));
