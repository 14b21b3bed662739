import { Global } from '#/shell/Global';
import { getQrCodeConfigByTenant, getShareChannelConfigByTenant } from '../tenant/shareTenant';
import { ShareLayer } from './ShareLayer';
import type { ShareLayerProps } from './shareRecords';

/** The share layer with the ways and codes of the tenant. Terminals have nobody to send a copied link to. */
export function ShareLayerByTenant(props: ShareLayerProps) {
  const channels = props.shareChannelConfig ?? getShareChannelConfigByTenant();
  const qrCodeType = getQrCodeConfigByTenant();
  return (
    <ShareLayer
      {...props}
      shareChannelConfig={{ ...channels, copyLink: !!channels.copyLink && !Global.isPosDevice }}
      wxQRParams={{ ...props.wxQRParams, qrCodeType }}
      qywxQRParams={{ ...props.qywxQRParams, qrCodeType }}
    />
  );
}
