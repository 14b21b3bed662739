/*
 * Draws the three decorations of the trade-in page: a header with an old and a new washer, the
 * steps an old product goes through, and a line about the bonus. They take no props and keep no
 * state; colours follow the theme and words come from the translations.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Calculator from 'lucide-react-native/icons/calculator';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Truck from 'lucide-react-native/icons/truck';
import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useColorTheme } from '#/kit/theme';
import { Washer } from './Washer';

/**
 * The keys are the values of useColorTheme, which picks the room directly; another theme would
 * need an entry of its own here.
 */
const rooms = {
  light: { wall: '#DDE5DF', floor: '#C6D1C8' },
  dark: { wall: '#2B322E', floor: '#222825' },
} as const;

/** Says at the top of the page what it is about. */
export function HeaderPicture() {
  const s = useStyles();
  const { actionText } = useColors();
  const room = rooms[useColorTheme()];
  return (
    <View style={[s.header, { backgroundColor: room.wall }]}>
      <View style={[s.floor, { backgroundColor: room.floor }]} />
      <View aria-hidden style={s.drawing}>
        <Washer look="old" size={80} />
        <View style={s.arrow}>
          <Picture source={ArrowRight} size={20} color={actionText} />
        </View>
        <Washer look="new" size={104} />
      </View>
      <View style={s.words}>
        <Text style={[s.fontTitle20, s.fontBold]}>{t('tradeInSlogan')}</Text>
        <Text style={s.fontTitle14}>{t('tradeInSloganText')}</Text>
      </View>
    </View>
  );
}

/**
 * The order here is the order on the screen. The names are translation keys and are looked up at
 * rendering, not when the module loads.
 */
const steps = [
  { icon: Calculator, name: 'guideValuation' },
  { icon: ShoppingBag, name: 'guideOrder' },
  { icon: Truck, name: 'guideCollect' },
  { icon: ClipboardCheck, name: 'guideCheck' },
] as const;

/** The way of an old product, step by step. */
export function ProcessPicture() {
  const s = useStyles();
  const { actionText, text3 } = useColors();
  // An arrow goes before each step but the first, so four steps have three arrows. The Fragment
  // carries the key because arrow and step are siblings in the row.
  return (
    <View style={s.steps}>
      {steps.map(({ icon, name }, at) => (
        <Fragment key={name}>
          {at > 0 && <Picture source={ChevronRight} size={14} color={text3} />}
          <View style={s.step}>
            <Picture source={icon} size={24} color={actionText} />
            <Text numberOfLines={1} style={s.fontTitle14}>
              {t(name)}
            </Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

export function BannerPicture() {
  const s = useStyles();
  const { attentionText } = useColors();
  // The word takes the width that the icon leaves and may wrap, as it has no limit of lines.
  return (
    <View style={s.banner}>
      <Picture source={HandCoins} size={20} color={attentionText} />
      <Text style={s.bannerWord}>{t('tradeInBonus')}</Text>
    </View>
  );
}

/**
 * The drawing lies over the header on the right, out of the flow, so the words must keep clear of
 * it themselves: 80 and 104 for the washers and 20 for the arrow make 204, and paddingRight is
 * 208. Change the sizes and the padding together. The banner has a minimum height only: one line
 * needs 8 + 20 + 8 = 36 and gets 44, two lines need 56 and make it grow.
 */
const useStyles = makeStyles((c) => ({
  header: { height: 120, borderRadius: 8, overflow: 'hidden', justifyContent: 'center' },
  floor: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 28 },
  drawing: { position: 'absolute', right: 0, bottom: 4, flexDirection: 'row', alignItems: 'flex-end' },
  arrow: { alignSelf: 'center' },
  words: { paddingLeft: 16, paddingRight: 208, gap: 4 },
  steps: {
    height: 76,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  banner: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: c.attentionTint,
  },
  bannerWord: { flex: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
}));
