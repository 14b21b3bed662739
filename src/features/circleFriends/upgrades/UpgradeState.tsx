/*
 * Turns the status number of an application into a tag with an icon, colours and a translated
 * text. The component only looks the number up in `looks`, so a further state needs an entry there
 * and no new branch.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import { LookTag, type TagLook } from '#/features/approvals/StateTag';
import { type MessageKey, t } from '#/i18n/i18n';
import { circleUpgradStatusEnum as STATUS } from '#/shell/enums';

/**
 * Shared by the three states that end in a refusal; they differ in their text alone.
 */
const refused = { icon: CircleX, color: 'deep', ground: 'tint' } as const;

/**
 * `Partial` gives the look-up the type `undefined` for unlisted numbers, which makes the compiler
 * insist on the check in the component.
 */
const looks: Readonly<Partial<Record<number, TagLook & { text: MessageKey }>>> = {
  [STATUS.fillInfo]: { icon: Clock, color: 'attentionText', ground: 'attentionTint', text: 'pending' },
  [STATUS.recommenderReject]: { ...refused, text: 'rejectedApproval' },
  [STATUS.superiorChecking]: { icon: Clock, color: 'text2', ground: 'field', text: 'superiorApprovalInProgress' },
  [STATUS.flowResolved]: { icon: CircleCheck, color: 'doneText', ground: 'doneTint', text: 'approved' },
  [STATUS.flowReject]: { ...refused, text: 'notApproved' },
  [STATUS.flowUnPass]: { ...refused, text: 'notApproved' },
};

/** How an application stands; nothing for a state that isn't known here. */
export function UpgradeState({ applyStatus = 0 }: { applyStatus?: number }) {
  const look = looks[applyStatus];
  return look ? <LookTag look={look} name={t(look.text)} /> : null;
}
