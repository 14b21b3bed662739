/*
 * Loads all friends of one kind at once and shows them in sections by letter, below the activity
 * summary. The answer passes through generateSection, which merges its groups, and then to
 * Contact, which gets the heights of rows and header up front. Until there is an answer
 * placeholders show; a failure shows a state from which load can be run again.
 */
import { useMemo } from 'react';
import { Contact, type ContactSection } from '#/components/list/Contact';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { useDetail } from '#/components/page/useDetail';
import { px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ActivitySummary, SUMMARY } from './ActivitySummary';
import { getContact } from './circleService';
import { FRIEND_ROW, FriendRow, LETTERS } from './FriendRow';
import type { Friend, FriendGroup } from './friendRecords';

/** The friends under their letters, in the order in which these first appear. */
export function generateSection(groups: readonly FriendGroup[]): Array<ContactSection<Friend>> {
  const sections = new Map<string, Friend[]>();
  for (const { group, qyInfoList } of groups) {
    // Case is ignored and a missing letter becomes "". Groups a: [x], B: [y], A: [z] give A: [x,
    // z] and B: [y], as a Map keeps the place of a key that is set again.
    const letter = group?.toUpperCase() ?? '';
    const friends = sections.get(letter) ?? [];
    friends.push(...(qyInfoList ?? []));
    sections.set(letter, friends);
  }
  return [...sections].map(([group, data]) => ({ group, data }));
}

interface Props {
  isRec: boolean;
  /** The friend who shows beside the list. */
  openedId?: string;
  onOpen: (friend: Friend) => void;
  onCall: (friend: Friend) => void;
}

/** All friends of one kind, under the letters of their names. */
export function FriendList({ isRec, openedId, onOpen, onCall }: Props) {
  const { detail, isFailed, load } = useDetail(
    async () => {
      const { data, ...answer } = await getContact(isRec);
      // An answer without data becomes {}, so it leads to the empty list below; left undefined,
      // detail would keep the placeholders showing.
      return { ...answer, data: data ?? {} };
    },
    'systemErrorPleaseTryAgainLater',
    2000,
  );
  // Tied to detail, so the sections stay the same array when only openedId or a callback changes.
  const sections = useMemo(() => generateSection(detail?.qyGroupList ?? []), [detail]);
  if (isFailed) return <ErrorState onReload={() => void load()} />;
  if (!detail) return <PlaceholderRows />;
  const summary = <ActivitySummary activity={detail.qyActiveData ?? {}} />;
  if (!sections.length)
    return (
      <>
        {summary}
        <ListEmptyImage type={ListEmptyImage.ImgType[3]} text={t('noCircleFriends')} />
      </>
    );
  return (
    <Contact
      sections={sections}
      ItemHeight={px2dp(FRIEND_ROW)}
      pyContentStyle={{ width: LETTERS }}
      pyStyles={{ fontSize: 12 }}
      ListHeaderComponent={summary}
      ListHeaderComponentHeight={px2dp(SUMMARY)}
      renderItem={({ item }) => (
        <FriendRow friend={item} isOpen={item.qyId === openedId} onOpen={onOpen} onCall={onCall} />
      )}
    />
  );
}
