/*
 * Puts together the home of a terminal: a pale gradient, a head with edition and store, and below
 * it the menus in one of two modes, chosen by a setting in the store. A pull runs `refresh`, while
 * `loadTools` goes down to the mode, which can then load the favourites again by itself. The
 * status bar's style is set each time the screen gains focus and not just on mount, since other
 * screens change it in between.
 */
import { useFocusEffect } from '@react-navigation/native';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useCallback } from 'react';
import { StatusBar, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles, useColors } from '#/components/styles';
import { DeptName } from '#/components/text/DeptName';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import { t } from '#/i18n/i18n';
import { VexaScrollView } from '#/kit/VexaScrollView';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { handleAvatarClick } from '../homeNavigation';
import { useMenuSections } from '../menuSections';
import { DefaultMode } from './DefaultMode';
import { EditionAvatar } from './EditionAvatar';
import { ExpertMode } from './ExpertMode';
import { openMenu } from './openMenu';
import { useClassicHome } from './useClassicHome';

/** The home of a terminal: every menu of the edition, the favourites first. */
export function PosHome() {
  const s = useStyles();
  const colors = useColors();
  const isExpert = useSelect((state) => state.PersonalCenter.expertMode);
  const sections = useMenuSections();
  const { refreshing, refresh, loadTools } = useClassicHome();
  // Other homes have a dark head.
  useFocusEffect(useCallback(() => StatusBar.setBarStyle('dark-content'), []));

  // Both modes take the same props, which is what lets them be swapped here. They are different
  // components, so React drops the state of one when the setting changes to the other.
  const Mode = isExpert ? ExpertMode : DefaultMode;
  // The picture for an empty list stands inside the scroll view, so a home without menus can still
  // be pulled to load again.
  return (
    <View style={[s.flex1, s.bgColorGray]}>
      <GradientGround colors={[colors.card, colors.page]} to="bottom" isPale />
      <Identity />
      <VexaScrollView bgColor="transparent" refreshing={refreshing} onRefresh={refresh} showsVerticalScrollIndicator>
        {sections.length > 0 ? (
          <Mode sections={sections} onPress={openMenu} onReload={loadTools} />
        ) : (
          <ListEmptyImage type={ListEmptyImage.ImgType[2]} text={t('homeNoMenus')} />
        )}
      </VexaScrollView>
    </View>
  );
}

/** The edition and the store, with the way to another edition. */
function Identity() {
  const s = useStyles();
  const app = useSelect((state) => state.IdentityConfirm.currIdentityInfo);
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  // Read from a plain object and not from the store: a change of it alone redraws nothing and
  // shows with the next render.
  const { canChoice } = Global.identityInfo;
  // Without a choice of editions the head can't be pressed and is announced as a heading instead
  // of a button. The top margin keeps it clear of the status bar.
  return (
    <KivTouchableOpacity
      disabled={!canChoice}
      role={canChoice ? 'button' : 'heading'}
      activeOpacity={1}
      style={[s.identity, { marginTop: statusBarHeight }]}
      onPress={() => handleAvatarClick({ dispatch })}
    >
      <EditionAvatar />
      <View style={s.flex1}>
        <View style={s.rowJustifyLeftCenter}>
          <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium]}>
            {getLocalizedDisplayName(app?.appName, app?.appNameKey)}
          </Text>
          {canChoice && <Picture source={ChevronDown} size={16} />}
        </View>
        <DeptName numberOfLines={1} style={[s.fontSubtitle12, s.dept]} />
      </View>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles(() => ({
  identity: {
    paddingTop: 16,
    paddingBottom: 8,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  // Its name may come late.
  dept: { minHeight: 18 },
}));
