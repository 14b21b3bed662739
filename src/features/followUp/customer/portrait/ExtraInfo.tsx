/*
 * Shows three figures about a customer as tiles of equal width: the score as it came, buying power
 * and interest in offers as names. The two codes go through the tables in `levels`, which give
 * both a name and a colour, also for codes that they don't know, so no tile is ever left out.
 */
import Gauge from 'lucide-react-native/icons/gauge';
import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import Wallet from 'lucide-react-native/icons/wallet';
import { Text, View } from 'react-native';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useColorTheme } from '#/kit/theme';
import type { FollowUpRecord } from '../../followUpRecords';
import { buyPowerOf, plain, promotionLevelOf, type Tone } from './levels';

/** What data says about a customer, side by side. */
export function ExtraInfo({ record: { modelProb, buyPower, promotionLevel } }: { record: FollowUpRecord }) {
  const s = useStyles();
  const power = buyPowerOf(buyPower);
  const level = promotionLevelOf(promotionLevel);
  // The comparisons are spelled out because a score of 0 is a score and has to show as 0; only
  // undefined, null and an empty text become "-".
  const score = modelProb === undefined || modelProb === null || modelProb === '' ? '-' : modelProb;
  return (
    <View style={s.row}>
      <Item icon={Gauge} label={t('modelScore')} value={score} tone={plain} />
      <Item icon={Wallet} label={t('buyingPower')} value={t(power.name)} tone={power.tone} />
      <Item icon={TicketPercent} label={t('promotionSensitivity')} value={t(level.name)} tone={level.tone} />
    </View>
  );
}

interface ItemProps {
  icon: PictureSource;
  label: string;
  value: string | number;
  tone: Tone;
}

function Item({ icon, label, value, tone }: ItemProps) {
  const s = useStyles();
  // The words take the shade for the current theme, while the picture has the same `mark` in both.
  const color = tone[useColorTheme()];
  return (
    <View style={s.item}>
      <View style={s.picture}>
        <Picture source={icon} size={36} color={tone.mark} />
      </View>
      <Text numberOfLines={1} style={s.fontSubtitle12}>
        {label}
      </Text>
      <Text numberOfLines={2} style={[s.value, { color }]}>
        {value}
      </Text>
    </View>
  );
}

/**
 * The picture hangs 6 over the right and bottom edges, and `overflow: 'hidden'` on the tile cuts
 * it off there. Being absolute, it takes no room from the words.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 8 },
  item: { flex: 1, minWidth: 0, gap: 4, padding: 12, borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  picture: { position: 'absolute', right: -6, bottom: -6, opacity: 0.14 },
  value: { fontSize: 16, lineHeight: 22, fontWeight: '600' },
}));
