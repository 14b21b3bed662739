/*
 * Draws one record as a card that can be pressed as a whole: a title and date above, and below a
 * line the code beside a hint that details follow. It holds no state; the caller supplies texts
 * ready to show and decides in `onOpen` where a press leads.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  /**
   * Without a title its line is still rendered, just with no words in it.
   */
  title?: string;
  date: string;
  code: string;
  onOpen: () => void;
}

/** A record among others, with a way to its details. */
export function RecordCard({ title, date, code, onOpen }: Props) {
  const s = useStyles();
  const { text3 } = useColors();
  return (
    <KivTouchableOpacity style={s.card} onPress={onOpen}>
      <Text numberOfLines={1} style={[s.fontTitle18, s.fontMedium]}>
        {title}
      </Text>
      <Text style={s.fontSubtitle12}>{date}</Text>
      <View style={s.foot}>
        <Text numberOfLines={1} style={s.code}>
          {code}
        </Text>
        <View style={s.rowJustifyLeftCenter}>
          <Text style={s.fontTitle14}>{t('viewDetails')}</Text>
          <Picture source={ChevronRight} size={16} color={text3} />
        </View>
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * The foot has a height of at least 44 of its own, so the card needs no bottom padding.
 * `flexShrink` lets a long code give way to the details hint beside it.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, paddingBottom: 0, gap: 6, borderRadius: 8, backgroundColor: c.card },
  foot: {
    minHeight: 44,
    marginTop: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  code: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.text2 },
}));
