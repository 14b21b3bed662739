/*
 * Lays out one filed paper from what the caller passes: its state and subject, groups of facts,
 * and sections such as photos. Until `paper` is there it shows placeholders, or an error with a
 * way to load again. With more than one column, facts and sections stand side by side as cards,
 * otherwise below one another. The state picks icon and colour, and together with the approval it
 * decides what stands at the foot.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { Picture } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { type Fact, Facts } from '#/components/text/Facts';
import { useColumns } from '#/components/useColumns';
import { type ApprovalTarget, toMobileApprovalDetail } from '#/features/miniapp/toMobileApprovalDetail';
import { t } from '#/i18n/i18n';
import { lookOf, type PaperState } from './paperStates';

interface PaperSection {
  title: string;
  content: ReactNode;
}

/** What a paper opens with. */
export interface PaperProps extends Pick<Props, 'approval'> {
  formNum: string;
}

interface Props {
  title: string;
  /** None until it has come. */
  paper?: {
    state: PaperState | undefined;
    /**
     * Without it the whole line is left out, icon included, and the subject comes first.
     */
    stateName?: string;
    /** What it is about, in a few words. */
    subject?: string;
    /** What belongs together stands together. */
    facts: ReadonlyArray<readonly Fact[]>;
    /** Photos and the like; beside the facts where there is room. */
    sections: ReadonlyArray<PaperSection | false>;
  };
  /** Tells why it was refused. */
  approval?: ApprovalTarget;
  /**
   * Counts only while there is no `paper`: one that is already shown stays when a later load
   * fails.
   */
  isFailed: boolean;
  onReload: () => void;
  /** What can be done, at the foot of the page. */
  foot?: ReactNode;
}

/** A filed paper in full. */
export function PaperPage({ title, paper, approval, isFailed, onReload, foot: ownFoot }: Props) {
  const s = useStyles();
  const colors = useColors();
  const isWide = useColumns() > 1;
  const band = [s.band, isWide && s.card];
  // The hooks stand above this early return because React needs them in the same order on every
  // render, with a paper or without.
  if (!paper)
    return (
      <PageContainer title={title} style={s.bgColorGray}>
        {isFailed ? <ErrorState onReload={onReload} /> : <PlaceholderRows count={4} />}
      </PageContainer>
    );
  const { icon, color } = lookOf(paper.state);
  // A refused paper gets the button to its approval in place of the caller's foot, not beside it.
  // Without an `instanceId` there is no approval to open, so the caller's foot stays.
  const foot =
    paper.state === 'rejected' && approval?.instanceId ? (
      <FootButton isSecond title={t('viewProcess')} onPress={() => toMobileApprovalDetail(approval)} />
    ) : (
      ownFoot
    );
  // Zero is a value, a missing one isn't. A group with the values undefined and 0 is kept, while
  // one with undefined alone is dropped together with its band, which would otherwise stand there
  // empty.
  const hasFacts = (facts: readonly Fact[]) => facts.some(([, value]) => value || value === 0);
  // A group is keyed by the label of its first fact and a section by its title, so these must
  // differ within one paper. A section given as `false` draws nothing, which lets callers write a
  // condition in its place.
  return (
    <PageContainer title={title} style={foot ? s.footed : s.bgColorGray}>
      <ScrollView style={s.flex1} contentContainerStyle={[s.page, isWide && s.wide]}>
        <View style={[s.column, isWide && s.main]}>
          <View style={band}>
            {paper.stateName && (
              <View style={s.state}>
                <Picture source={icon} size={20} color={colors[color]} />
                <Text role="heading" style={[s.stateWord, { color: colors[color] }]}>
                  {paper.stateName}
                </Text>
              </View>
            )}
            <Text selectable style={s.subject}>
              {paper.subject}
            </Text>
          </View>
          {paper.facts.filter(hasFacts).map((facts) => (
            <View key={facts[0]?.[0]} style={band}>
              <Facts facts={facts} isWide={isWide} />
            </View>
          ))}
        </View>
        <View style={[s.column, isWide && s.side]}>
          {paper.sections.map(
            (section) =>
              section && (
                <View key={section.title} style={[band, s.section]}>
                  <Text role="heading" style={s.heading}>
                    {section.title}
                  </Text>
                  {section.content}
                </View>
              ),
          )}
        </View>
      </ScrollView>
      {foot}
    </PageContainer>
  );
}

/**
 * On a wide page the side column keeps its 400 and the main one takes the rest: of 1000, the
 * padding takes 2 × 24 and the gap 16, which leaves 536 for the facts. `footed` has no padding
 * below, so the foot reaches the edge of the container.
 */
const useStyles = makeStyles((c) => ({
  footed: { paddingBottom: 0, backgroundColor: c.page },
  page: { gap: 12, paddingBottom: 24 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, padding: 24 },
  column: { gap: 12 },
  main: { flex: 1, minWidth: 0, gap: 16 },
  side: { width: 400, gap: 16 },
  band: { padding: 12, backgroundColor: c.card },
  card: { borderRadius: 8 },
  section: { gap: 12 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  stateWord: { fontSize: 18, lineHeight: 26, fontWeight: '500' },
  subject: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  heading: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
}));
