/*
 * Shows a staff member's invitation card with code and QR picture, and a button that opens the
 * layer for sharing it. `Content` loads the invitation and draws one of three things: the error
 * with a reload, placeholders, or the card. The same invitation goes into the card on the page and
 * into the poster in the layer, on a ground that the tenant decides.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer, type PageContainerProps } from '#/components/page/PageContainer';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { ShareLayerByTenant } from '#/features/product/share/ShareLayerByTenant';
import { getShareChannelConfigByTenant } from '#/features/product/tenant/shareTenant';
import { t } from '#/i18n/i18n';
import {
  getInvitedBackgroundByTenant,
  getShareBackgroundByTenant,
  getShareLayerTypeByTenant,
} from '../tenant/circleTenant';
import { InvitationCard } from './InvitationCard';
import { queryInvitationCodeAndQRCode } from './qualificationService';

/**
 * Apart from the page, so that the title bar stands while this part loads or fails.
 */
function Content() {
  const s = useStyles();
  const { detail, isFailed, load } = useDetail(queryInvitationCodeAndQRCode, 'queryFailed', 2000);
  // One flag opens the layer and hides the card beneath it; `onHide` resets both.
  const [isShared, setShared] = useState(false);
  // Asked before `detail`, or a failed first load would show placeholders for good.
  if (isFailed) return <ErrorState onReload={() => void load()} />;
  if (!detail) return <PlaceholderRows count={3} />;
  const { invitationCode = '', qrCode } = detail;
  // `qrCode` is bare base64 and needs the prefix to be a picture. Without one the picture is an
  // empty string and not an address that ends in "undefined".
  const invitation = { code: invitationCode, picture: qrCode ? `data:image/png;base64,${qrCode}` : '' };
  // `copyLink` comes after the tenant's channels and switches that one off whatever they say. The
  // button's `timeOut` is 500.
  return (
    <ScrollView style={[s.flex1, isShared && s.covered]} contentContainerStyle={s.middle}>
      <InvitationCard {...invitation} ground={getInvitedBackgroundByTenant()} />
      <KivButton
        kind="main"
        title={t('shareInvitation')}
        timeOut={500}
        contentContainerStyle={s.button}
        onPress={() => setShared(true)}
      />
      <ShareLayerByTenant
        show={isShared}
        shareType={getShareLayerTypeByTenant()}
        shareChannelConfig={{ ...getShareChannelConfigByTenant(), copyLink: false }}
        poster={<InvitationCard {...invitation} ground={getShareBackgroundByTenant()} />}
        onHide={() => setShared(false)}
      />
    </ScrollView>
  );
}

/** A staff member's own invitation to their circle, to be scanned or sent. */
export default function Invitation(page: Pick<PageContainerProps, 'hasBottomTabBar'>) {
  // `page` is spread before the title, so the title here holds.
  const s = useStyles();
  return (
    <PageContainer {...page} title={t('inviteCircleFriend')} style={s.bgColorGray}>
      <Content />
    </PageContainer>
  );
}

/**
 * `flexGrow` centres the card on a high screen and still lets the content scroll on a low one.
 */
const useStyles = makeStyles(() => ({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  button: { width: 300, height: 48 },
  // The same card is up in the layer.
  covered: { opacity: 0 },
}));
