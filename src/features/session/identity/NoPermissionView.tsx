/*
 * Tells staff that they have no permission and offers the ways out. The number of tenants in the
 * store decides what back means: the tenant page when there are several, otherwise signing out.
 * The page bar and the back key share that one function, and so does the extra button shown when
 * there is a choice.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { NoPermission } from '#/components/images/NoPermission';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';

/** Says that the account has no tenant to work for. */
export default function NoPermissionView() {
  const s = useStyles();
  const tenantList = useSelect((state) => state.IdentityConfirm.tenantList);
  const signOut = () => void dispatch({ type: 'login/logout' });
  // One tenant is not enough, since it leaves no other to pick: F0 alone signs out, while F0 and
  // T1 lead to the tenant page.
  const hasChoice = tenantList.length > 1;
  /** Another tenant may be left to choose; without one the session ends. */
  const back = hasChoice ? () => Actions.resetTo({ routeName: 'TenantConfirmView' }) : signOut;
  // Returning true marks the key press as dealt with, so nothing else acts on it after back has
  // run.
  useBackKey(() => {
    back();
    return true;
  });

  return (
    <PageContainer leftFunc={back} navigationBarStyle={s.bar} style={s.bgColorWhite}>
      <View style={s.content}>
        <NoPermission size={px2dp(180)} />
        <Text style={s.text}>{t('accNoPermission')}</Text>
        {hasChoice && (
          <KivButton kind="second" title={t('chooseTenant')} contentContainerStyle={s.button} onPress={back} />
        )}
        <KivButton kind="second" title={t('signInAgain')} contentContainerStyle={s.button} onPress={signOut} />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  content: { marginTop: 66, paddingHorizontal: 24, alignItems: 'center' },
  button: { height: 44, minWidth: 160, marginTop: 16 },
  text: {
    marginTop: 20,
    marginBottom: 16,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '500',
    textAlign: 'center',
    color: c.text,
  },
}));
