import { Text, View } from 'react-native';
import { PageContainer } from '#/components/common/PageContainer';
import { makeStyles, px2dp } from '#/components/common/styles';
import { NoPermission } from '#/components/images/NoPermission';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';

/** Says that the account has no tenant to work for. */
export default function NoPermissionView() {
  const s = useStyles();
  const tenantList = useSelect((state) => state.IdentityConfirm.tenantList);
  /** Another tenant may be left to choose; without one the session ends. */
  const back = () => {
    if (tenantList.length < 2) void dispatch({ type: 'login/logout' });
    else Actions.pop();
  };
  useBackKey(() => {
    back();
    return true;
  });

  return (
    <PageContainer leftFunc={back} navigationBarStyle={s.bar} style={s.bgColorWhite}>
      <View style={s.content}>
        <NoPermission size={px2dp(180)} />
        <Text style={s.text}>{t('accNoPermission')}</Text>
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  content: { marginTop: 66, paddingHorizontal: 24, alignItems: 'center' },
  text: { marginTop: 20, fontSize: 18, lineHeight: 26, fontWeight: '500', textAlign: 'center', color: c.text },
}));
