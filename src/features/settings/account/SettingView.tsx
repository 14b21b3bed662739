/*
 * Shows the signed-in user's details and the actions on the account: switching store, switching
 * account, reading how to delete it, and uploading the log. The details come from the store, so
 * the screen has no loading of its own. Its one piece of local state is whether the upload
 * question is open; confirming it starts uploadLog and closes the dialog without waiting for the
 * result, which arrives as a toast.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StatusBar, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { Avatar } from '#/components/images/Avatar';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { DeptName } from '#/components/text/DeptName';
import { canSwitchStore } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { shouldHideDeptName } from '#/shell/edition';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { dispatch, useSelect } from '#/shell/store';
import { uploadClientLog } from '../uploadClientLog';

/**
 * Tells three outcomes apart: no success gives the failure text, success with a non-empty errors
 * list gives the partial one, and success with an empty or missing list gives the full one. Two
 * entries in errors, for example, still count as a partial success.
 */
async function uploadLog(uploadUser?: string): Promise<void> {
  // The upload is passed as a function, so that KivLoading.during starts it itself and can span
  // its whole duration.
  const { success, data } = await KivLoading.during(() => uploadClientLog({ uploadUser }));
  if (!success) toast(t('uploadFailed'));
  else toast(t(data?.errors?.length ? 'partLogUploadSuccess' : 'uploadSuccess'));
}

/**
 * Runs straight from the button, without a question first. The log entry comes before the logout
 * is dispatched.
 */
function switchAccount(): void {
  KivLog.i('退出登录', t('switchAccountPath'));
  dispatch({ type: 'login/logout' });
}

/**
 * Gives information and nothing more: confirming hides the dialog, and no account is changed from
 * here.
 */
const showDeleteAccountGuide = () =>
  KivDialog.showCommonOnlyConfirm({
    content: t('yinSelvoAppDescription'),
    confirm: t('confirm'),
    onConfirm: KivDialog.hide,
  });

/**
 * The bar style is set before the pop, so the screen below comes into view with light status bar
 * text already in place.
 */
function goBack(): void {
  StatusBar.setBarStyle('light-content');
  Actions.pop();
}

/** Who is signed in, and what they can do with their account. */
export default function SettingView() {
  const s = useStyles();
  const userInfo = useSelect((state) => state.Common.userInfo);
  const loginPin = useSelect((state) => state.login.loginInfo.pin);
  // Goes to canSwitchStore together with userInfo. The store button needs that permission and a
  // device that isn't a POS; on a POS it stays hidden whatever the permissions are.
  const powerInfoList = useSelect((state) => state.PowerInfo.powerInfoList);
  const [showUploadLogDialog, setShowUploadLogDialog] = useState(false);
  const closeDialog = () => setShowUploadLogDialog(false);
  return (
    <PageContainer
      title={t('myInformation')}
      needScroll
      leftFunc={goBack}
      rightCon={
        <KivTouchableOpacity style={s.upload} timeOut={500} onPress={() => setShowUploadLogDialog(true)}>
          <Text style={s.fontRed14}>{t('uploadLog')}</Text>
        </KivTouchableOpacity>
      }
      style={s.bgColorGray}
    >
      <View style={s.formWidth}>
        <View style={s.card}>
          <Row label={t('avatar')}>
            <Avatar size={32} />
          </Row>
          <Row label={t('name')}>{userInfo.userName}</Row>
          <Row label={t('phoneNumber')}>{userInfo.mobile}</Row>
          <Row label={t('salesPin')} copied={loginPin}>
            {loginPin}
          </Row>
          {!shouldHideDeptName() && (
            <Row label={t('department')}>
              <DeptName numberOfLines={2} style={s.value} />
            </Row>
          )}
        </View>
        <View style={s.buttons}>
          {!Global.isPosDevice && canSwitchStore(userInfo, powerInfoList) && (
            <AccountButton title={t('switchStore')} onPress={() => Actions.push({ routeName: 'SwitchStore' })} />
          )}
          <AccountButton title={t('switchAccount')} onPress={switchAccount} />
          <AccountButton title={t('deleteAccountGuide')} onPress={showDeleteAccountGuide} />
        </View>
      </View>
      <KivDialog
        show={showUploadLogDialog}
        titleText={t('reminder')}
        contentText={t('confirmUploadLog')}
        onClose={closeDialog}
        onConfirm={() => {
          // With || an empty pin falls through to the login pin as well, which ?? would let pass.
          void uploadLog(userInfo.pin || loginPin);
          closeDialog();
        }}
      />
    </PageContainer>
  );
}

interface RowProps {
  label: string;
  /** A long press copies it. */
  copied?: string;
  /**
   * Plain text gets the row's own text style; an element, such as the avatar, is drawn as it is.
   */
  children?: ReactNode;
}

/**
 * Picks one of three forms for the value. A non-empty copied wraps the text in a long-press area;
 * an empty or missing one, such as a login pin not yet known, leaves plain text. Without it, an
 * object child stands by itself and anything else is put into the text. As typeof null is
 * 'object', a null value draws nothing.
 */
function Row({ label, copied, children }: RowProps) {
  const s = useStyles();
  // Limited to one line, so a long name is cut off; the department brings its own element to get
  // two.
  const text = (
    <Text numberOfLines={1} style={s.value}>
      {children}
    </Text>
  );
  return (
    <View style={s.line}>
      <Text style={s.label}>{label}</Text>
      {copied ? (
        <Pressable style={s.flexShrink} onLongPress={() => copyToClipboard(copied)}>
          {text}
        </Pressable>
      ) : typeof children === 'object' ? (
        children
      ) : (
        text
      )}
    </View>
  );
}

function AccountButton(props: { title: string; onPress: () => void }) {
  const s = useStyles();
  return <KivButton {...props} contentContainerStyle={s.button} textStyle={[s.fontRed16, s.fontMedium]} />;
}

/**
 * The label grows and the value shrinks, which pushes the value to the right edge and makes a long
 * one give way instead of overflowing. The row's height is a minimum: two department lines of 24
 * fill its 48 exactly.
 */
const useStyles = makeStyles((c) => ({
  upload: { height: 44, paddingHorizontal: 12, justifyContent: 'center' },
  card: { margin: 12, marginBottom: 48, paddingLeft: 12, borderRadius: 8, backgroundColor: c.card },
  line: { minHeight: 48, paddingRight: 12, flexDirection: 'row', alignItems: 'center', gap: 24 },
  label: { flexGrow: 1, fontSize: 16, lineHeight: 24, color: c.text2 },
  flexShrink: { flexShrink: 1 },
  value: { flexShrink: 1, fontSize: 16, lineHeight: 24, textAlign: 'right', color: c.text },
  buttons: { marginHorizontal: 12, marginBottom: 24, gap: 12 },
  button: { height: 48, borderRadius: 4, borderWidth: 1, borderColor: c.action, backgroundColor: c.card },
}));
