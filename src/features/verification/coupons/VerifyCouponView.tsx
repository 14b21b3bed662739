/*
 * Lays out the starting page for coupons and benefits as a column of cards. Each card links to its
 * records and holds the buttons that begin the work: one for benefits, a tile per platform for
 * coupons, and for one tenant a tile for activity coupons. These buttons go through the customer's
 * authorization first, and the actual step is passed along as its callback; the links to the
 * records open directly.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Gift from 'lucide-react-native/icons/gift';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { useOwnCustomer } from '#/features/session/useOwnCustomer';
import { t } from '#/i18n/i18n';
import { isTovrinTenant } from '#/i18n/tenant';
import { useColorTheme } from '#/kit/theme';
import { Actions } from '#/shell/Actions';
import type { RouteName } from '#/shell/feature';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { activityCouponInfo, platformInfo } from './platforms';

/** Everything here is done for a customer, who agrees to it each time. */
function forCustomer(begin: () => void): void {
  // Read from the store at the moment of the press, since this is a plain function and can't use
  // hooks.
  const { shopId } = getStore().getState().Common.userInfo;
  const scene = { businessTypeCode: '1', authorizedScene: 12, content: JSON.stringify({ shopId }) };
  openCustomerAuth({ scene, callback: begin, isPersonal: true });
}

/** Where staff begin when a customer brings a coupon or wants to use a benefit. */
export default function VerifyCouponView() {
  const s = useStyles();
  const { onAction } = useColors();
  useOwnCustomer();
  // The scan action is given the chosen platform; clearing it when the page closes keeps that
  // choice from outliving the visit.
  useRouteClosed(() => void dispatch({ type: 'VerifyCoupon/setCurrentPlatformInfo', currentPlatformInfo: {} }));
  return (
    <PageContainer title={t('couponVerification')} needScroll style={s.bgColorGray}>
      <View style={s.cards}>
        <Card title={t('equityUsage')} records="VerifyEquityList" recordsText={t('usageRecord')}>
          <KivTouchableOpacity
            role="button"
            style={s.use}
            onPress={() => forCustomer(() => Actions.replace({ routeName: 'VerifyEquity' }))}
          >
            <Picture source={Gift} size={20} color={onAction} />
            <Text style={[s.fontWhite16, s.fontMedium]}>{t('useImmediately')}</Text>
          </KivTouchableOpacity>
        </Card>
        <Card title={t('couponVerification')} records="VerifyCouponList">
          {Object.values(platformInfo()).map((currentPlatformInfo) => (
            <Tile
              key={currentPlatformInfo.channelId}
              {...currentPlatformInfo}
              onPress={() => forCustomer(() => void dispatch({ type: 'VerifyCoupon/toScan', currentPlatformInfo }))}
            />
          ))}
        </Card>
        {isTovrinTenant() && (
          <Card title={t('activityCouponVerification')} records="ActivityCouponVerifyList">
            <Tile
              {...activityCouponInfo()}
              onPress={() => forCustomer(() => void dispatch({ type: 'VerifyCoupon/toScanActivityCoupon' }))}
            />
          </Card>
        )}
      </View>
    </PageContainer>
  );
}

interface CardProps {
  title: string;
  /**
   * Limited to the three record pages, so a wrong route name fails when types are checked.
   */
  records: Extract<RouteName, 'VerifyEquityList' | 'VerifyCouponList' | 'ActivityCouponVerifyList'>;
  recordsText?: string;
  children: ReactNode;
}

/**
 * The default text is looked up on each call, not once at load, so it follows the language in use.
 * The link's spoken label puts the card's title in front, because two cards may show the same link
 * text.
 */
function Card({ title, records, recordsText = t('redemptionRecords'), children }: CardProps) {
  const s = useStyles();
  const { text3 } = useColors();
  return (
    <View style={s.card}>
      <View style={s.rowJustifyLeftRightCenter}>
        <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
          {title}
        </Text>
        <KivTouchableOpacity
          role="link"
          aria-label={`${title} ${recordsText}`}
          style={s.link}
          onPress={() => Actions.push({ routeName: records })}
        >
          <Text style={s.fontSubtitle14}>{recordsText}</Text>
          <Picture source={ChevronRight} size={16} color={text3} />
        </KivTouchableOpacity>
      </View>
      <View style={s.tiles}>{children}</View>
    </View>
  );
}

interface TileProps {
  title: string;
  icon: PictureSource;
  bgColor: string;
  color: string;
  onPress: () => void;
}

/**
 * In the dark theme the platform's own colours give way to the theme's field and text colours, for
 * the background and the icon alike.
 */
function Tile({ title, icon, bgColor, color, onPress }: TileProps) {
  const s = useStyles();
  const { field, text } = useColors();
  const isDark = useColorTheme() === 'dark';
  const pageWidth = useSelect((state) => state.commonModelStyles.width);
  // Two tiles share a row. Before scaling, the page padding takes 24 and the card padding 32, so
  // 56 of the 74 are edges and 18 stay free between the tiles. On a page of 584 or wider a tile
  // gets (584 - 74) / 2 = 255. Changing either padding means changing the 74 too.
  const width = (Math.min(pageWidth, px2dp(WIDEST + 24)) - px2dp(74)) / 2;
  return (
    <KivTouchableOpacity
      role="button"
      style={[s.tile, { width, backgroundColor: isDark ? field : bgColor }]}
      onPress={onPress}
    >
      <Picture source={icon} size={48} color={isDark ? text : color} />
      <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium]}>
        {title}
      </Text>
    </KivTouchableOpacity>
  );
}

/**
 * Width of a card at most; the 24 added wherever it is used is the column's padding of 12 on both
 * sides. It may stand below the components because they read it when they render, after the module
 * has loaded.
 */
const WIDEST = 560;

/**
 * With space-between, a single tile, or the last one of an odd number, stands at the left.
 */
const useStyles = makeStyles((c) => ({
  cards: { width: '100%', maxWidth: WIDEST + 24, alignSelf: 'center', padding: 12, gap: 12 },
  card: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 16, borderRadius: 8, backgroundColor: c.card },
  link: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 2 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 16, paddingTop: 4 },
  tile: { height: 112, alignItems: 'center', justifyContent: 'center', gap: 8, borderRadius: 8 },
  use: {
    width: '100%',
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 4,
    backgroundColor: c.action,
  },
}));
