/*
 * Builds the menu entries of both personal centers as plain data, which the pages draw in their
 * own rows. The common entries are made once per render in one hook; each page's hook then picks,
 * orders and completes them by tenant and device. Presses go to functions from usePersonalCenter,
 * and changing values such as the cache size come from the store. MenuValue draws the right end of
 * a row for both pages.
 */
import BadgePercent from 'lucide-react-native/icons/badge-percent';
import Bell from 'lucide-react-native/icons/bell';
import BrushCleaning from 'lucide-react-native/icons/brush-cleaning';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Globe from 'lucide-react-native/icons/globe';
import History from 'lucide-react-native/icons/history';
import Info from 'lucide-react-native/icons/info';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import Shirt from 'lucide-react-native/icons/shirt';
import { type ReactNode, useEffect } from 'react';
import { Text, View } from 'react-native';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { bindAffiliateAccount, ensureCpsPidInModel } from '#/features/customer/affiliate/cpsAuthGuard';
import { t } from '#/i18n/i18n';
import { isIndustrialTenant, isQuorlaTenant } from '#/i18n/tenant';
import { Global } from '#/shell/Global';
import { useSelect } from '#/shell/store';
import { goVersionLogPage, jumpPage, openFeedback, updateState } from './usePersonalCenter';

export interface MenuEntry {
  /**
   * Serves as the React key of the row, so it must be unique within a list.
   */
  key: string;
  title: string;
  icon: PictureSource;
  /** What stands at the right, before the arrow. */
  value?: ReactNode;
  /**
   * Left out, it counts as true: the default in MenuValue also applies when a row passes
   * undefined. Only an explicit false hides the arrow.
   */
  hasArrow?: boolean;
  /**
   * Heeded by the row of the new home alone.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** The entries that both personal centers have. */
function useCommonEntries(dotSize: number) {
  const { cacheSize, hasNewVersion } = useSelect((state) => state.PersonalCenter);
  // The dot of a new version takes its size from a shared style found by name: 10 gives img10 and
  // 8 gives img8. Another dotSize needs a style of that name. The radius of 5 is at least half of
  // either size, so both come out round.
  const s = useStyles();
  const value = (text: string | null) => <Text style={s.fontSubtitle14}>{text}</Text>;
  return {
    cleanCache: {
      key: 'cleanCache',
      title: t('personalCcenter-cleanCache'),
      icon: BrushCleaning,
      value: value(cacheSize),
      // Opens the question only; the clearing starts when CleanCacheDialog is confirmed.
      onPress: () => updateState({ showCleanCacheDialog: true }),
    },
    notification: {
      key: 'notification',
      title: t('personalCcenter-notification'),
      icon: Bell,
      onPress: () => jumpPage({ routeName: 'PushSetting' }),
    },
    version: {
      key: 'version',
      title: t('personalCcenter-version'),
      icon: History,
      value: (
        <View style={s.version}>
          {value(Global.showVersion)}
          {hasNewVersion && <View role="img" aria-label={t('newVersion')} style={[s.dot, s[`img${dotSize}`]]} />}
        </View>
      ),
      onPress: goVersionLogPage,
    },
    about: {
      key: 'about',
      title: t('personalCcenter-about'),
      icon: Info,
      onPress: () => jumpPage({ routeName: 'About' }),
    },
    feedback: {
      key: 'feedback',
      title: t('personalCcenter-feedback'),
      icon: MessageCircleQuestionMark,
      onPress: openFeedback,
    },
    internationalization: {
      key: 'internationalization',
      title: t('countryLanguage'),
      icon: Globe,
      onPress: () => jumpPage({ routeName: 'Internationalization' }),
    },
  } satisfies Record<string, MenuEntry>;
}

export function useClassicMenus(): MenuEntry[] {
  const { cleanCache, notification, version, about, feedback, internationalization } = useCommonEntries(10);
  const theme: MenuEntry = {
    key: 'themeSkinChange',
    title: t('personalCcenter-themeSkinChange'),
    icon: Shirt,
    onPress: () => jumpPage({ routeName: 'ThemeSkinChange' }),
  };
  // The order here is the order on screen. Terminals get neither theme nor feedback, and
  // industrial tenants lose feedback only. The cleaning entry is copied to drop its arrow, which
  // leaves the common one as it was.
  return [
    ...(Global.isPosDevice ? [] : [theme]),
    { ...cleanCache, hasArrow: false },
    notification,
    version,
    about,
    ...(isIndustrialTenant() || Global.isPosDevice ? [] : [feedback]),
    internationalization,
  ];
}

export function useNewHomeMenus(): MenuEntry[] {
  const { cleanCache, notification, version, about, feedback, internationalization } = useCommonEntries(8);
  const s = useStyles();
  // A stored pid counts as bound, whatever its value, as long as it isn't empty.
  const isBound = useSelect((state) => Boolean(state.CpsAuthorize.pid));
  // The tenant is looked at once, on mount; others skip the request, as the affiliate entry isn't
  // offered to them.
  useEffect(() => {
    if (isQuorlaTenant()) void ensureCpsPidInModel();
  }, []);
  // Once bound, the entry turns into a mere status: another text and style, no arrow and no
  // reaction to presses.
  const affiliate: MenuEntry = {
    key: 'cpsUnionAuthBind',
    title: t('cpsUnionAuthBind'),
    icon: BadgePercent,
    value: (
      <Text style={isBound ? s.fontRed14 : s.link}>
        {t(isBound ? 'cpsUnionAuthBound' : 'cpsAuthBindDialogConfirm')}
      </Text>
    ),
    hasArrow: !isBound,
    disabled: isBound,
    onPress: bindAffiliateAccount,
  };
  // Here the cleaning entry keeps its arrow, unlike in the classic list.
  return [
    ...(isQuorlaTenant() ? [affiliate] : []),
    cleanCache,
    notification,
    version,
    about,
    ...(isIndustrialTenant() ? [] : [feedback]),
    internationalization,
  ];
}

/** The right end of an entry. */
export function MenuValue({ value, hasArrow = true }: Pick<MenuEntry, 'value' | 'hasArrow'>) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.value}>
      {value}
      {hasArrow && <Picture source={ChevronRight} size={16} color={colors.text3} />}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  value: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  version: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { borderRadius: 5, backgroundColor: c.mark },
  link: { fontSize: 14, lineHeight: 20, color: c.noticeText },
}));
