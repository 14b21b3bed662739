/*
 * Lays out the personal page of the new home: a fixed bar on top, then a scrolling column with
 * profile, check-in and menu card. The scroll position decides whether StickyHeader is laid over
 * it, and the tester panel opens from the buttons of either head through the same state. Menu
 * entries come ready-made from useNewHomeMenus, so the rows here only draw them. The dialog for
 * clearing is mounted throughout and opens itself from the store.
 */
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Avatar } from '#/components/images/Avatar';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp } from '#/components/styles';
import { DeptName } from '#/components/text/DeptName';
import { t } from '#/i18n/i18n';
import { getTenantName } from '#/i18n/tenant';
import { Actions } from '#/shell/Actions';
import { shouldHideDeptName } from '#/shell/edition';
import { Global } from '#/shell/Global';
import { useSelect } from '#/shell/store';
import { DailyCheckIn } from '../checkIn/DailyCheckIn';
import { CleanCacheDialog } from './CleanCacheDialog';
import { DebugInfo } from './DebugInfo';
import { HeadButtons } from './HeadButtons';
import { type MenuEntry, MenuValue, useNewHomeMenus } from './menus';
import { StickyHeader } from './StickyHeader';
import { useMenuValues } from './usePersonalCenter';

/** From here on the profile has left the window, and the compact head names it. */
const PROFILE_GONE = 56;

/** The staff member's own page under the new home. */
export default function PersonalCenterNewView() {
  const s = useStyles();
  const menus = useNewHomeMenus();
  // The navigation bar is hidden, so the page has to keep its own bar clear of the status bar.
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  // Turns true once the offset passes px2dp(PROFILE_GONE). Scroll events set it again and again,
  // but React skips the render while the value stays the same.
  const [isCompact, setCompact] = useState(false);
  const [showInfo, setShowInfo] = useState(false);
  // Called for its effects alone; the entries read their values from the store.
  useMenuValues();
  // Passed to both heads, so a panel opened from one can be closed from the other.
  const switchInfo = () => setShowInfo(!showInfo);
  return (
    <PageContainer hideNavigationBar hasBottomTabBar style={s.bgColorGray}>
      <View style={[s.bar, { marginTop: statusBarHeight }]}>
        <View style={s.flex1}>{Global.identityInfo.canChoice && <TenantSwitch />}</View>
        <HeadButtons onShowInfo={switchInfo} />
      </View>
      <ScrollView
        scrollEventThrottle={50}
        contentContainerStyle={s.formWidth}
        onScroll={({ nativeEvent }) => setCompact(nativeEvent.contentOffset.y > px2dp(PROFILE_GONE))}
      >
        {showInfo && <DebugInfo />}
        <Profile />
        <DailyCheckIn />
        <View style={s.card}>
          {menus.map((entry, index) => (
            <MenuItem key={entry.key} entry={entry} isLast={index === menus.length - 1} />
          ))}
        </View>
      </ScrollView>
      {isCompact && <StickyHeader onShowInfo={switchInfo} />}
      <CleanCacheDialog />
    </PageContainer>
  );
}

/**
 * The tenant is read from Global without a subscription, so a new name appears with the next
 * render. Where getTenantName gives null or undefined, the invitation to choose one stands
 * instead.
 */
function TenantSwitch() {
  const s = useStyles();
  return (
    <KivTouchableOpacity hitSlop={6} style={s.tenant} onPress={() => Actions.push({ routeName: 'TenantConfirmView' })}>
      <Picture source={ArrowLeftRight} size={16} />
      <Text numberOfLines={1} style={s.tenantName}>
        {getTenantName(Global.identityInfo.currTenant) ?? t('chooseTenant')}
      </Text>
    </KivTouchableOpacity>
  );
}

/**
 * The ring adds a padding of 2 on both sides to the avatar of 44, which makes 48; its radius of 24
 * is half of that and keeps it round.
 */
function Profile() {
  const s = useStyles();
  const userName = useSelect((state) => state.Common.userInfo.userName);
  return (
    <View style={s.profile}>
      <View style={s.ring}>
        <Avatar size={44} />
      </View>
      <View style={s.flex1}>
        <Text role="heading" aria-level={1} numberOfLines={1} style={s.userName}>
          {userName}
        </Text>
        {!shouldHideDeptName() && <DeptName numberOfLines={1} style={s.fontSubtitle16} />}
      </View>
    </View>
  );
}

/**
 * A disabled entry, such as an affiliate account already bound, ignores presses. The dividing line
 * belongs to the text box and not to the row, so it starts after the icon, and the last row goes
 * without.
 */
function MenuItem({ entry, isLast }: { entry: MenuEntry; isLast: boolean }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity disabled={entry.disabled} timeOut={500} style={s.menu} onPress={entry.onPress}>
      <Picture source={entry.icon} size={16} />
      <View style={[s.menuText, !isLast && s.borderLine]}>
        <Text numberOfLines={1} style={[s.fontTitle14, s.flex1]}>
          {entry.title}
        </Text>
        <MenuValue value={entry.value} hasArrow={entry.hasArrow} />
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * Styles used above but not listed here, such as flex1, formWidth and borderLine, come with
 * makeStyles. The card clips its content so that the rows keep to its rounded corners.
 */
const useStyles = makeStyles((c) => ({
  bar: { height: 44, paddingLeft: 12, flexDirection: 'row', alignItems: 'center', gap: 8 },
  tenant: {
    alignSelf: 'flex-start',
    minWidth: 98,
    height: 32,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 16,
    backgroundColor: c.card,
  },
  tenantName: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: c.text },
  profile: { margin: 16, flexDirection: 'row', alignItems: 'center', gap: 12 },
  ring: { padding: 2, borderRadius: 24, backgroundColor: '#FFFFFF' },
  userName: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: c.text },
  card: { marginHorizontal: 12, marginBottom: 12, borderRadius: 12, backgroundColor: c.card, overflow: 'hidden' },
  menu: { paddingLeft: 16, flexDirection: 'row', alignItems: 'center', gap: 12 },
  menuText: { flex: 1, height: 52, paddingRight: 16, flexDirection: 'row', alignItems: 'center', gap: 12 },
}));
