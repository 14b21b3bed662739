/*
 * Lists the tenants from the store as banners and passes the pressed one to the login model. The
 * list comes from the store, whereas the tenant in force is read from Global, so the page keeps
 * its own mark and sets it again after the login model has finished.
 */
import { useEffect, useState } from 'react';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { ChoicePage } from './ChoicePage';
import type { Tenant } from './identityModel';
import { TenantBanner } from './TenantBanner';

/** The choice of the tenant to work for. */
export default function TenantConfirmView() {
  const s = useStyles();
  const tenantList = useSelect((state) => state.IdentityConfirm.tenantList);
  const [checkedTenant, setCheckedTenant] = useState(Global.identityInfo.currTenant);
  // Reports once per mount that the launch has come to the choice of a tenant.
  useEffect(() => {
    dispatch({ type: 'nativeModel/handleNativeCacheLaunchData', payload: { launchStep: 'tenantChooseStart' } });
  }, []);

  // The mark moves before the answer. With F0 in force, a press on T1 marks T1 at once; after the
  // wait, Global is read again, giving T1 if the change went through and F0 if not.
  const choose = async (tenant: Tenant) => {
    setCheckedTenant(tenant.tenantId);
    await dispatch({
      type: 'login/handleTenantChecked',
      resultData: tenant,
      loginInfo: Global.vexaLoginInfo,
      canChoice: true,
    });
    // Without an answer the tenant before still holds.
    setCheckedTenant(Global.identityInfo.currTenant);
  };

  return (
    <ChoicePage routeName="TenantConfirmView" title={t('chooseTenant')} cardsStyle={s.cards}>
      {tenantList.map((tenant) => {
        // Feeds both the radio state for accessibility and the drawn frame, so the two can't
        // differ.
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
    </ChoicePage>
  );
}

const useStyles = makeStyles((c) => ({
  cards: { marginHorizontal: 16, gap: 16 },
  card: { borderRadius: 8, backgroundColor: c.card, boxShadow: '0 4px 16px rgba(0,0,0,0.08)' },
}));
