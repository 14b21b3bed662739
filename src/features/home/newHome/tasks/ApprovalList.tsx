/*
 * Draws the approvals that wait in the task section of the home: a tip bar, up to four rows and a
 * button that opens the approval mini app. It keeps no state of its own; both press handlers come
 * from the caller and go on to each row unchanged. The placeholder repeats the tip bar, the rows
 * and the foot with the same styles, so that the page moves little when the list takes its place.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles, useColors } from '#/components/styles';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { t } from '#/i18n/i18n';
import { ma_from_page_enum, mobile_approval_ma_uuid } from '#/shell/miniApps';
import { ApprovalItem } from './ApprovalItem';
import type { Approval } from './taskService';

/**
 * Shared by the list and its placeholder. Of five approvals the fifth comes into view only when
 * one before it leaves the list.
 */
const SHOWN = 4;

interface Props {
  list?: readonly Approval[] | null;
  /**
   * The dashboard gives an async function here: after a refusal its promise settles only when the
   * list has loaded again.
   */
  onApproveClick: (item: Approval) => Promise<void> | void;
  onDetailClick: (item: Approval) => void;
}

const openAll = () =>
  jumpToMiniAppFunc(
    { fromPage: ma_from_page_enum.HomeView, uuid: mobile_approval_ma_uuid, path: '/home' },
    null,
    false,
  );

/** The first approvals that wait, and the way to all of them. */
export function ApprovalList({ list, onApproveClick, onDetailClick }: Props) {
  const s = useStyles();
  const colors = useColors();
  // Null, undefined and an empty list draw nothing, not even the tip bar. The hooks must stay
  // above this return, since React needs the same hooks on each render, also when the last
  // approval goes.
  if (!list?.length) return null;
  return (
    <>
      <TipBar />
      {list.slice(0, SHOWN).map((item, place) => (
        <Fragment key={item.processId ?? place}>
          {place > 0 && <View style={s.divider} />}
          <ApprovalItem item={item} onApprove={onApproveClick} onDetail={onDetailClick} />
        </Fragment>
      ))}
      <KivTouchableOpacity style={s.more} onPress={openAll}>
        <Text style={s.fontSubtitle14}>{t('viewMore')}</Text>
        <Picture source={ChevronRight} size={14} color={colors.text3} />
      </KivTouchableOpacity>
    </>
  );
}

function TipBar() {
  const s = useStyles();
  return (
    <View style={s.tips}>
      <Text style={s.tag}>{t('tips')}</Text>
      <View style={s.stroke} />
      <Text numberOfLines={1} style={[s.fontSubtitle12, s.flex1]}>
        {t('dearUserHandleTasks')}
      </Text>
    </View>
  );
}

/** The room of the list while it is on its way. */
export function ApprovalPlaceholder() {
  const s = useStyles();
  return (
    <View aria-busy>
      <TipBar />
      {Array.from({ length: SHOWN }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are alike and never move
        <View key={place} style={[s.waiting, place > 0 && s.borderT_lightGray]}>
          <PlaceholderBlock style={s.img20} />
          <PlaceholderBlock style={s.name} />
          <View style={s.flex1} />
          <PlaceholderBlock style={s.button} />
        </View>
      ))}
      <View style={s.more} />
    </View>
  );
}

/**
 * The heights of the placeholder add up from here: 40 for the tips, 4 × 60 for the rows and 44 for
 * the foot, 324 in all. Changing one of them shifts what stands below while loading.
 */
const useStyles = makeStyles((c) => ({
  tips: {
    height: 40,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  tag: {
    paddingHorizontal: 4,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '500',
    borderRadius: 2,
    color: c.noticeText,
    backgroundColor: c.noticeTint,
  },
  stroke: { width: 1, height: 12, backgroundColor: c.outline },
  divider: { height: 1, marginLeft: 44, backgroundColor: c.line },
  more: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  waiting: { height: 60, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { width: '40%', height: 16 },
  button: { width: 76, height: 32 },
}));
