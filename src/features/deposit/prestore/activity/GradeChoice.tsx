/*
 * Shows an activity's grades as a radio group, each with its title, terms and price. The choice
 * lives with the caller: a press only reports an index, and the mark moves when chosen comes back
 * changed. termsOf is exported so that the details page can word a grade the same way.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { numberFixTwo } from '#/shell/utils/amounts';
import { gradeText, quotaText } from '../gradeText';
import type { PrestoreGrade } from '../prestoreRecords';

/**
 * Filtering before joining keeps the dot from standing alone. With a quota text and a limit of 3
 * both parts appear; a limit of 0 or none leaves just the quota text, and with neither the result
 * is empty.
 */
export const termsOf = (grade: PrestoreGrade): string =>
  [quotaText(grade), grade.singleLimit && t('prestoreLimit', [grade.singleLimit])].filter(Boolean).join(' · ');

interface Props {
  grades: readonly PrestoreGrade[];
  /**
   * A position in grades, not an id. An index outside the list leaves every grade unchecked.
   */
  chosen: number;
  onChoose: (index: number) => void;
}

/** The amounts that an activity offers, one of them chosen. */
export function GradeChoice({ grades, chosen, onChoose }: Props) {
  const s = useStyles();
  return (
    <View role="radiogroup" aria-label={t('prestoreGrades')} style={s.grades}>
      {grades.map((grade, at) => (
        <KivTouchableOpacity
          key={grade.id}
          role="radio"
          aria-checked={at === chosen}
          isNeedTimeOut={false}
          style={[s.grade, at === chosen && s.chosen]}
          onPress={() => onChoose(at)}
        >
          <View style={s.words}>
            <Text style={[s.title, at === chosen && s.chosenWord]}>{gradeText(grade)}</Text>
            <Text style={s.fontSubtitle14}>{termsOf(grade)}</Text>
          </View>
          <Price amount={numberFixTwo(grade.depositAmount)} />
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  grades: { gap: 12 },
  grade: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: c.line,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  chosen: { borderColor: c.action, backgroundColor: c.tint },
  words: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
  chosenWord: { color: c.deep },
}));
