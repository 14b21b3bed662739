/*
 * Draws the dark head of the portrait: the avatar, the name of the source as heading, where the
 * customer lives and, in a strip below, what they can spend. The source decides what is told: with
 * `ZZQK` the age is added and the strip goes, with `ZZYY` the region goes.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { type FollowUpRecord, SexEnum, SourceTypeEnum } from '../../followUpRecords';
import { Avatar } from '../Avatar';
import { getAge, getBuyPower } from '../customerCodes';

const { ZZQK, ZZYY } = SourceTypeEnum;

/**
 * Empty parts are dropped before joining, so no separator is left over. For `ZZQK`, age "2", a
 * province and a city give "age · province city"; without a region the age stands alone, and with
 * neither the result is an empty text, which the card leaves out.
 */
function whereTheyLive({ sourceType, age, provinceName, cityName, areaName, streetName }: FollowUpRecord): string {
  const region = [provinceName, cityName, areaName, streetName].filter(Boolean).join(' ');
  return [sourceType === ZZQK && age && getAge(age), region].filter(Boolean).join(' · ');
}

/** Where the customer was found, and who they are at a glance. */
export function TopCard({ record, title }: { record: FollowUpRecord; title?: string }) {
  const s = useStyles();
  // The default stands in for undefined only; a null stays null and counts as unknown below.
  const { sex = '', sourceType, buyPower, isLoginVexaMini } = record;
  const home = whereTheyLive(record);
  // The avatar gets a white ring when the sex is neither of the two known codes.
  const isKnown = sex === SexEnum.female || sex === SexEnum.male;
  return (
    <View style={s.card}>
      <GradientGround to="corner" colors={['#4A403C', '#302E2E']} />
      <View style={s.head}>
        <Avatar sex={sex} size={64} style={!isKnown && s.ring} />
        <View style={s.line}>
          {isLoginVexaMini && <View style={s.balance} />}
          <Text role="heading" numberOfLines={1} style={s.title}>
            {title}
          </Text>
          {isLoginVexaMini && <Picture source={BadgeCheck} size={20} color={GOLD} />}
        </View>
        {home && sourceType !== ZZYY ? <Text style={s.words}>{home}</Text> : null}
      </View>
      {buyPower && sourceType !== ZZQK ? (
        <View style={s.strip}>
          <Text numberOfLines={2} style={s.words}>
            {t('purchasePowerDescription') + getBuyPower(buyPower)}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * Declared below the component that uses it, which works because it is read only when rendering,
 * after the module has run.
 */
const GOLD = '#F2CF7A';
/**
 * `balance` is as wide as the badge is large, 20, so the title stays in the middle between them.
 * White is fixed, as the ground has the same dark colours in every theme.
 */
const useStyles = makeStyles(() => ({
  card: { width: '100%', minHeight: 176, justifyContent: 'center', overflow: 'hidden' },
  head: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 16 },
  ring: { borderWidth: 2, borderColor: '#FFFFFF' },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  balance: { width: 20 },
  title: { flexShrink: 1, fontSize: 18, lineHeight: 26, fontWeight: '600', color: '#FFFFFF' },
  words: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#FFFFFF' },
  strip: { paddingVertical: 10, paddingHorizontal: 16, backgroundColor: 'rgba(255,255,255,0.12)' },
}));
