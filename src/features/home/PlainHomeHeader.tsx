/*
 * Draws the dark bar on top of the plain home: the avatar, the name of the store, the search and
 * the messages. What it shows comes from the store and from Global, and it keeps no state. Whether
 * the account may switch stores decides how the name behaves; whether it may change edition
 * decides if the avatar can be pressed. onRefresh isn't called here but handed to the SwitchStore
 * page.
 */
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import Search from 'lucide-react-native/icons/search';
import { Text, View } from 'react-native';
import { Avatar } from '#/components/common/Avatar';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles } from '#/components/common/styles';
import { canSwitchStore } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { isNewHomeEnabled } from '#/shell/edition';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { handleAvatarClick } from './homeNavigation';
import { openSale } from './menuDispatch';
import { RoundButton } from './RoundButton';

interface Props {
  /**
   * Raises the side padding from 12 to 24, in line with the two-column menus below.
   */
  isWide: boolean;
  /** Loads the home anew for another store. */
  onRefresh: () => void;
}

/** Who works here and where, the product search and the messages. */
export function PlainHomeHeader({ isWide, onRefresh }: Props) {
  const s = useStyles();
  const userInfo = useSelect((state) => state.Common.userInfo);
  const shopName = useSelect((state) => state.Common.shopInfo.name);
  const powerInfoList = useSelect((state) => state.PowerInfo.powerInfoList);
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  // Rules the whole name field: whether it can be pressed, its role, the arrow and the text for a
  // missing store. Without the right to switch, the name is a heading and not a disabled button.
  const isSwitchable = canSwitchStore(userInfo, powerInfoList);
  // The first name that isn't empty wins. The || operator also passes over empty texts, where ??
  // would stop at one and leave the field blank.
  const place = userInfo.bStoreName || shopName || userInfo.shopName || userInfo.deptNameDisp;
  const mayChangeEdition = !isNewHomeEnabled() && Global.identityInfo.canChoice;

  // The status bar's height is added as padding, so the dark ground reaches behind it while the
  // bar keeps its height of 56.
  return (
    <View style={[s.head, { paddingTop: statusBarHeight }]}>
      <View style={[s.bar, isWide && s.wide]}>
        {mayChangeEdition ? <EditionSwitch /> : <Avatar size={40} />}
        <KivTouchableOpacity
          disabled={!isSwitchable}
          role={isSwitchable ? 'button' : 'heading'}
          style={s.place}
          onPress={() => Actions.push({ routeName: 'SwitchStore', props: { onRefresh } })}
        >
          <Text numberOfLines={1} style={s.name}>
            {place || (isSwitchable ? t('noSelectedStore') : '')}
          </Text>
          {isSwitchable && <Picture source={ChevronDown} size={16} color="white" />}
        </KivTouchableOpacity>
        <RoundButton icon={Search} label={t('search')} onPress={() => openSale('homeHeaderNoSearchPermission')} />
        <RoundButton
          icon={MessageSquareText}
          label={t('footerMessages')}
          onPress={() => Actions.push({ routeName: 'MessageCenter' })}
        />
      </View>
    </View>
  );
}

/**
 * The avatar with a small badge on its corner. It contains no text, so the label is what a screen
 * reader has to go by.
 */
function EditionSwitch() {
  const s = useStyles();
  return (
    <KivTouchableOpacity aria-label={t('chooseApp')} hitSlop={4} onPress={() => handleAvatarClick({ dispatch })}>
      <Avatar size={40} />
      <View style={s.change}>
        <Picture source={ArrowLeftRight} size={10} color="#262626" />
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * The place takes the width that is left and so pushes the round buttons to the edge; the name may
 * shrink, so a long one is cut and the arrow stays visible. The head's bottom padding of 12 is
 * what the rounded body of PlainHomeView covers with its margin of -12: change both together.
 */
const useStyles = makeStyles((c) => ({
  head: { backgroundColor: c.ink, paddingBottom: 12 },
  bar: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 },
  wide: { paddingHorizontal: 24 },
  place: { flex: 1, height: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.onAction },
  change: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
}));
