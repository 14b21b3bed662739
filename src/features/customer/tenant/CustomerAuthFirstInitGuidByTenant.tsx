/*
 * Lays a dimmed cover over its parent with the customer's code and a short text about it, or draws
 * nothing. It appears only when the caller asks for it and the tenant's switch in authTexts
 * agrees. It keeps no state, so a press on the ground or on the button just calls onClose, and the
 * guide stays up until the caller changes `visible`.
 */
import ArrowDown from 'lucide-react-native/icons/arrow-down';
import { Image, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { customerAuthFirstInitGuideVisibleByTenant } from './authTexts';

interface Props {
  visible?: boolean;
  /** Picture of the code. */
  qrcode?: string;
  onClose?: () => void;
}

/** Explains on the first visit what the customer's code is good for. */
export function CustomerAuthFirstInitGuidByTenant({ visible, qrcode, onClose }: Props) {
  const s = useStyles();
  const { onAction } = useColors();
  // The hooks stand above this return because React needs the same hooks in the same order on each
  // render, also when `visible` flips. With `visible` set, tenant F0 gets the guide while T4 gets
  // null.
  if (!visible || !customerAuthFirstInitGuideVisibleByTenant()) return null;
  const close = () => onClose?.();
  return (
    <View style={s.overlay}>
      <KivTouchableOpacity activeOpacity={1} aria-label={t('close')} style={s.ground} onPress={close} />
      <View style={s.content}>
        {qrcode ? <Image source={{ uri: qrcode }} style={s.code} /> : <View style={s.code} />}
        <Picture source={ArrowDown} size={24} color={onAction} />
        <Text style={[s.line, s.mt8]}>
          {t('customerAuthorizationCode')}
          <Text style={s.strong}>{t('upgraded')}</Text>
        </Text>
        <Text style={s.line}>
          {t('supportIn')}
          <Text style={s.strong}>{t('WeChat')}</Text>
          {t('or')}
          <Text style={s.strong}>{t('VexaApp')}</Text>
          {t('scanToAuthorizeIn')}
        </Text>
      </View>
      <KivTouchableOpacity style={s.button} onPress={close}>
        <Text style={s.fontWhite16}>{t('konwnDes')}</Text>
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * The ground is drawn first and fills the overlay, and the content lies over it with pointerEvents
 * 'none'. A press on the code or the words thus falls through to the ground and closes the guide.
 */
const useStyles = makeStyles((c) => ({
  overlay: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 2,
    alignItems: 'center',
    paddingHorizontal: 24,
  },
  ground: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: 'rgba(0, 0, 0, 0.75)' },
  content: { alignItems: 'center', marginTop: 220, pointerEvents: 'none' },
  code: { width: 242, height: 242, marginBottom: 12, borderRadius: 8, backgroundColor: c.onAction },
  line: { fontSize: 14, lineHeight: 24, textAlign: 'center', color: '#CCCCCC' },
  strong: { fontWeight: '600', color: c.onAction },
  button: {
    width: '100%',
    maxWidth: 512,
    height: 48,
    marginTop: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: c.onAction,
    borderRadius: 4,
  },
}));
