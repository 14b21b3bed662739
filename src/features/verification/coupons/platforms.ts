/*
 * Gives each coupon platform's title, icon and colours, keyed by its channel id. Both tables are
 * functions, so `t` runs at each call instead of once on import. Callers look up
 * `platformInfo()[channelId]` and must expect undefined for a channel that isn't listed.
 */
import Clapperboard from 'lucide-react-native/icons/clapperboard';
import MessageSquareHeart from 'lucide-react-native/icons/message-square-heart';
import TicketCheck from 'lucide-react-native/icons/ticket-check';
import type { PictureSource } from '#/components/images/Picture';
import { t } from '#/i18n/i18n';
import { platformInfoChannelIdEnum } from './enums';

export interface PlatformInfo {
  title: string;
  icon: PictureSource;
  channelId: string;
  bgColor: string;
  /** What belongs to the platform is drawn in it. */
  color: string;
}

const { DOUYIN, DIANPING } = platformInfoChannelIdEnum;

/** The platforms on which customers buy coupons, by their channel. */
export const platformInfo = (): Readonly<Record<string, PlatformInfo>> => ({
  [DOUYIN]: { title: t('Douyin'), icon: Clapperboard, channelId: DOUYIN, bgColor: '#F3F7FF', color: '#3A53D0' },
  [DIANPING]: {
    title: t('Dianping'),
    icon: MessageSquareHeart,
    channelId: DIANPING,
    bgColor: '#FFF7F0',
    color: '#B34700',
  },
});

/**
 * Has no `channelId`, so it doesn't fit `PlatformInfo` and isn't found through the table above.
 */
export const activityCouponInfo = () => ({
  title: t('activityCouponCodeDisplay'),
  icon: TicketCheck,
  bgColor: '#F5F0FF',
  color: '#6B3FC2',
});
