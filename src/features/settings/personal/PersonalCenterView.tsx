/*
 * Lays out the classic personal page, where the head with avatar and buttons scrolls along with
 * the content. Once the offset passes the height set above the component, StickyHeader is mounted
 * over the page and takes over the buttons. Both heads switch the same tester panel, which opens
 * right below the scrolling head. The menu comes from useClassicMenus, and terminals whose home
 * route is the default one also get the switch for expert mode.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Switch } from '#/components/form/Switch';
import { Avatar } from '#/components/images/Avatar';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp } from '#/components/styles';
import { DeptName } from '#/components/text/DeptName';
import { t } from '#/i18n/i18n';
import { getHomeRoute, shouldHideDeptName } from '#/shell/edition';
import { homePageEnum } from '#/shell/footerMenu';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { setPersonalCenterPV } from '#/shell/tracks/staff';
import { DailyCheckIn } from '../checkIn/DailyCheckIn';
import { CleanCacheDialog } from './CleanCacheDialog';
import { DebugInfo } from './DebugInfo';
import { HeadButtons } from './HeadButtons';
import { type MenuEntry, MenuValue, useClassicMenus } from './menus';
import { StickyHeader } from './StickyHeader';
import { useMenuValues } from './usePersonalCenter';

/** From here on the head has left the window, and the compact one takes its place. */
const HEAD_GONE = 72;

/** The staff member's own page in the bottom bar of the single editions. */
export default function PersonalCenterView() {
  const s = useStyles();
  const menus = useClassicMenus();
  // Compared strictly with px2dp(HEAD_GONE), so the compact head is still absent at exactly that
  // offset and goes again when the page is scrolled back.
  const [stickyFlag, setStickyFlag] = useState(false);
  const [showInfo, setShowInfo] = useState(false);
  // Called for its effects alone; the menu entries pick up the results from the store.
  useMenuValues();
  // The empty list makes this run once per mount and not on each render. What the arrow function
  // returns is taken by React as a cleanup, so setPersonalCenterPV must return nothing or a
  // function.
  useEffect(() => setPersonalCenterPV(), []);
  // Head and StickyHeader share this toggle, so either can close what the other has opened.
  const switchInfo = () => setShowInfo(!showInfo);
  return (
    <PageContainer hideNavigationBar hasBottomTabBar style={s.bgColorGray}>
      <ScrollView
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setStickyFlag(nativeEvent.contentOffset.y > px2dp(HEAD_GONE))}
      >
        <Head onShowInfo={switchInfo} />
        {showInfo && <DebugInfo />}
        <DailyCheckIn />
        {Global.isPosDevice && getHomeRoute() === homePageEnum.DEFAULT && <ExpertSwitch />}
        <View style={[s.formWidth, s.menus]}>
          {menus.map((entry, index) => (
            <MenuItem key={entry.key} entry={entry} isLast={index === menus.length - 1} />
          ))}
        </View>
      </ScrollView>
      {stickyFlag && <StickyHeader onShowInfo={switchInfo} />}
      <CleanCacheDialog />
    </PageContainer>
  );
}

/**
 * The status bar height is padding and not margin here, so the dark background reaches up behind
 * the status bar while the buttons stay below it.
 */
function Head({ onShowInfo }: { onShowInfo: () => void }) {
  const s = useStyles();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const userName = useSelect((state) => state.Common.userInfo.userName);
  return (
    <View style={[s.head, { paddingTop: statusBarHeight }]}>
      <View style={s.bar}>
        <HeadButtons color="white" onShowInfo={onShowInfo} />
      </View>
      <View style={[s.formWidth, s.profile]}>
        <Avatar size={56} />
        <View style={s.flex1}>
          <Text role="heading" aria-level={1} numberOfLines={1} style={s.userName}>
            {userName}
          </Text>
          {!shouldHideDeptName() && <DeptName numberOfLines={1} style={s.department} />}
        </View>
      </View>
    </View>
  );
}

/** Chooses the layout of a terminal's home. */
function ExpertSwitch() {
  const s = useStyles();
  // The switch shows what the store holds and keeps no state of its own. A press sends the
  // opposite of the stored value, so the switch moves only when the store has changed.
  const expertMode = useSelect((state) => state.PersonalCenter.expertMode);
  return (
    <View style={[s.formWidth, s.expert]}>
      <View style={s.flex1}>
        <Text style={s.fontTitle16}>{t('expertMode')}</Text>
        <Text style={s.fontSubtitle12}>{t('expertModeHint')}</Text>
      </View>
      <Switch
        aria-label={t('expertMode')}
        value={expertMode}
        onChange={() => dispatch({ type: 'PersonalCenter/changeExpertMode', payload: { expertMode: !expertMode } })}
      />
    </View>
  );
}

/**
 * Unlike the row of the new home, this one doesn't read entry.disabled. No entry from
 * useClassicMenus sets it; one that did would still react to presses until the row passes it on.
 */
function MenuItem({ entry, isLast }: { entry: MenuEntry; isLast: boolean }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity style={s.menu} timeOut={500} onPress={entry.onPress}>
      <Picture source={entry.icon} size={20} />
      <View style={[s.menuText, !isLast && s.borderLine]}>
        <Text numberOfLines={1} style={[s.fontTitle16, s.flex1]}>
          {entry.title}
        </Text>
        <MenuValue value={entry.value} hasArrow={entry.hasArrow} />
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * The row and its text box have the same height of 68, which puts the dividing line at the lower
 * edge of the row. Styles not listed here, such as formWidth and flex1, come with makeStyles.
 */
const useStyles = makeStyles((c) => ({
  head: { paddingBottom: 24, backgroundColor: c.ink },
  bar: { height: 44, flexDirection: 'row', justifyContent: 'flex-end' },
  profile: { marginTop: 4, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: 12 },
  userName: { fontSize: 20, lineHeight: 28, fontWeight: '600', color: '#FFFFFF' },
  department: { marginTop: 2, fontSize: 14, lineHeight: 20, color: '#CCCCCC' },
  expert: {
    minHeight: 68,
    marginBottom: 12,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    backgroundColor: c.card,
  },
  menus: { marginBottom: 12, backgroundColor: c.card },
  menu: { height: 68, paddingLeft: 16, flexDirection: 'row', alignItems: 'center', gap: 12 },
  menuText: { flex: 1, height: 68, paddingRight: 16, flexDirection: 'row', alignItems: 'center', gap: 12 },
}));
