/*
 * Lets the user pick at most one group and hands its id to the owner. The pick is local state, but
 * the row marks, the main button and `join` go by `chosen`, which is looked up in the current list
 * on each render. Both `join` and `close` drop the pick, yet only `close` calls `onClose`, so
 * after a join the owner has to set `visible` to false itself.
 */
import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { Picture } from '#/components/images/Picture';
import { PageFoot } from '#/components/page/PageFoot';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { MOST_GROUPS } from './collectionConstants';
import type { CollectionGroup } from './productCollectService';

interface Props {
  visible: boolean;
  /**
   * Left out, it gives no rows and also bars creating a group; an empty list gives no rows but
   * allows it.
   */
  groupList?: readonly CollectionGroup[];
  onClose: () => void;
  /** Opens the panel that names a new group. */
  showCreatNewGroupDialog: () => void;
  /**
   * Gets an id that was in the list at the last render, not just one that was ticked at some time.
   */
  joinGroup: (groupId: CollectionGroup['id']) => void;
}

/** Chooses the group that products go to. It stays open until its owner has moved them. */
export function SelectGroupPanel({ visible, groupList, onClose, showCreatNewGroupDialog, joinGroup }: Props) {
  const s = useStyles();
  const colors = useColors();
  // Only the id is kept, so a new `groupList` brings fresh names and counts without touching the
  // pick.
  const [selectedGroup, setSelectedGroup] = useState<CollectionGroup['id'] | null>(null);
  const groups = groupList ?? [];
  // It may have been deleted on another device.
  const chosen = groups.find(({ id }) => id === selectedGroup);
  // A missing list counts as full, because the number of groups is not known then. With
  // `MOST_GROUPS` at 5, four groups leave the button on and five turn it off.
  const isFull = !groupList || groupList.length >= MOST_GROUPS;
  // Dropping the pick here means that the panel has nothing ticked when it is shown again, even if
  // it stays mounted.
  const close = () => {
    setSelectedGroup(null);
    onClose();
  };
  // Clearing the pick turns the main button off, so a second press does not send the same move
  // while the sheet is still open.
  const join = () => {
    if (!chosen) return;
    joinGroup(chosen.id);
    setSelectedGroup(null);
  };
  const foot = (
    <PageFoot>
      <KivButton kind="second" title={t('cancel')} style={s.flex1} contentContainerStyle={s.button} onPress={close} />
      <KivButton
        kind="main"
        title={t('addToGroup')}
        disabled={!chosen}
        style={s.flex1}
        contentContainerStyle={s.button}
        onPress={join}
      />
    </PageFoot>
  );
  return (
    <SheetPanel visible={visible} title={t('selectGroup')}>
      <Sheet title={t('selectGroup')} foot={foot} onClose={close}>
        <KivTouchableOpacity
          disabled={isFull}
          aria-disabled={isFull}
          style={[s.create, isFull && s.full]}
          onPress={showCreatNewGroupDialog}
        >
          <Picture source={Plus} size={20} color={isFull ? colors.off : colors.text} />
          <Text style={[s.fontTitle16, isFull && s.off]}>{t('createGroup')}</Text>
        </KivTouchableOpacity>
        <ScrollView role="radiogroup" aria-label={t('selectGroup')} style={s.scroll}>
          {groups.length === 0 && <Text style={s.none}>{t('noMoreGroups')}</Text>}
          {groups.map(({ id, groupName, collectProductCount }) => (
            <VexaTouchable
              key={id}
              role="radio"
              aria-checked={id === chosen?.id}
              style={s.group}
              onPress={() => setSelectedGroup(id === chosen?.id ? null : id)}
            >
              <View style={s.flex1}>
                <Text style={s.fontTitle16}>{groupName}</Text>
                <Text style={s.fontSubtitle12}>{t('numOfItemsInGroup', { count: collectProductCount ?? 0 })}</Text>
              </View>
              <CheckMark isTicked={id === chosen?.id} />
            </VexaTouchable>
          ))}
        </ScrollView>
      </Sheet>
    </SheetPanel>
  );
}

/**
 * `scroll` may shrink but not grow: a short list takes just its own height, and a long one gives
 * way and scrolls.
 */
const useStyles = makeStyles((c) => ({
  create: {
    height: 48,
    marginHorizontal: 12,
    marginBottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: c.text3,
    borderRadius: 4,
  },
  full: { borderColor: c.outline },
  off: { color: c.off },
  scroll: { flexGrow: 0, flexShrink: 1 },
  none: { paddingVertical: 32, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
  group: {
    minHeight: 60,
    marginHorizontal: 12,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  button: { height: 48 },
}));
