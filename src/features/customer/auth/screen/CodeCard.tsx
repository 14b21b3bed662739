/*
 * Draws the authorization code as a picture in a square, with a cover and a reload button over it
 * once a new code is needed. It keeps no state: the picture and the flags come in as props, and a
 * press on the button goes back to the parent. An empty picture without the reload flag counts as
 * loading and marks the square as busy.
 */
import RotateCw from 'lucide-react-native/icons/rotate-cw';
import { Image, StyleSheet, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { CustomerAuthBottomTipByTenant } from '../../tenant/CustomerAuthBottomTipByTenant';

interface Props {
  /** Picture of the code; empty while it loads. */
  qrcode: string;
  /**
   * Independent of `qrcode`: an old picture stays visible under the cover, and without a picture
   * the button still appears.
   */
  needReload: boolean;
  hasTitle: boolean;
  onReload: () => void;
}

/** The code that the customer scans. */
export function CodeCard({ qrcode, needReload, hasTitle, onReload }: Props) {
  const s = useStyles();
  return (
    <View style={s.card}>
      {hasTitle && (
        <Text role="heading" aria-level={2} style={s.title}>
          {t('keyCustomerAuthorization')}
        </Text>
      )}
      <View aria-busy={!qrcode && !needReload} style={s.code}>
        {qrcode !== '' && (
          <Image aria-label={t('customerAuthorizationCode')} source={{ uri: qrcode }} style={StyleSheet.absoluteFill} />
        )}
        {needReload && (
          <View style={s.cover}>
            <KivTouchableOpacity aria-label={t('refresh')} style={s.reload} onPress={onReload}>
              <Picture source={RotateCw} size={32} color="#262626" />
            </KivTouchableOpacity>
          </View>
        )}
      </View>
      <CustomerAuthBottomTipByTenant needReload={needReload} />
    </View>
  );
}

/**
 * `code` needs its fixed size, because the picture and the cover fill it absolutely and would give
 * it no height of their own. Its hidden overflow cuts both to the rounded corners.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 16, paddingBottom: 24, borderRadius: 8, alignItems: 'center', backgroundColor: c.card },
  title: { alignSelf: 'flex-start', fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  code: { width: 240, height: 240, marginVertical: 16, borderRadius: 4, overflow: 'hidden', backgroundColor: c.field },
  // A code is black on white in every theme.
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
  reload: {
    width: 88,
    height: 88,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
}));
