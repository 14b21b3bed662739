/*
 * Covers its parent with a half-transparent mask and a white dialog that shows one edition's name,
 * code and version. It keeps no state: the parent mounts it, passes the image once there is one,
 * and unmounts it when onClose is called. The close button and the back key both end in onClose.
 */
import X from 'lucide-react-native/icons/x';
import { Image, StyleSheet, Text, View } from 'react-native';
import { BarButton } from '#/components/page/NavigationBar';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useBackKey } from '#/shell/useBackKey';
import { ProductLogo } from './ProductLogo';

interface Props {
  /** The code; missing until it is made, and when it can't be. */
  image?: string;
  deviceType: string;
  version: string;
  onClose: () => void;
}

/** The code that leads to an edition's download, over the whole page. */
export function EditionCode({ image, deviceType, version, onClose }: Props) {
  const s = useStyles();
  // Back closes the overlay instead of leaving the page; true is the value React Native's
  // BackHandler takes as "handled".
  useBackKey(() => {
    onClose();
    return true;
  });
  // The code's area keeps its 270 by 270 with or without an image, so nothing jumps when the image
  // arrives. The parts add up to 16 + 30 + 20 + 270 + 20 + 20 = 376 of the box's 398.
  return (
    <View style={[StyleSheet.absoluteFill, s.mask]}>
      <View role="dialog" aria-modal aria-label={deviceType} style={s.box}>
        <View style={s.close}>
          <BarButton icon={X} label={t('close')} color="#262626" onPress={onClose} />
        </View>
        <Text style={s.name}>{deviceType}</Text>
        <View style={s.code}>
          {image && (
            <>
              <Image source={{ uri: image }} aria-label={t('viewDownloadQRCode')} style={s.img270} />
              <View style={s.logo}>
                <ProductLogo size={52} />
              </View>
            </>
          )}
        </View>
        <Text style={s.version}>{t('versionNumberFormatted', [version])}</Text>
      </View>
    </View>
  );
}

// White in both themes, so that cameras can read the code.
const useStyles = makeStyles(() => ({
  mask: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000080' },
  box: { width: 318, height: 398, alignItems: 'center', borderRadius: 8, backgroundColor: '#FFFFFF' },
  close: { position: 'absolute', top: 0, right: 0, zIndex: 1 },
  name: { marginTop: 16, fontSize: 22, lineHeight: 30, fontWeight: '600', color: '#262626' },
  code: { width: 270, height: 270, marginVertical: 20, alignItems: 'center', justifyContent: 'center' },
  logo: { position: 'absolute', padding: 4, borderRadius: 12, backgroundColor: '#FFFFFF' },
  version: { fontSize: 14, lineHeight: 20, color: '#737373' },
}));
