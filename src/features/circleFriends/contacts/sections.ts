import type { ContactSection } from '#/components/common/Contact';
import type { Friend, FriendGroup } from './records';

/** The friends under their letters, in the order in which these first appear. */
export function generateSection(groups: readonly FriendGroup[]): Array<ContactSection<Friend>> {
  const sections = new Map<string, Friend[]>();
  for (const { group, qyInfoList } of groups) {
    const letter = group?.toUpperCase() ?? '';
    const friends = sections.get(letter) ?? [];
    friends.push(...(qyInfoList ?? []));
    sections.set(letter, friends);
  }
  return [...sections].map(([group, data]) => ({ group, data }));
}
