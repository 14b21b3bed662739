/*
 * Shows the tenants that the store holds as radio cards and passes the pressed one to the login
 * model. A press marks the card in local state and dispatches `login/handleTenantChecked`; the
 * view doesn't navigate by itself, so whatever follows is up to that action. On mount it also
 * reports that the choice of a tenant has begun.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { PageContainer } from '#/components/common/PageContainer';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { getCurrentRouteInfo } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';
import type { Tenant } from './identityModel';
import { TenantBanner } from './TenantBanner';

/** The choice of the tenant to work for. It leads only forward. */
export default function TenantConfirmView() {
  const s = useStyles();
  const tenantList = useSelect((state) => state.IdentityConfirm.tenantList);
  // A local copy of the current tenant's id, so that the mark can move at once. Nothing here
  // writes it back to `Global.identityInfo`.
  const [checkedTenant, setCheckedTenant] = useState(Global.identityInfo.currTenant);
  // True just while this page is the current route; a page opened above it makes the check false.
  useBackKey(() => getCurrentRouteInfo()?.routeName === 'TenantConfirmView');
  // Reported once per mount, since the effect depends on nothing.
  useEffect(() => {
    dispatch({ type: 'nativeModel/handleNativeCacheLaunchData', payload: { launchStep: 'tenantChooseStart' } });
  }, []);

  // The mark needs the id alone, while the login model gets the whole tenant record.
  const choose = (tenant: Tenant) => {
    setCheckedTenant(tenant.tenantId);
    // The fields lie directly on the action, not under `payload` as in the launch step above, and
    // the handler has to read them there. `Global.vexaLoginInfo` is read at the press, so a login
    // renewed since the last render is the one passed on. `void` drops the result: the view
    // neither waits for it nor shows a failure.
    void dispatch({
      type: 'login/handleTenantChecked',
      resultData: tenant,
      loginInfo: Global.vexaLoginInfo,
      canChoice: true,
    });
  };

  return (
    <PageContainer hideLeftIcon needScroll navigationBarStyle={s.bar} style={s.bgColorWhite}>
      <View style={s.column}>
        <Text role="heading" aria-level={1} style={s.title}>
          {t('chooseTenant')}
        </Text>
        <Text style={s.subtitle}>{t('enjoyOneStopExp')}</Text>
        <View role="radiogroup" style={s.cards}>
          {tenantList.map((tenant) => {
            // Used twice below, for screen readers and for the banner, so that both tell the same
            // state.
            const isChecked = tenant.tenantId === checkedTenant;
            return (
              <KivTouchableOpacity
                key={tenant.tenantId}
                role="radio"
                aria-checked={isChecked}
                style={s.card}
                onPress={() => choose(tenant)}
              >
                <TenantBanner tenantId={tenant.tenantId} isChecked={isChecked} />
              </KivTouchableOpacity>
            );
          })}
        </View>
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingTop: 8, paddingBottom: 24 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '500', textAlign: 'center', color: c.text },
  subtitle: { marginTop: 16, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
  cards: { marginTop: 48, marginHorizontal: 16, gap: 16 },
  card: { borderRadius: 8, backgroundColor: c.card, boxShadow: '0 4px 16px rgba(0,0,0,0.08)' },
}));
