/*
 * Draws the dark box that confirms a submission, with a title above a line such as "2/5" between
 * its translated prefix and suffix.
 */
import SuccessIcon from 'lucide-react-native/icons/circle-check';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  /**
   * A missing or empty title falls back to the common success text.
   */
  title?: string;
  /**
   * Both numbers become 1 when missing, so a single recording reads "1/1"; a 0 is kept and shown
   * as it is.
   */
  progressCurrent?: number;
  progressTotal?: number;
}

/** Says that a recording was handed in, and how many scenes are done. */
export function SimulationSuccessTip({ title, progressCurrent = 1, progressTotal = 1 }: Props) {
  const s = useStyles();
  return (
    <View style={s.box}>
      <View style={s.head}>
        <Picture source={SuccessIcon} size={22} color="#21D99B" />
        <Text style={s.title}>{title || t('submitSuccess')}</Text>
      </View>
      <Text style={s.fontWhite14}>
        {t('completedPrefix')}
        <Text style={s.progress}>{`${progressCurrent}/${progressTotal}`}</Text>
        {t('sceneSuffix')}
      </Text>
    </View>
  );
}

/**
 * The colours are fixed and take nothing from the theme, as the box is dark in either one.
 */
const useStyles = makeStyles(() => ({
  box: {
    paddingVertical: 20,
    paddingHorizontal: 28,
    gap: 8,
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: 'white' },
  progress: { color: '#FF6B57' },
}));
