/*
 * Lists the groups from the store and lets the user create, rename and delete them. Each change
 * goes through `alone`, dispatches its action and then asks for the list again, so the rows aren't
 * patched locally. Renaming and deleting start in a row's swipe actions, which remember the group
 * in `selectedItem` and open a dialog; creating starts at the foot of the page. The header button
 * and system back both end in `leave`.
 */
import Folder from 'lucide-react-native/icons/folder';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { KivList } from '#/components/list/KivList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSystemBack } from '#/shell/useSystemBack';
import { BasicDialog } from './BasicDialog';
import { CreateNewGroupPanel } from './CreateNewGroupPanel';
import { MOST_GROUPS } from './collectionConstants';
import { GroupNameField } from './GroupNameField';
import type { CollectionGroup } from './productCollectService';
import { SwipeRow } from './SwipeRow';

interface Props {
  /** Takes the user back. */
  callBack: () => unknown;
}

type Id = CollectionGroup['id'];

/** The groups of the collected products: new ones, new names, and those that go. */
export default function MyGroupView({ callBack }: Props) {
  const s = useStyles();
  const groupList = useSelect((state) => state.ProductCollection.groupList);
  // True from the start, so the first drawing shows loading and not the empty picture. Groups
  // already in the store are shown at once instead.
  const [isAsking, setAsking] = useState(true);
  const [text, setText] = useState('');
  // Stays set after a dialog closes; whether a dialog shows depends on its own flag and on
  // `isThere`.
  const [selectedItem, setSelectedItem] = useState<CollectionGroup>();
  const [showRenameDialog, setRenameDialog] = useState(false);
  const [showDeteleDialog, setDeteleDialog] = useState(false);
  const [showCreateNewGroupPanel, setCreateNewGroupPanel] = useState(false);
  const [openSwipeoutId, setOpenSwipeoutId] = useState<Id | null>(null);
  const alone = useAlone();

  // Runs on opening and after each change. Only the first run matters for `isAsking`, as nothing
  // sets it back to true.
  const queryGroupList = async () => {
    await dispatch({ type: 'ProductCollection/queryCollectProductGroup' });
    setAsking(false);
  };
  const begin = useEffectEvent(queryGroupList);
  // Asks once, when mounted. The effect event keeps the function out of the dependency list, and
  // the layout effect starts the request before the first paint.
  useLayoutEffect(() => void begin(), []);
  // True is the answer for `useSystemBack`, in the manner of React Native's back handler: the
  // press has been dealt with.
  const leave = () => {
    callBack();
    return true;
  };
  useSystemBack(leave);

  // A refusal may mean that another device has changed the groups.
  const rename = () =>
    alone(async () => {
      // An emptied field sends nothing and leaves the dialog open.
      if (!selectedItem || !text) return;
      const params = { groupId: selectedItem.id, groupName: text };
      // This shadows the prop of the same name: it closes the dialog and doesn't leave the page.
      // When it runs is up to the action.
      const callBack = () => setRenameDialog(false);
      await dispatch({ type: 'ProductCollection/updateCollectProductGroup', params, callBack });
      await queryGroupList();
    });
  const remove = () =>
    alone(async () => {
      if (!selectedItem) return;
      const params = { groupId: selectedItem.id };
      const callBack = () => setDeteleDialog(false);
      await dispatch({ type: 'ProductCollection/deleteCollectProductGroup', params, callBack });
      await queryGroupList();
    });
  // No `callBack` here, as the panel closes itself right after handing over the name. The field is
  // therefore empty again even if the request fails.
  const create = (groupName: string) =>
    alone(async () => {
      await dispatch({ type: 'ProductCollection/addCollectProductGroup', params: { groupName } });
      await queryGroupList();
    });

  const actionsOf = (group: CollectionGroup) => [
    {
      label: t('rename'),
      onPress() {
        setSelectedItem(group);
        // Puts the present name in the field; otherwise the text of an earlier renaming would
        // show.
        setText(group.groupName);
        setRenameDialog(true);
      },
    },
    {
      label: t('delete'),
      isGrave: true,
      onPress() {
        setSelectedItem(group);
        setDeteleDialog(true);
      },
    },
  ];
  // Hides both dialogs once the group is gone. With group 7 selected and a new list of only 8,
  // this turns false and the dialog goes, whatever its flag says.
  const isThere = groupList.some(({ id }) => id === selectedItem?.id);
  return (
    <View style={s.flex1}>
      <PageContainer title={t('myGroups')} leftFunc={leave} style={s.page}>
        <KivList
          data={groupList}
          keyExtractor={({ id }) => String(id)}
          renderItem={(group) => (
            <SwipeRow
              isOpen={openSwipeoutId === group.id}
              actions={actionsOf(group)}
              onOpen={() => setOpenSwipeoutId(group.id)}
              onClose={() => setOpenSwipeoutId(null)}
            >
              <GroupRow group={group} />
            </SwipeRow>
          )}
          loadingState={isAsking && !groupList.length ? ListLoadingStateEnum.loading : undefined}
          empty={<ListEmptyImage text={t('noMoreGroups')} />}
          contentContainerStyle={s.formWidth}
        />
      </PageContainer>
      <PageFoot isNarrow>
        <KivButton
          kind="main"
          title={t('createGroup')}
          disabled={groupList.length >= MOST_GROUPS}
          timeOut={500}
          style={s.flex1}
          contentContainerStyle={s.button}
          onPress={() => setCreateNewGroupPanel(true)}
        />
      </PageFoot>
      <CreateNewGroupPanel
        visible={showCreateNewGroupPanel}
        onClose={() => setCreateNewGroupPanel(false)}
        onSubmit={(name) => void create(name)}
      />
      <BasicDialog
        visible={showRenameDialog && isThere}
        title={t('rename')}
        detail={<GroupNameField value={text} onChange={setText} />}
        onClose={() => setRenameDialog(false)}
        onSubmit={() => void rename()}
      />
      <BasicDialog
        visible={showDeteleDialog && isThere}
        title={`${t('delete')} ${selectedItem?.groupName ?? ''}`}
        content={t('deleteGroupHint')}
        onClose={() => setDeteleDialog(false)}
        onSubmit={() => void remove()}
      />
    </View>
  );
}

/**
 * A group without a count shows as having 0 items.
 */
function GroupRow({ group: { groupName, collectProductCount } }: { group: CollectionGroup }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.group}>
      <Picture source={Folder} size={24} color={colors.text2} />
      <View style={s.flex1}>
        <Text numberOfLines={1} style={s.fontTitle16}>
          {groupName}
        </Text>
        <Text style={s.fontSubtitle12}>{t('numOfItems', { count: collectProductCount ?? 0 })}</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { paddingBottom: 0, backgroundColor: c.card },
  group: {
    minHeight: 64,
    marginHorizontal: 12,
    paddingRight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  button: { height: 48 },
}));
