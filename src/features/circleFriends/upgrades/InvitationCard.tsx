/*
 * Draws the invitation as a card of fixed width: a picture behind everything, the title, who
 * invites, and a white sheet with the code. The inviter comes from the user info in the store,
 * while the code and its picture are handed in by the caller. An empty `picture` takes away both
 * the image and the scan tip.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { getScanTipI18nKeyByTenant } from '../tenant/circleTenant';

interface Props {
  ground: PictureSource;
  /**
   * Rendered as selectable text, so it can be copied even when there is a picture to scan.
   */
  code: string;
  /** The picture of the code; without it only the letters stand there. */
  picture: string;
}

/** With it somebody joins the circle of a staff member. It looks the same in both themes. */
export function InvitationCard({ ground, code, picture }: Props) {
  const s = useStyles();
  // Either name may be empty: the filter below drops it, so a shop name alone is not followed by
  // stray spaces.
  const { userName, shopName } = useSelect((state) => state.Common.userInfo);
  return (
    <View style={s.card}>
      <View style={StyleSheet.absoluteFill}>
        <Picture source={ground} style={s.ground} />
      </View>
      <Text style={s.title}>{t('invitationTitle')}</Text>
      <Text numberOfLines={2} style={s.from}>
        {[shopName, userName].filter(Boolean).join('  ')}
      </Text>
      <View style={s.sheet}>
        {picture ? (
          <Image
            accessibilityLabel={t('invitationCode')}
            source={{ uri: picture }}
            resizeMode="contain"
            style={s.code}
          />
        ) : null}
        <Text style={s.label}>{t('invitationCode')}</Text>
        <Text selectable style={s.letters}>
          {code}
        </Text>
        {picture ? <Text style={s.label}>{t(getScanTipI18nKeyByTenant())}</Text> : null}
      </View>
    </View>
  );
}

/**
 * The colours are written out and not taken from the theme. Of the 300 in width, 20 of padding on
 * both sides leaves 260 for the sheet, and its own 16 on both sides leaves 228, so the 200 of the
 * code fit.
 */
const useStyles = makeStyles(() => ({
  card: { width: 300, padding: 20, borderRadius: 8, overflow: 'hidden' },
  ground: { width: '100%' },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: '#FFFFFF' },
  from: { marginTop: 4, fontSize: 14, lineHeight: 20, color: '#FFFFFF' },
  sheet: { marginTop: 20, padding: 16, alignItems: 'center', borderRadius: 8, backgroundColor: '#FFFFFF' },
  code: { width: 200, height: 200, marginBottom: 8 },
  label: { fontSize: 14, lineHeight: 20, color: '#666666' },
  letters: { marginBottom: 4, fontSize: 22, lineHeight: 30, fontWeight: '600', letterSpacing: 2, color: '#262626' },
}));
