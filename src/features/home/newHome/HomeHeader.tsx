/*
 * Draws the bar at the top of the home, with an avatar, a title and round buttons, all read from
 * the shared state. Loading goes through the refresh registry: the first load asks for the shop
 * only where it is missing or belongs to another id, and a later refresh also asks for the message
 * notice. In the double layout a store switcher may stand below the title; it takes the registry
 * from the context and hands its refresh to the page it opens.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import Search from 'lucide-react-native/icons/search';
import { useContext } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { newHomeHeaderAvatarFemale, newHomeHeaderAvatarMale } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { canSwitchStore } from '#/features/permissions/permissions';
import { labelled, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { openMessages } from '../MessageCard';
import { openSale } from '../menuDispatch';
import { RoundButton } from '../RoundButton';
import { RefreshContext, useRegisterRefresh } from './refresh';
import type { HeaderProps } from './templateConfig';

/** Loads the store unless it is there. Nothing else waits for it. */
async function loadStore(): Promise<void> {
  const { userInfo, shopInfo } = getStore().getState().Common;
  // Without the check for undefined, a user without a shopId would equal a record without an id,
  // and nothing would load. With id 7 and shopId 7 no request goes out; once shopId is 8, one
  // does.
  if (shopInfo.id === undefined || shopInfo.id !== userInfo.shopId) await dispatch({ type: 'Common/getShopInfo' });
}

/** Once more, when that has failed. */
async function renewStore(): Promise<void> {
  // Until the flag is set, a refresh sends no second look-up. After that `loadStore` still
  // compares the ids, so a shop that did arrive is not asked for again.
  if (getStore().getState().Common.shopInfoLoadFinish) await loadStore();
}

/** The head of the new home: who works here and where, the product search and the messages. */
export function HomeHeader({
  layout = 'single',
  showSearch = true,
  showStoreSwitcher = false,
  fixedTitle,
}: HeaderProps) {
  const s = useStyles();
  const { sex, deptNameDisp, bStoreName, shopName: nameOfShop } = useSelect((state) => state.Common.userInfo);
  // Also when the store's own record is lost.
  const shopName = useSelect((state) => state.Common.shopInfo.name) || nameOfShop || '';
  // Only a plain true draws the dot; a notice that is still undefined draws none.
  const hasUnreadMessage = useSelect((state) => state.NewHome.unreadMessageNotice === true);
  useRegisterRefresh('homeHeader', {
    onInit: loadStore,
    onRefresh: () => Promise.all([renewStore(), dispatch({ type: 'NewHome/fetchMessageNotice' })]),
  });

  // The double layout puts the department in the title and leaves the store to the switcher.
  // Otherwise a `fixedTitle` wins, and an empty one falls through to the shop's name.
  return (
    <View style={s.bar}>
      <View style={s.avatar}>
        <Picture source={sex === 'FEMALE' ? newHomeHeaderAvatarFemale : newHomeHeaderAvatarMale} size={40} />
      </View>
      <View style={s.place}>
        <Text role="heading" aria-level={1} numberOfLines={1} style={s.name}>
          {layout === 'double' ? deptNameDisp : fixedTitle || shopName}
        </Text>
        {layout === 'double' && showStoreSwitcher && <StoreSwitcher storeName={bStoreName || shopName} />}
      </View>
      <View style={s.buttons}>
        {showSearch && (
          <RoundButton icon={Search} label={t('search')} onPress={() => openSale('homeHeaderNoSearchPermission')} />
        )}
        <RoundButton
          icon={MessageSquareText}
          label={t('footerMessages')}
          hasDot={hasUnreadMessage}
          onPress={openMessages}
        />
      </View>
    </View>
  );
}

/** Headquarters staff choose the store that they work for. */
function StoreSwitcher({ storeName }: { storeName: string }) {
  const s = useStyles();
  const registry = useContext(RefreshContext);
  const userInfo = useSelect((state) => state.Common.userInfo);
  const powerInfoList = useSelect((state) => state.PowerInfo.powerInfoList);
  // This return has to stay below the hooks, which React needs in the same order on every render.
  if (!canSwitchStore(userInfo, powerInfoList)) return null;
  return (
    <KivTouchableOpacity
      hitSlop={{ top: 4, bottom: 12, left: 0, right: 12 }}
      style={s.switcher}
      onPress={() => Actions.push({ routeName: 'SwitchStore', props: { onRefresh: registry?.callAllRefresh } })}
    >
      <Text numberOfLines={1} style={s.store}>
        {labelled(t('experienceStore'))}
        {storeName || t('homeHeaderSelectStorePlaceholder')}
      </Text>
      <Picture source={ChevronDown} size={14} color="white" />
    </KivTouchableOpacity>
  );
}

/**
 * The two lines of text, 22 and 18 high, add up to the 40 of the avatar and fit the bar of 56. A
 * long store name shrinks and is cut, so that the chevron beside it stays in view.
 */
const useStyles = makeStyles((c) => ({
  bar: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  place: { flex: 1 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: '500', color: c.onAction },
  switcher: { alignSelf: 'flex-start', maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 2 },
  store: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: c.onAction },
  buttons: { flexDirection: 'row', gap: 24 },
}));
