/*
 * Draws the menu with one card for gifts and one for booked visits, each with a tile to scan and a
 * tile for the records. The gift scan goes out as a dispatch, while the scan for visits is handed
 * in as onScan, because the parent swaps this menu for its own scanner. Both record tiles push a
 * route.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import * as ActivityVerificationImages from '#/components/images/activityVerification';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';

const { appointmentCheckInIcon, giftVerificationIcon, scanIcon } = ActivityVerificationImages;

/** Gifts and booked visits, each with its scanner and its records. */
export function VerificationMenu({ onScan }: { onScan: () => void }) {
  const s = useStyles();
  return (
    <PageContainer title={t('activityVerification')} needScroll style={s.bgColorGray}>
      <View style={s.cards}>
        <Card
          title={t('giftVerfication')}
          subtitle={t('scanReceiveGifts')}
          picture={giftVerificationIcon}
          scanText={t('giftVerficationCode')}
          onScan={() => void dispatch({ type: 'GiftVerification/toGiftScanPage' })}
          recordsText={t('redemptionRecords')}
          onRecords={() => Actions.push({ routeName: 'VerificationList' })}
        />
        <Card
          title={t('appointmentCheckIn')}
          subtitle={t('confirmAppointment')}
          picture={appointmentCheckInIcon}
          scanText={t('scanCheckIn')}
          onScan={onScan}
          recordsText={t('checkInRecord')}
          onRecords={() => Actions.push({ routeName: 'CheckInList' })}
        />
      </View>
    </PageContainer>
  );
}

interface CardProps {
  title: string;
  subtitle: string;
  picture: PictureSource;
  scanText: string;
  onScan: () => void;
  recordsText: string;
  onRecords: () => void;
}

/**
 * The picture is decoration: it is hidden from screen readers and lets touches through to what
 * lies under it. The scan tile always bears the same scan icon, so the two cards differ only in
 * their texts, their picture and their handlers.
 */
function Card({ title, subtitle, picture, scanText, onScan, recordsText, onRecords }: CardProps) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <View aria-hidden pointerEvents="none" style={s.picture}>
        <Picture source={picture} size={80} />
      </View>
      <Text role="heading" style={[s.fontTitle20, s.fontMedium]}>
        {title}
      </Text>
      <Text numberOfLines={1} style={s.subtitle}>
        {subtitle}
      </Text>
      <View style={s.tiles}>
        <MenuComponent title={scanText} icon={scanIcon} onPress={onScan} />
        <MenuComponent title={recordsText} icon={ChevronRight} onPress={onRecords} />
      </View>
    </View>
  );
}

interface TileProps {
  title: string;
  icon: PictureSource;
  onPress: () => void;
}

/**
 * Draws one tile of a card. The title may shrink and is cut to one line, so that a long
 * translation does not push the icon out of the tile.
 */
function MenuComponent({ title, icon, onPress }: TileProps) {
  const s = useStyles();
  return (
    <KivTouchableOpacity style={s.tile} onPress={onPress}>
      <Picture source={icon} size={24} />
      <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium, s.shrink]}>
        {title}
      </Text>
    </KivTouchableOpacity>
  );
}

/**
 * The sizes hang together. The picture is 80 wide and 12 from the right edge of the card, so it
 * reaches 92 inwards; the subtitle ends at 16 + 88 = 104 and stays 12 clear of it. The picture
 * also rises 16 above its card, which the 28 above the first card and the gap of 32 between the
 * cards leave room for. The automatic top margin moves the tiles to the bottom of the card,
 * whatever the height of the texts.
 */
const useStyles = makeStyles((c) => ({
  cards: { width: '100%', maxWidth: 584, alignSelf: 'center', paddingTop: 28, paddingHorizontal: 12, gap: 32 },
  card: { height: 168, padding: 16, borderRadius: 8, backgroundColor: c.card },
  picture: { position: 'absolute', top: -16, right: 12 },
  subtitle: { marginTop: 4, marginRight: 88, fontSize: 14, lineHeight: 20, color: c.text2 },
  tiles: { flexDirection: 'row', gap: 12, marginTop: 'auto' },
  tile: {
    flex: 1,
    height: 58,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 8,
    backgroundColor: c.field,
  },
  shrink: { flexShrink: 1 },
}));
