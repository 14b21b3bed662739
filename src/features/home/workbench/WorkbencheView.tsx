/*
 * Puts the home's own tools above the full list of tools and switches both between opening and
 * editing. The edit itself lives in useWorkbench: this page passes its tools down and sends
 * presses, sorting, cancel and save back to it. Its own state is just whether a tool is being
 * dragged, which stops the page from scrolling under the finger. Until there are tools, Missing
 * takes the place of the upper card.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { useSystemBack } from '#/shell/useSystemBack';
import { openMenu } from '../classic/openMenu';
import { EditButton } from '../EditButton';
import { MenuError, MenuPlaceholder } from '../MenuSection';
import { AllTools } from './AllTools';
import { SortableTools } from './SortableTools';
import { isAmong } from './tools';
import { useWorkbench } from './useWorkbench';

/** Inside the cards, at the left and right. */
const PADDING = 16;

/**
 * Shared by the first drawing and the reload button of Missing.
 */
const load = () => dispatch({ type: 'PowerInfo/queryUsualPower' });

/** The tools that the home shows, to be chosen and put in order, and all others by group. */
export default function WorkbencheView() {
  const s = useStyles();
  const bench = useWorkbench();
  // Missing tools and an empty list are different cases: without a list Missing is drawn, while an
  // empty one still gets the card with its heading and edit button.
  const { isEditing, tools } = bench;
  const [isDragging, setDragging] = useState(false);
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  const { width } = useWindowDimensions();
  const isWide = useColumns() > 1;
  const columns = isWide ? 10 : 5;
  // The same edge goes into the padding of the cards and into the width for SortableTools. If
  // px2dp left numbers as they are, a window of 390 would give 390 - 2 * (12 + 16) = 334, or 66.8
  // for each of five columns.
  const edge = isWide ? 24 : 12;

  useEffect(() => void load(), []);
  // Runs each time the page gets the focus, not just at first. The steady callback keeps it from
  // running again after every drawing.
  useFocusEffect(useCallback(() => void dispatch({ type: 'Common/clearSmartComfortInfo' }), []));
  /** While editing, the way back is the button that stands in its place. */
  const goBack = () => {
    // Answers true when there was an edit to cancel, and false when the press wasn't used here.
    if (isEditing) bench.cancel();
    return isEditing;
  };
  useSystemBack(goBack);

  // While editing, cancel takes the place of the left icon, and save stays disabled until the
  // bench allows it.
  const bar = isEditing
    ? {
        title: t('manageTools'),
        hideLeftIcon: true,
        leftCon: (
          <KivButton
            key="cancel"
            kind="words"
            title={t('cancel')}
            contentContainerStyle={s.barButton}
            textStyle={s.fontTitle16}
            onPress={bench.cancel}
          />
        ),
        rightCon: (
          <KivButton
            key="save"
            kind="words"
            title={t('save')}
            disabled={!bench.canSave}
            contentContainerStyle={s.barButton}
            onPress={() => void bench.save()}
          />
        ),
      }
    : { title: t('workbench'), titlePosition: 'left' as const };

  return (
    <PageContainer {...bar} hasBottomTabBar style={s.bgColorGray}>
      <ScrollView scrollEnabled={!isDragging} showsVerticalScrollIndicator={false}>
        <View style={[s.cards, { paddingHorizontal: px2dp(edge) }]}>
          {tools ? (
            <View style={s.card}>
              <Head hint={t(bench.hint)} onEdit={isEditing ? undefined : bench.edit} />
              {tools.length > 0 && (
                <SortableTools
                  tools={tools}
                  columns={columns}
                  width={width - 2 * (px2dp(edge) + px2dp(PADDING))}
                  isEditing={isEditing}
                  onPress={isEditing ? bench.remove : openMenu}
                  onSort={bench.sort}
                  onDrag={setDragging}
                />
              )}
            </View>
          ) : (
            <Missing />
          )}
          <AllTools
            columns={columns}
            badgeOf={isEditing ? (menu) => (isAmong(tools ?? [], menu) ? 'remove' : 'add') : undefined}
            onPress={isEditing ? bench.toggle : openMenu}
          />
        </View>
        <View style={{ height: bottomBarHeight }} />
      </ScrollView>
    </PageContainer>
  );
}

/** The tools are on their way, or could not be loaded. */
function Missing() {
  const s = useStyles();
  // This is drawn only without tools, so a finished load means that it failed, and an unfinished
  // one that they may still come.
  const isLoaded = useSelect((state) => state.PowerInfo.usualPowerLoaded);
  if (!isLoaded) return <MenuPlaceholder style={s.missing} />;
  return <MenuError title={t('homeApplications')} style={s.missing} onReload={load} />;
}

/**
 * While editing, onEdit is left out and the edit button goes with it.
 */
function Head({ hint, onEdit }: { hint: string; onEdit?: () => void }) {
  const s = useStyles();
  return (
    <View style={s.head}>
      <Text role="heading" aria-level={2} style={s.title}>
        {t('homeApplications')}
      </Text>
      <Text numberOfLines={1} style={[s.flex1, s.fontSubtitle12]}>
        {hint}
      </Text>
      {onEdit && <EditButton onPress={onEdit} />}
    </View>
  );
}

/**
 * The card's padding and the width given to SortableTools both rest on PADDING. If only one
 * changed, the rows would no longer fit the card.
 */
const useStyles = makeStyles((c) => ({
  barButton: { height: 44, paddingHorizontal: 12 },
  cards: { paddingVertical: 12, gap: 12 },
  card: { padding: PADDING, gap: 12, borderRadius: 12, backgroundColor: c.card },
  missing: { minHeight: 200, borderRadius: 12 },
  head: { height: 24, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
}));
