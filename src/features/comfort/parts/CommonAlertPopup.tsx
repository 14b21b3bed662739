import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { Sheet } from '#/components/sheet/Sheet';
import { makeStyles, useColors } from '#/components/styles';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { qrCodeTypeEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import { dispatch, useSelect } from '#/shell/store';

interface Props {
  visible?: boolean;
  /** The contract that its customer is to confirm with the code on show. */
  contractCode?: string;
  customerPin?: string;
  /** Stands in place of a code. */
  customImage?: PictureSource;
  subtitle?: string;
  confirmText?: string;
  /** The button has done its work. */
  onConfirm?: () => void;
  onClose?: () => void;
}

/** A contract's code for the customer's phone, or the picture of something that went well, above the page. */
export function CommonAlertPopup({ visible = false, onClose, ...props }: Props) {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  return (
    <KivActionPanel
      visible={visible}
      title={t('tips')}
      commonModelStyles={commonModelStyles}
      onClose={onClose}
      detail={<Content {...props} onClose={onClose} />}
    />
  );
}

const CONTRACT = '11';

/** Asks for a new code each time that it opens. */
function useContractCode({ contractCode, customerPin }: Pick<Props, 'contractCode' | 'customerPin'>) {
  const [code, setCode] = useState('');
  const [requests] = useState(newestOnly);
  const load = useEffectEvent(async () => {
    if (!contractCode) return;
    const isNewest = requests.begin();
    const content = JSON.stringify({ contractCode, customerPin });
    const scene = { qrCodeType: qrCodeTypeEnum.QRCODE, businessTypeCode: CONTRACT, content };
    const picture = await KivLoading.during(() => dispatch({ type: 'SmartComfortInformationFill/getQRCode', scene }));
    if (isNewest()) setCode(picture ?? '');
  });
  useEffect(() => {
    void load();
    return requests.drop;
  }, [requests]);
  return code;
}

function askForAlbum(): void {
  KivDialog.showCommon({
    title: t('tips'),
    content: t('albumPermissionRequired'),
    cancel: t('cancel'),
    confirm: t('goToSettings'),
    onConfirm() {
      KivDialog.hide();
      KivNativeUtil.openAppSetting();
    },
  });
}

function Content(props: Omit<Props, 'visible'>) {
  const { customImage, subtitle, confirmText, onConfirm, onClose } = props;
  const s = useStyles();
  const { done } = useColors();
  const code = useContractCode(props);

  async function press(): Promise<void> {
    if (!onConfirm) return onClose?.();
    if (code) {
      const isSaved = await KivNativeUtil.savePictureWithBase64String(code.replace(/^data:[^,]*,/, ''));
      if (!isSaved) return askForAlbum();
      toast(t('imageSavedToAlbum'), 2000);
    }
    onConfirm();
  }
  return (
    <Sheet
      title={t('tips')}
      button={t(code ? 'saveImage' : 'confirmation')}
      onPress={press}
      onClose={() => onClose?.()}
    >
      <View style={s.content}>
        {customImage ? (
          <Picture source={customImage} size={144} color={done} />
        ) : (
          <View style={s.code}>
            {code !== '' && <VexaImage source={{ uri: code }} alt={t('contractConfirmationCode')} style={s.img144} />}
          </View>
        )}
        <Text style={s.subtitle}>{subtitle}</Text>
        <Text style={s.purpose}>{confirmText}</Text>
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((c) => ({
  content: { alignItems: 'center', paddingTop: 12, paddingBottom: 32, paddingHorizontal: 24 },
  // Codes are read off white, in the dark theme, too.
  code: { width: 160, height: 160, padding: 8, borderRadius: 4, backgroundColor: '#FFFFFF' },
  subtitle: { marginTop: 16, textAlign: 'center', fontSize: 14, lineHeight: 20, color: c.text2 },
  purpose: { marginTop: 12, textAlign: 'center', fontSize: 18, lineHeight: 26, fontWeight: '600', color: c.text },
}));
