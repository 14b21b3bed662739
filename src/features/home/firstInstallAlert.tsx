/*
 * Shows a dialog that invites to a course and stores a flag so that it does not come again. A call
 * reads the flag, waits for other overlays to go, checks that it is still the newest call and on
 * the same route, and then shows the dialog. Both ways out of the dialog report the click and hide
 * it; confirming also opens the mini-app.
 */
import { Text } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { TopView } from '#/components/page/TopView';
import { makeStyles } from '#/components/styles';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { t } from '#/i18n/i18n';
import { getCurrentRouteInfo } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { growth_center_ma_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { newestOnly } from '#/shell/newest';
import { recall, remember } from '#/shell/storage';
import { setGrowthCenterCancleClick, setGrowthCenterStudyClick } from './firstInstallTracks';

const HANDLED_KEY = 'isFirstInstall';
const calls = newestOnly();

/**
 * Invites to the course on information security, once for each installation; `skip` is for those who need none.
 * It waits for the dialogs that are up. Has the home been left by then, the next one asks again.
 */
export async function FirstInstallAlert(skip: unknown): Promise<void> {
  // Taken before the first await, like the route below, so that calls rank by when they were made
  // and not by how fast storage answers.
  const isNewest = calls.begin();
  const home = getCurrentRouteInfo()?.routeName;
  if ((await recall(HANDLED_KEY)) === '1') return;
  if (!skip && !Global.isPosDevice) {
    await TopView.whenEmpty();
    // Leaves the flag unset, so a later call can still invite. Of several calls that wait
    // together, the newest alone goes on.
    if (!isNewest() || getCurrentRouteInfo()?.routeName !== home) return;
    showInvitation();
  }
  // Reached by skipped calls too. It does not wait for a button, so an invitation left unanswered
  // also counts as handled.
  await remember(HANDLED_KEY, '1');
}

function showInvitation(): void {
  // A function, so that the time is that of the press and not of the dialog's opening.
  const click = () => ({ clickTime: String(new Date()) });
  KivDialog.show({
    titleText: t('infoSecurityLearning'),
    contentElement: <Invitation />,
    cancelText: t('learnLater'),
    confirmText: t('goToLearn'),
    showCloseIcon: true,
    onClose() {
      setGrowthCenterCancleClick(click());
      KivDialog.hide();
    },
    onConfirm() {
      setGrowthCenterStudyClick(click());
      KivDialog.hide();
      jumpToMiniAppFunc({ fromPage: ma_from_page_enum.HomeView, uuid: growth_center_ma_uuid }, null, false);
    },
  });
}

function Invitation() {
  const s = useStyles();
  return (
    <Text style={s.words}>
      {`${t('dearUser')}\n   ${t('pleaseVisitStoreGrowthCenter')}`}
      <Text style={s.course}>{t('vexaInfoSecurityTraining')}</Text>
      {t('courseForLearning')}
    </Text>
  );
}

const useStyles = makeStyles((c) => ({
  words: { flex: 1, fontSize: 14, lineHeight: 22, color: c.text2 },
  course: { color: c.actionText },
}));
