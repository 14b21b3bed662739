/*
 * Shows the editions that the store holds as a group of radio cards and hands the pressed one on
 * as the new identity. A press marks the card in local state, records the click and, a moment
 * later, dispatches the action that leads to the home page. The view doesn't change
 * `Global.identityInfo` itself; it passes a changed copy along with the action. With more than one
 * tenant, a switch in the bar opens the tenant choice.
 */
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { PageContainer } from '#/components/common/PageContainer';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { tenantEnumFunc } from '#/i18n/tenant';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { buildSpm, SPM_A, SPM_B } from '#/shell/spm';
import { dispatch, useSelect } from '#/shell/store';
import { spmTrackClick, spmTrackPv } from '#/shell/track';
import { useBackKey } from '#/shell/useBackKey';
import { IdentityCard } from './IdentityCard';
import type { ProductApp } from './powerRecords';

const PAGE = SPM_B.IdentityConfirmView;

/**
 * `json_param` is a JSON text inside the tracking parameters, not a nested object.
 */
function recordChoice(checkedIdentity: string): void {
  spmTrackClick(
    buildSpm(PAGE, 'c00009951', 'identityConfirmViewClick'),
    'W_Selvo_IdentityConfirmViewClick',
    '身份确认-身份选择点击埋点',
    { json_param: JSON.stringify({ checkedIdentity }) },
  );
}

interface Props {
  isHideLeft?: boolean;
}

/** The choice of the edition to work in. It leads only forward. */
export default function IdentityConfirmView(_props: Props) {
  const s = useStyles();
  const { identityList, tenantList } = useSelect((state) => state.IdentityConfirm);
  // Starts with the edition in use. If its code isn't in `identityList`, no card is marked until
  // one is pressed.
  const [checkedIdentity, setCheckedIdentity] = useState(Global.identityInfo.currCode);
  // The route is looked up when the check runs, not when the view renders, so the answer is false
  // while another page lies on top of this one.
  useBackKey(() => getCurrentRouteInfo()?.routeName === 'IdentityConfirmView');
  // The empty dependency list keeps the page view and the launch step to one report per mount,
  // however often a card is pressed.
  useEffect(() => {
    spmTrackPv(`${SPM_A}.${PAGE}`, 'W_Selvo_IdentityConfirmView', 'IdentityConfirmView');
    dispatch({ type: 'nativeModel/handleNativeCacheLaunchData', payload: { launchStep: 'productAppChooseStart' } });
  }, []);

  // Takes the whole app, since the identity needs the name as well as the code.
  const choose = ({ appCode, appName }: ProductApp) => {
    setCheckedIdentity(appCode);
    // The copy keeps the other fields, such as `currTenant`, and replaces just the code and the
    // name of the edition.
    const identityInfo = { ...Global.identityInfo, currCode: appCode, appName };
    // The chosen card shows before the home takes its place.
    setTimeout(() => dispatch({ type: 'IdentityConfirm/toHomePageByIdentity', payload: { identityInfo } }));
    // Runs before the dispatch above, because a timer's callback waits until the current handler
    // has finished. The click is thus recorded before the way to the home page begins.
    recordChoice(appCode);
  };

  // The switch needs a real choice: with one tenant `tenantList.length > 1` is false and nothing
  // is drawn on the right. The cards compare their code with the local state, so the mark moves
  // before the global identity does.
  return (
    <PageContainer
      hideLeftIcon
      needScroll
      navigationBarStyle={s.bar}
      style={s.bgColorWhite}
      rightCon={tenantList.length > 1 && <TenantSwitch />}
    >
      <View style={s.column}>
        <Text role="heading" aria-level={1} style={s.title}>
          {t('chooseApp')}
        </Text>
        <Text style={s.subtitle}>{t('enjoyOneStopExp')}</Text>
        <View role="radiogroup" style={s.cards}>
          {identityList.map((app) => (
            <IdentityCard
              key={app.appCode}
              app={app}
              isChecked={app.appCode === checkedIdentity}
              onPress={() => choose(app)}
            />
          ))}
        </View>
      </View>
    </PageContainer>
  );
}

/** Names the current tenant and leads to the others. */
function TenantSwitch() {
  const s = useStyles();
  const colors = useColors();
  // The type is partial because a tenant id may have no entry. The `?.` below then leaves the
  // label empty instead of breaking the page.
  const tenants: Partial<Record<string, { name: string }>> = tenantEnumFunc();
  return (
    <KivTouchableOpacity style={s.tenant} onPress={() => Actions.push({ routeName: 'TenantConfirmView' })}>
      <Picture source={ArrowLeftRight} size={16} color={colors.actionText} />
      <Text style={s.fontRed14}>{tenants[Global.identityInfo.currTenant]?.name}</Text>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingTop: 8, paddingBottom: 24 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '500', textAlign: 'center', color: c.text },
  subtitle: { marginTop: 16, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
  cards: { marginTop: 48, marginHorizontal: 12, gap: 24 },
  tenant: { height: 44, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
