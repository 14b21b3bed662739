/*
 * Shows the landscape start page of the settings: a greeting, the version, a row each for the
 * version log and the local data, and the filing number. The rows come from `menus`, and their key
 * decides both where the button leads and whether the version stands beside the title. `storeId`
 * isn't used on the page itself, only passed on to `LocalData`.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import HardDrive from 'lucide-react-native/icons/hard-drive';
import History from 'lucide-react-native/icons/history';
import Store from 'lucide-react-native/icons/store';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { newHomeHeaderAvatarMale } from '#/components/images/icons';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { PageContainerLandscape } from '#/components/page/PageContainerLandscape';
import { makeStyles, useColors } from '#/components/styles';
import { i18n, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { icpCode } from '#/shell/config';
import { Global } from '#/shell/Global';
import { useSelect } from '#/shell/store';
import { welcomeStr } from '#/shell/time';
import { useMenuValues } from '../personal/usePersonalCenter';
import { uploadClientLog } from '../uploadClientLog';
import { MENU_KEY_ENUM } from './categories';
import type { LocalDataProps } from './LocalData';

/**
 * `key` is one of the values of `MENU_KEY_ENUM`. It identifies the row for React as well as for
 * `onPress`.
 */
interface Menu {
  key: number;
  icon: PictureSource;
  title: string;
  button: string;
}

/**
 * A function rather than a constant, so that `t` runs on each render. Texts looked up while the
 * module loads would stay in the language of that moment.
 */
const menus = (): Menu[] => [
  { key: MENU_KEY_ENUM.version, icon: History, title: t('personalCcenter-version'), button: t('versionLogView') },
  { key: MENU_KEY_ENUM.localData, icon: HardDrive, title: t('localData'), button: t('processNow') },
];

/** The staff's own page on the devices that live in the store's web application. */
export default function PersonalCenterLandscape({ storeId }: LocalDataProps) {
  const s = useStyles();
  const colors = useColors();
  // Called for its effect alone; nothing that it returns is used here.
  useMenuValues();
  // Only Chinese has one for each time of the day.
  const greeting = i18n.language.startsWith('zh') ? welcomeStr() : '';
  // Whatever isn't the version row opens `LocalData`, so a third menu entry needs a branch of its
  // own here.
  const onPress = ({ key }: Menu) =>
    key === MENU_KEY_ENUM.version
      ? Actions.push({ routeName: 'VersionLogPage' })
      : Actions.push({ routeName: 'LocalData', props: { storeId } });
  // The large store picture doubles as the button that uploads the client log; `void` marks that
  // nobody waits for the upload. The `?? ''` keeps the word "undefined" out of the title while
  // there is no version. The empty view before the filing link takes up the spare height and so
  // pushes the link to the bottom of the card.
  return (
    <PageContainerLandscape
      navigationBarStyle={{ backgroundColor: 'transparent' }}
      leftTxt={t('returnToExperience')}
      rightCon={
        <View style={s.greeting}>
          <Picture source={newHomeHeaderAvatarMale} size={32} />
          <Text style={s.fontWhite18}>{`${greeting}${t('welcomeToSelvo')}`}</Text>
        </View>
      }
    >
      <View style={s.card}>
        <KivTouchableOpacity role="button" aria-label={t('uploadLog')} onPress={() => void uploadClientLog()}>
          <Picture source={Store} size={100} color={colors.action} />
        </KivTouchableOpacity>
        <Text style={[s.fontSubtitle18, s.mt8, s.mb24]}>{`${t('selvoV')}${Global.showVersion ?? ''}`}</Text>
        {menus().map((menu) => (
          <View key={menu.key} style={s.menu}>
            <Picture source={menu.icon} size={24} />
            <Text style={s.fontTitle20}>{menu.title}</Text>
            {menu.key === MENU_KEY_ENUM.version && <Version />}
            <View style={s.flex1} />
            <KivButton kind="second" title={menu.button} onPress={() => onPress(menu)} />
          </View>
        ))}
        <View style={s.flex1} />
        <KivTouchableOpacity role="link" style={s.filing} onPress={() => Actions.push({ routeName: 'ICPH5' })}>
          <Text style={s.fontSubtitle14}>{`${t('recordNumber')}${icpCode}`}</Text>
          <Picture source={ChevronRight} size={14} color={colors.text3} />
        </KivTouchableOpacity>
      </View>
    </PageContainerLandscape>
  );
}

/**
 * Stands in the version row only. It reads `hasNewVersion` itself, so the page around it needs no
 * subscription to it. The dot has a label because a coloured spot alone tells a screen reader
 * nothing.
 */
function Version() {
  const s = useStyles();
  const hasNewVersion = useSelect((state) => state.PersonalCenter.hasNewVersion);
  return (
    <>
      <Text style={s.fontSubtitle18}>{Global.showVersion}</Text>
      {hasNewVersion && <View role="img" aria-label={t('newVersion')} style={s.dot} />}
    </>
  );
}

/**
 * `card` centres its children, which would shrink a row to its content. The full width of `menu`
 * gives the spacer inside the row room to push the button to the right edge.
 */
const useStyles = makeStyles((c) => ({
  greeting: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  card: {
    flex: 1,
    marginHorizontal: 32,
    marginBottom: 32,
    paddingHorizontal: 32,
    paddingTop: 40,
    paddingBottom: 16,
    alignItems: 'center',
    borderRadius: 12,
    backgroundColor: c.card,
  },
  menu: {
    width: '100%',
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#FA2C19' },
  filing: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
