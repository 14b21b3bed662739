/*
 * Loads an activity by its code, lets the staff member choose a grade, and leads on to an order or
 * to sharing. The loaded details are laid over the list's record, and everything below the loading
 * state reads that merged object. The chosen grade is kept as an index, which the grade page and
 * the order page get along with their data. The range sheet, the source picker and the share layer
 * hang on one layer state, so at most one of them shows.
 */
import Share2 from 'lucide-react-native/icons/share-2';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { ChoiceRow } from '#/components/form/FormRow';
import { Picture } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { isTovrinTenant } from '#/i18n/tenant';
import { Actions } from '#/shell/Actions';
import { askWhoPays } from '../../askWhoPays';
import { mayTakeMoney } from '../../mayTakeMoney';
import { CustomerSourcePicker } from '../CustomerSourcePicker';
import { gradeText } from '../gradeText';
import { PrestorePicture } from '../PrestorePicture';
import type { PrestoreActivity, ShareSource } from '../prestoreRecords';
import { getActivityDetails } from '../prestoreService';
import { ActivityShare } from './ActivityShare';
import { isToCome, periodOf } from './activityTime';
import { GradeChoice, termsOf } from './GradeChoice';
import { RangeSheet } from './RangeSheet';

/**
 * Undefined stands for no layer at all, which is what close sets.
 */
type Layer = 'range' | 'source' | 'share';

interface Props extends ShareSource {
  code: string;
  /** The list's record: name and days may stand only there. */
  activity?: PrestoreActivity;
}

/** An activity under which customers pay ahead: how much, and for what. */
export default function ActivityDetails({ code, activity, ...shareSourceInfo }: Props) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const { detail: loaded, isFailed, load } = useDetail(() => getActivityDetails({ code }), 'requestFailed', 2000);
  // Stays undefined until the details arrive, even if the list's record is there. Afterwards a key
  // in the answer wins, also when its value is null; keys that it lacks keep the list's value.
  const detail = loaded && { ...activity, ...loaded };
  // A position in gradeList, starting with the first grade. On narrow screens the setter itself
  // goes to the grade page, so a choice made there changes this state.
  const [selectLevelItemIndex, selectGradeIndex] = useState(0);
  const [layer, setLayer] = useState<Layer>();
  const [selectedSource, setSelectedSource] = useState<string>();
  const close = () => setLayer(undefined);

  // Must stay below the hooks, since React needs the same hooks in the same order on each render.
  if (!detail) {
    return (
      <PageContainer title={t('prestoreActivity')} style={s.bgColorGray}>
        {isFailed ? <ErrorState onReload={() => void load()} /> : <PlaceholderRows count={4} />}
      </PageContainer>
    );
  }
  // With no grades, the grade is undefined: a narrow page leaves out the grade row, and the button
  // for paying is disabled.
  const gradeList = detail.gradeList ?? [];
  const grade = gradeList[selectLevelItemIndex];
  // Empty for other tenants and for activities without sources. The share button then skips the
  // picker and goes straight to the share layer.
  const sources = (isTovrinTenant() && detail.activitySourceList) || [];

  const registerCustom = () => {
    // The check shows its own message when it refuses, so returning silently is enough. It comes
    // before the question who pays, so nobody is asked in vain.
    if (!mayTakeMoney({ isPrestore: true })) return;
    // The order page gets the merged details and the index, not the grade, so both must belong to
    // the same gradeList.
    askWhoPays((customerPin) =>
      Actions.replace({
        routeName: 'PrestoreSubmitOrder',
        props: { activityDetails: detail, selectLevelItemIndex, code, customerPin },
      }),
    );
  };
  // Shared by both layouts. The range row is missing only without a store list: an empty list
  // still gives a row, with a count of 0.
  const facts = (
    <View style={[s.band, isWide && s.card]}>
      <View style={s.head}>
        <PrestorePicture />
        <View style={s.words}>
          <Text role="heading" style={s.name}>
            {detail.name}
          </Text>
          <Text style={s.fontSubtitle14}>{periodOf(detail)}</Text>
        </View>
      </View>
      {detail.storeNameList && (
        <ChoiceRow
          isLast
          label={t('activityRange')}
          value={t('activityStoreCount', { count: detail.storeNameList.length })}
          onPress={() => setLayer('range')}
        />
      )}
    </View>
  );
  // With more than one column, the facts stand in a side column and the grades are chosen right
  // here. With one column, a row shows the chosen grade and opens a page for changing it.
  return (
    <PageContainer title={t('prestoreActivity')} style={s.page}>
      <ScrollView style={s.flex1} contentContainerStyle={isWide ? s.wide : s.bands}>
        {isWide ? <View style={s.side}>{facts}</View> : facts}
        {isWide ? (
          <View style={[s.main, s.grades]}>
            <Text role="heading" style={s.heading}>
              {t('prestoreGrades')}
            </Text>
            <GradeChoice grades={gradeList} chosen={selectLevelItemIndex} onChoose={selectGradeIndex} />
          </View>
        ) : (
          grade && (
            <View style={s.band}>
              <ChoiceRow
                isLast
                label={t('prestoreGrades')}
                value={`${gradeText(grade)}\n${termsOf(grade)}`}
                onPress={() =>
                  Actions.push({
                    routeName: 'PrestorePrestoreLevel',
                    props: { gradeList, selectLevelItemIndex, selectGradeIndex },
                  })
                }
              />
            </View>
          )
        )}
      </ScrollView>
      <FootButton
        title={t('prestoreNow')}
        disabled={!grade || isToCome(detail)}
        isNarrow={!isWide}
        onPress={registerCustom}
      >
        <KivTouchableOpacity
          role="button"
          timeOut={500}
          style={s.share}
          onPress={() => setLayer(sources.length ? 'source' : 'share')}
        >
          <Picture source={Share2} size={20} />
          <Text style={s.fontTitle12}>{t('sharePrestore')}</Text>
        </KivTouchableOpacity>
      </FootButton>
      <RangeSheet activity={detail} visible={layer === 'range'} onClose={close} />
      {layer === 'source' && (
        <CustomerSourcePicker
          list={sources}
          onCancel={close}
          onConfirm={(source) => {
            // The source is kept apart from the layer because the picker is unmounted as soon as
            // the layer becomes share, and ActivityShare still needs it.
            setSelectedSource(source);
            setLayer('share');
          }}
        />
      )}
      {layer === 'share' && (
        <ActivityShare activity={detail} activitySource={selectedSource} {...shareSourceInfo} onHide={close} />
      )}
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  bands: { gap: 12, paddingBottom: 24 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, padding: 24 },
  side: { width: 400 },
  main: { flex: 1, minWidth: 0 },
  band: { backgroundColor: c.card },
  card: { borderRadius: 8, overflow: 'hidden' },
  head: { flexDirection: 'row', gap: 12, padding: 12 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  name: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  grades: { gap: 12, padding: 16, borderRadius: 8, backgroundColor: c.card },
  heading: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  share: { minWidth: 48, height: 48, alignItems: 'center', justifyContent: 'center', gap: 2 },
}));
