/*
 * Shows the switch for push notices and the dialog that leads to the system settings when the
 * permission for them is missing. Both follow the `PersonalCenter` state: a press only dispatches
 * `changePushSwitch`, and the switch moves once `pushMode` changes there.
 */
import Bell from 'lucide-react-native/icons/bell';
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { Switch } from '#/components/form/Switch';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';

/**
 * The dialog's visibility lives in the store, so closing it means taking back the flag there.
 */
const closeDialog = () =>
  dispatch({ type: 'PersonalCenter/updateState', payload: { showNoNotificationPermissionDialog: false } });

/**
 * Closes the dialog first, so that it no longer stands there when the user returns from the
 * settings.
 */
function openAppSetting(): void {
  closeDialog();
  void KivNativeUtil.openAppSetting();
}

/** Whether this device receives push notices. */
export default function PushSettingView() {
  const s = useStyles();
  const colors = useColors();
  const pushMode = useSelect((state) => state.PersonalCenter.pushMode);
  // Hands over the value before the press, not the wanted one: with the switch on, `oldPushSwitch`
  // is true. The value that `onChange` may bring is ignored.
  const change = () => void dispatch({ type: 'PersonalCenter/changePushSwitch', payload: { oldPushSwitch: pushMode } });
  return (
    <PageContainer title={t('personalCcenter-notification')} style={s.bgColorGray}>
      <View style={s.formWidth}>
        <View style={s.card}>
          <Picture source={Bell} size={20} color={colors.text} />
          <Text style={[s.fontTitle16, s.flex1]}>{t('pushSwitch')}</Text>
          <Switch aria-label={t('pushSwitch')} value={pushMode} onChange={change} />
        </View>
      </View>
      <KivDialog
        show={useSelect((state) => state.PersonalCenter.showNoNotificationPermissionDialog)}
        titleText={t('tips')}
        contentText={t('notificationPermission')}
        cancelText={t('close')}
        confirmText={t('goToSettings')}
        onClose={closeDialog}
        onConfirm={openAppSetting}
      />
    </PageContainer>
  );
}

/**
 * Only `card` is this screen's own; the other styles used above, such as `formWidth` and `flex1`,
 * come with `makeStyles`.
 */
const useStyles = makeStyles((c) => ({
  card: {
    minHeight: 56,
    margin: 12,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
}));
