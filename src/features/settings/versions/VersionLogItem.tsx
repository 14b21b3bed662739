/*
 * Draws one release in the version list: number, date and, if there is one, a summary folded to
 * two lines. Whether the row can be pressed depends on changeLog alone, and a press hands the
 * whole release back through onOpenManual, so the row itself knows nothing of navigation.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { ExpandableText } from '#/components/text/ExpandableText';
import type { Release } from './releases';
import { formatReleaseDate } from './versionTexts';

interface Props {
  item: Release;
  /** Called for releases that come with a manual. */
  onOpenManual: (item: Release) => void;
}

export function VersionLogItem({ item, onOpenManual }: Props) {
  const s = useStyles();
  const colors = useColors();
  const { versionNo, releaseDate, summary, changeLog } = item;
  // Built once because both kinds of row below show the same text; they differ just in what
  // surrounds it.
  const content = (
    <View style={s.flex1}>
      <Text style={[s.fontTitle16, s.fontBold]}>{versionNo}</Text>
      <Text style={s.date}>{formatReleaseDate(releaseDate)}</Text>
      {summary && <ExpandableText content={summary} numberOfLines={2} style={s.summary} />}
    </View>
  );
  // A release with a changeLog gets a touchable row and an arrow. One whose changeLog is absent or
  // empty gets a plain View with the same style, so the texts line up and a press does nothing.
  return (
    <>
      {changeLog ? (
        <KivTouchableOpacity activeOpacity={0.7} style={s.release} onPress={() => onOpenManual(item)}>
          {content}
          <Picture source={ChevronRight} size={16} color={colors.text3} />
        </KivTouchableOpacity>
      ) : (
        <View style={s.release}>{content}</View>
      )}
      <View style={s.divider} />
    </>
  );
}

const useStyles = makeStyles((c) => ({
  release: { width: '100%', padding: 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  date: { marginTop: 2, fontSize: 12, lineHeight: 18, color: c.text2 },
  summary: { marginTop: 6, fontSize: 14, lineHeight: 20, color: c.text },
  divider: { height: 1, marginHorizontal: 12, backgroundColor: c.line },
}));
