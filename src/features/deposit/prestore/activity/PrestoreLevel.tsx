/*
 * Lets the user pick one of an activity's grades and hands its index back to whoever opened the
 * page. The choice lives in local state while the user taps about; only the confirm button passes
 * it to the caller's callback and then pops the page, so leaving in another way tells the caller
 * nothing.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { PrestoreGrade } from '../prestoreRecords';
import { GradeChoice } from './GradeChoice';

interface Props {
  gradeList: readonly PrestoreGrade[];
  /** The place of the one that was chosen before. */
  selectLevelItemIndex?: number;
  /**
   * Gets a place in `gradeList`, not a grade's id, so the caller must look it up in the same list.
   */
  selectGradeIndex?: (index: number) => void;
}

/** How much a customer pays ahead. */
export default function PrestoreLevel({ gradeList, selectLevelItemIndex = 0, selectGradeIndex }: Props) {
  const s = useStyles();
  // The prop gives just the first value: a later change of it doesn't move the choice.
  const [chosen, setChosen] = useState(selectLevelItemIndex);
  function submit(): void {
    selectGradeIndex?.(chosen);
    Actions.pop();
  }
  return (
    <PageContainer title={t('prestoreGrades')} style={s.page}>
      <ScrollView style={s.flex1} contentContainerStyle={[s.formWidth, s.grades]}>
        <GradeChoice grades={gradeList} chosen={chosen} onChoose={setChosen} />
      </ScrollView>
      <FootButton title={t('confirm')} onPress={submit} />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  grades: { padding: 12 },
}));
