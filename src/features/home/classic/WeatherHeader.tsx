/*
 * Draws a head with the edition, the workplace and the weather, all read from the store. Edition
 * and workplace can each be pressed to choose another one if the user has the right to, and they
 * share the same space by way of layers. Loading the weather is kept apart from showing it: an
 * effect starts it when the caller's `refreshWeather` changes, and the drawing at the right edge
 * follows the store.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useEffect, useRef } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { storeSwitchRights } from '#/features/permissions/permissions';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { Actions } from '#/shell/Actions';
import { deptTypeEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { dispatch, type RootState, useSelect } from '#/shell/store';
import { handleAvatarClick } from '../homeNavigation';
import { EditionAvatar } from './EditionAvatar';
import { loadLocalWeather } from './localWeather';

/**
 * Serves as a type: its keys are the colours a caller may name for the arrows.
 */
const switchIconTypeEnum = { white: 'white', black: 'black' } as const;

interface Props {
  style?: StyleProp<ViewStyle>;
  /** Laid on every text. */
  textStyle?: StyleProp<TextStyle>;
  hideDeptName?: boolean;
  switchIconType?: keyof typeof switchIconTypeEnum;
  /** Loads the weather whenever `refreshWeather` changes. */
  isAutoGetWeather?: boolean;
  refreshWeather?: unknown;
}

/** Where the staff member works: their store, or the department of who has none. */
function workplaceNameOf({ Common: { userInfo, shopInfo } }: RootState): string {
  // The store's name counts only while the user has a shopId, so a name left behind by an earlier
  // store isn't shown.
  const shopName = (userInfo.shopId && shopInfo.name) || '';
  // Someone who belongs to a store gets an empty text until its name is there, and not the
  // department's name for a moment. Others fall back to their department.
  return userInfo.userDeptType === deptTypeEnum.SHOP ? shopName : shopName || userInfo.deptNameDisp || '';
}

/** Edition and store, each with the way to another one, and the weather outside. */
export function WeatherHeader({
  style,
  textStyle,
  hideDeptName,
  switchIconType,
  isAutoGetWeather,
  refreshWeather,
}: Props) {
  const s = useStyles();
  const app = useSelect((state) => state.IdentityConfirm.currIdentityInfo);
  const workplace = useSelect(workplaceNameOf);
  const userInfo = useSelect((state) => state.Common.userInfo);
  const powerInfoList = useSelect((state) => state.PowerInfo.powerInfoList);
  const { canChoice } = Global.identityInfo;
  const canSwitchStore = storeSwitchRights(userInfo, powerInfoList).tenantStores;

  // Starts with the first value, so mounting alone loads nothing.
  const known = useRef(refreshWeather);
  useEffect(() => {
    if (isAutoGetWeather && known.current !== refreshWeather) void loadLocalWeather('WeatherHeader获取定位失败');
    // Noted even while automatic loading is off: if the value goes from 1 to 2 in that time,
    // switching it on later loads nothing until the next change.
    known.current = refreshWeather;
  }, [isAutoGetWeather, refreshWeather]);

  const switchIcon = canChoice && <Picture source={ChevronDown} size={16} color={switchIconType ?? 'white'} />;
  // Made once for both cases below, the store that can be pressed and the one that can't.
  const workplaceText = (
    <Text numberOfLines={1} style={[s.dept, canSwitchStore && s.widerDept, textStyle]}>
      {workplace}
    </Text>
  );
  // The press area of the edition is an invisible layer, 220 wide, that lies lowest. Avatar, title
  // and a fixed workplace let touches through to it, whereas a store that can be switched lies
  // above and takes its own. Giving one of these views touches of its own would cut a hole into
  // the edition's area.
  return (
    <View style={[s.header, style]}>
      {canChoice && (
        <KivTouchableOpacity
          aria-label={t('chooseApp')}
          activeOpacity={1}
          style={s.identity}
          onPress={() => handleAvatarClick({ dispatch })}
        />
      )}
      <View pointerEvents="none">
        <EditionAvatar />
      </View>
      <View pointerEvents="box-none" style={s.names}>
        <View pointerEvents="none" style={s.row}>
          <Text role="heading" aria-level={1} numberOfLines={1} style={[s.name, textStyle]}>
            {getLocalizedDisplayName(app?.appName, app?.appNameKey)}
          </Text>
          {switchIcon}
        </View>
        {!hideDeptName && workplace === '' && Boolean(userInfo.shopId) && <View style={s.awaited} />}
        {!hideDeptName &&
          workplace !== '' &&
          (canSwitchStore ? (
            <KivTouchableOpacity
              hitSlop={{ top: 6, bottom: 12, left: 0, right: 12 }}
              style={s.store}
              onPress={() => Actions.push({ routeName: 'SwitchStore' })}
            >
              {workplaceText}
              {switchIcon}
            </KivTouchableOpacity>
          ) : (
            <View pointerEvents="none" style={s.store}>
              {workplaceText}
            </View>
          ))}
      </View>
      <LocalWeather textStyle={textStyle} />
    </View>
  );
}

function LocalWeather({ textStyle }: Pick<Props, 'textStyle'>) {
  const s = useStyles();
  const info = useSelect((state) => state.Weather.weatherInfo);
  if (!info) return null;
  // The temperature is tested by its type because 0 is a valid one and must be shown.
  return (
    <View style={s.weather}>
      <View style={s.weatherTexts}>
        {typeof info.temperature === 'number' && (
          <Text style={[s.temperature, textStyle]}>{`${info.temperature}℃`}</Text>
        )}
        <Text style={[s.description, textStyle]}>{info.weather}</Text>
      </View>
      {info.weatherPic ? <VexaImage source={{ uri: info.weatherPic }} placeholder={null} style={s.img32} /> : null}
    </View>
  );
}

/**
 * The kept place of 20 is the store's top margin of 2 and its line of 18, so the name moves
 * nothing when it arrives.
 */
const useStyles = makeStyles((c) => ({
  header: { height: 56, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  identity: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 220 },
  names: { flex: 1 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: '500', color: c.onAction },
  store: { marginTop: 2, alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center' },
  /** Keeps the place of a store whose name is on its way. */
  awaited: { height: 20 },
  dept: { flexShrink: 1, maxWidth: 150, fontSize: 12, lineHeight: 18, color: c.onAction },
  widerDept: { maxWidth: 200 },
  weather: { flexDirection: 'row', alignItems: 'center', gap: 8, marginRight: -8 },
  weatherTexts: { alignItems: 'flex-end' },
  temperature: { fontSize: 20, lineHeight: 24, fontVariant: ['tabular-nums'], color: c.onAction },
  description: { marginTop: 2, fontSize: 10, lineHeight: 14, color: c.onAction },
}));
