/*
 * Lists the editions from the store as cards and enters the one that is pressed. A press marks the
 * card in local state, then hands a changed copy of the global identity to the IdentityConfirm
 * model, which is asked to open the home. With more than one tenant, the page bar also offers a
 * way to the tenant page.
 */
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import type { ProductApp } from '#/features/permissions/powerRecords';
import { t } from '#/i18n/i18n';
import { getTenantName } from '#/i18n/tenant';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { buildSpm, SPM_A, SPM_B } from '#/shell/spm';
import { dispatch, useSelect } from '#/shell/store';
import { spmTrackClick, spmTrackPv } from '#/shell/track';
import { ChoicePage } from './ChoicePage';
import { IdentityCard } from './IdentityCard';

const PAGE = SPM_B.IdentityConfirmView;

/**
 * The code of the edition travels as the last argument, apart from the fixed names of the event.
 */
function recordChoice(checkedIdentity: string): void {
  spmTrackClick(
    buildSpm(PAGE, 'c00009951', 'identityConfirmViewClick'),
    'W_Selvo_IdentityConfirmViewClick',
    '身份确认-身份选择点击埋点',
    {},
    { checkedIdentity },
  );
}

interface Props {
  isHideLeft?: boolean;
}

/** The choice of the edition to work in. */
export default function IdentityConfirmView(_props: Props) {
  const s = useStyles();
  const { identityList, tenantList } = useSelect((state) => state.IdentityConfirm);
  // Read from Global on the first render only; from then on the mark moves by presses alone.
  const [checkedIdentity, setCheckedIdentity] = useState(Global.identityInfo.currCode);
  // Runs once per mount: it records the page view and tells nativeModel that the launch has
  // reached the choice of an edition.
  useEffect(() => {
    spmTrackPv(`${SPM_A}.${PAGE}`, 'W_Selvo_IdentityConfirmView', 'IdentityConfirmView');
    dispatch({ type: 'nativeModel/handleNativeCacheLaunchData', payload: { launchStep: 'productAppChooseStart' } });
  }, []);

  const choose = ({ appCode, appName }: ProductApp) => {
    setCheckedIdentity(appCode);
    // Everything but the code and name of the edition is carried over, the current tenant
    // included. Global itself is not written here; the model receives the copy, which is fixed at
    // the moment of the press.
    const identityInfo = { ...Global.identityInfo, currCode: appCode, appName };
    // The chosen card shows before the home takes its place.
    setTimeout(() => dispatch({ type: 'IdentityConfirm/toHomePageByIdentity', payload: { identityInfo } }));
    // Runs before the timer above fires, so the click is recorded ahead of the move to the home.
    recordChoice(appCode);
  };

  return (
    <ChoicePage
      routeName="IdentityConfirmView"
      title={t('chooseApp')}
      rightCon={tenantList.length > 1 && <TenantSwitch />}
      cardsStyle={s.cards}
    >
      {identityList.map((app) => (
        <IdentityCard
          key={app.appCode}
          app={app}
          isChecked={app.appCode === checkedIdentity}
          onPress={() => choose(app)}
        />
      ))}
    </ChoicePage>
  );
}

/** Names the current tenant and leads to the others. */
function TenantSwitch() {
  // The tenant's name comes from Global, which doesn't trigger a render; it is read afresh
  // whenever this button renders.
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity style={s.tenant} onPress={() => Actions.push({ routeName: 'TenantConfirmView' })}>
      <Picture source={ArrowLeftRight} size={16} color={colors.actionText} />
      <Text style={s.fontRed14}>{getTenantName(Global.identityInfo.currTenant)}</Text>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles(() => ({
  cards: { marginHorizontal: 12, gap: 24 },
  tenant: { height: 44, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
