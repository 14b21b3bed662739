import Ban from 'lucide-react-native/icons/ban';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Clock from 'lucide-react-native/icons/clock';
import type { TagLook } from '#/features/approvals/StateTag';

/** How a filed paper stands. */
export type PaperState = 'pending' | 'completed' | 'rejected' | 'voided';

const looks: Readonly<Record<PaperState, TagLook>> = {
  pending: { icon: Clock, color: 'attentionText', ground: 'attentionTint' },
  completed: { icon: CircleCheck, color: 'doneText', ground: 'doneTint' },
  rejected: { icon: CircleAlert, color: 'text2', ground: 'field' },
  voided: { icon: Ban, color: 'deep', ground: 'tint' },
};

/** A state that isn't known looks like one that needs a second look. */
export const lookOf = (state: PaperState | undefined): TagLook => looks[state ?? 'rejected'];
