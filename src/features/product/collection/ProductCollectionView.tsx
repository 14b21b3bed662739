/*
 * Shows the collected products by group, with search, an edit mode and a share mode. Three hooks
 * carry the work: `useCollectionList` loads the rows for a word and tab, `useChoice` keeps the
 * mode and the ticks, and `useCollectionChanges` takes both to change the collection and to open
 * and hide the panels. This component turns presses into calls on them and passes what the rows
 * need through `CollectionContext`. The products themselves sit in the store under
 * `ProductCollection`.
 */
import { useEffect, useMemo, useState } from 'react';
import { Text, View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import type { SearchEvent } from '#/components/form/SearchBox';
import { emptyIcon4, emptyIcon5 } from '#/components/images/icons';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useOwnCustomer } from '#/features/session/useOwnCustomer';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import { setProductCollectionPV } from '#/shell/tracks/products';
import { useSteady } from '#/shell/useSteady';
import { ColumnList } from '../floor/ColumnList';
import { ShareLayer } from '../share/ShareLayer';
import { ProductCollectionFooterByTenant } from '../tenant/ProductCollectionFooterByTenant';
import { ProductCollectionHeaderRightByTenant } from '../tenant/ProductCollectionHeaderRightByTenant';
import { BasicDialog } from './BasicDialog';
import { CollectionContext, CollectionRow } from './CollectionRow';
import { CreateNewGroupPanel } from './CreateNewGroupPanel';
import { shareConfig } from './collectionConstants';
import { GroupTabs } from './GroupTabs';
import type { CollectedProduct } from './productCollectService';
import { SelectGroupPanel } from './SelectGroupPanel';
import { refuseMore, useChoice } from './useChoice';
import { useCollectionChanges } from './useCollectionChanges';
import { useCollectionList } from './useCollectionList';

interface Props {
  /** "ProductDetail": a product's page has opened this one. */
  pageFrom?: string;
}

/**
 * One shared array, so an empty list keeps its identity from one drawing to the next.
 */
const none: readonly CollectedProduct[] = [];
const keyOf = ({ skuId }: CollectedProduct) => skuId;
/**
 * Outside the component, so the list gets the same function each time. What changes reaches the
 * rows by context.
 */
const draw = (product: CollectedProduct) => <CollectionRow product={product} />;

/** The products that a staff member has collected, in groups of their own. */
export default function ProductCollectionView({ pageFrom }: Props) {
  const s = useStyles();
  const userName = useSelect((state) => state.Common.userInfo.userName);
  const { collectionList, groupList, loadingState, refreshing, productShareInfo } = useSelect(
    (state) => state.ProductCollection,
  );
  const list = useCollectionList();
  const choice = useChoice(collectionList);
  const changes = useCollectionChanges(list, choice);
  const [openSwipeoutId, setOpenSwipeoutId] = useState<string | null>(null);
  const { mode, isEdit, isShareMode, chosen, selectedProductList, shareSelectedProducts } = choice;
  const { closeAllDialog, panel } = changes;

  useEffect(() => setProductCollectionPV(), []);
  // Whoever sells from a product's page goes on there.
  useOwnCustomer(pageFrom !== 'ProductDetail', ({ dispatch }) => void dispatch({ type: 'ProductCart/endSale' }));

  // Handles typing, leaving the box and submitting. Typing '壶' only stores the word; Enter then
  // reloads with it. Emptying the box reloads without Enter.
  function searchFunc({ type, context }: SearchEvent): void {
    if (type === 'input') list.setWord(context);
    const isCleared = type === 'input' && context === '';
    // Who only touches the box goes on where they were.
    const isLeft = type === 'onBlur' && !list.isSent(context);
    if (isCleared || isLeft || type === 'onSubmitEditing') {
      // The word goes along as an argument, so the reload doesn't depend on `setWord` having taken
      // effect.
      list.onRefresh(context);
      choice.beginSearch();
    }
    closeAllDialog();
  }
  // Gives back a handler, so `edit(true)` can be passed as a prop; running it at once takes a
  // second pair of brackets.
  const edit = (on: boolean) => () => {
    choice.edit(on);
    closeAllDialog();
  };
  const handlePressGroup = () => {
    // The groups page calls this on its way out. It doesn't pop itself, so without `Actions.pop`
    // the user would stay there.
    const callBack = () => {
      list.returnFromGroups();
      Actions.pop();
      return true;
    };
    Actions.push({ routeName: 'MyGroup', props: { callBack } });
    edit(false)();
  };
  // The group panel closes even when the tab is already the current one, which needs no reload.
  const pressTab = (tab: number | string) => {
    changes.hide('group');
    if (tab === list.selectedTab) return;
    // Ticks for sharing outlive a change of tab, so products from several groups can go out
    // together. Otherwise they are dropped with the tab being left.
    if (mode !== 'share') choice.clearSelected();
    list.changeTab(tab);
  };
  // Ends the mode first, so whoever comes back finds the plain list. The product's page gets
  // `list.renew` to load the rows again on return.
  const open = useSteady(({ skuId, skuPrice }: CollectedProduct) => {
    choice.edit(false);
    Actions.push({
      routeName: 'ProductDetail',
      props: { skuId, skuPrice, pageFrom: 'ProductCollection', ProductCollectionCallBack: list.renew },
    });
  });
  // For the footer's buttons, which act on the ticked rows: with none ticked, the text is shown
  // and no panel opens.
  const askFor = (name: 'group' | 'unfavorite', text: string) => () =>
    selectedProductList.length ? changes.show(name) : toast(text);
  // For a row's swipe actions: the row is chosen first, because the panel acts on the choice.
  const actOn = (name: 'group' | 'unfavorite') => (skuId: string) => {
    choice.chooseOne(skuId);
    changes.show(name);
  };
  const onPressShareNow = () => {
    // Exactly the maximum may go out; one more is refused. The footer's flag uses `>=`, so it is
    // already set at the maximum.
    if (shareSelectedProducts.length > shareConfig.MAX_SHARE_PRODUCTS) refuseMore();
    else if (!shareSelectedProducts.length) toast(t('pleaseSelectProductsToShare'));
    else void changes.prepareShare();
  };

  // A set spares each row a search through the list, and lasts until `chosen` changes.
  const chosenIds = useMemo(() => new Set(chosen), [chosen]);
  // While the list is being replaced, the old rows are held back, so they don't stand under a new
  // tab or word.
  const rows = list.isReplacing ? none : collectionList;
  // Looks at the word sent, not the one being typed, so the empty picture fits the rows that were
  // asked for.
  const hasWord = !list.isSent('');
  return (
    <View style={s.flex1}>
      <PageContainer
        searchFunc={searchFunc}
        searchValue={list.word}
        searchPlaceholder={t('inputItemNameOrCode')}
        rightCon={
          <ProductCollectionHeaderRightByTenant
            styles={s}
            isEdit={isEdit}
            isShareMode={isShareMode}
            onPressEdit={edit(!isEdit)}
            onPressComplete={edit(false)}
            onPressGroup={handlePressGroup}
          />
        }
        style={s.page}
      >
        <GroupTabs selectedTab={list.selectedTab} onPress={pressTab} />
        <CollectionContext
          value={{
            mode,
            chosen: chosenIds,
            openSwipeoutId,
            setOpenSwipeoutId,
            open,
            tick: choice.tick,
            putOnTop: changes.putOnTop,
            addToGroup: actOn('group'),
            unfavorite: actOn('unfavorite'),
          }}
        >
          <ColumnList
            data={rows}
            keyExtractor={keyOf}
            renderItem={draw}
            loadingState={loadingState}
            onLoadMore={list.onEndReached}
            onRefresh={() => list.onRefresh()}
            refreshing={refreshing}
            footer={
              rows.length > 0 && loadingState === loadingStates.complete ? (
                <Text style={s.end}>{t('productListAllShowDes')}</Text>
              ) : undefined
            }
            empty={
              <ListEmptyImage
                type={hasWord ? emptyIcon5 : emptyIcon4}
                text={t(hasWord ? 'searchNoResult' : 'noFavoriteItems')}
              />
            }
          />
        </CollectionContext>
        <ProductCollectionFooterByTenant
          isEdit={isEdit}
          isShareMode={isShareMode}
          isShareLimitReached={isShareMode && shareSelectedProducts.length >= shareConfig.MAX_SHARE_PRODUCTS}
          isAllChecked={choice.isAllChecked}
          selectedCount={chosen.length}
          onPressEditGroup={edit(true)}
          onPressBatchShare={() => {
            choice.share(true);
            closeAllDialog();
          }}
          onPressCheckAll={choice.clickCheckAll}
          onPressCloseShare={() => choice.share(false)}
          onPressShareNow={onPressShareNow}
          onPressAddToGroup={askFor('group', t('selectItemsToAdd'))}
          onPressUnfavorite={askFor('unfavorite', t('selectItemsToUnfavorite'))}
        />
      </PageContainer>
      <SelectGroupPanel
        visible={panel.group}
        groupList={groupList}
        onClose={() => changes.hide('group')}
        showCreatNewGroupDialog={() => changes.show('newGroup')}
        joinGroup={changes.joinGroup}
      />
      <CreateNewGroupPanel
        visible={panel.newGroup}
        onBack={() => changes.hide('newGroup')}
        onSubmit={changes.createGroup}
      />
      <BasicDialog
        visible={panel.unfavorite}
        title={t('unfavorite')}
        content={t('confirmUnfavoriteItems', { count: selectedProductList.length })}
        onClose={() => changes.hide('unfavorite')}
        onSubmit={changes.unfavorite}
      />
      {panel.share && (
        <ShareLayer
          show
          type="productCollection"
          shareType="productCollection"
          showData={{ shareTitle: t('shareMultipleProductsMessage'), userName }}
          wxParams={changes.shareParams}
          qyWxParams={{ ...changes.shareParams, shareWay: 1 }}
          shareChannelConfig={{ weChat: true, workWechat: true, saveImage: true }}
          productShareInfo={productShareInfo}
          onHide={() => changes.hide('share')}
        />
      )}
    </View>
  );
}

/**
 * The whole sheet also goes to the header's right part as `styles`, so an entry not used in this
 * component may be used there.
 */
const useStyles = makeStyles((c) => ({
  page: { paddingBottom: 0, backgroundColor: c.card },
  headerRight: { paddingLeft: 12, paddingRight: 12 },
  headerRightText: { fontSize: 16, lineHeight: 24 },
  end: { paddingVertical: 16, fontSize: 12, lineHeight: 18, textAlign: 'center', color: c.text2 },
}));
