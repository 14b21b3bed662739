/*
 * Draws the stores of the switching page: the current one as a banner, the others as cards with
 * rows to choose from. Nothing here keeps state: the selected ids come in as props, the check
 * marks are worked out from them, and a press goes back to the page through onPress or onChoose. A
 * card offers the tenant's store first and its franchise stores below, all through the same kind
 * of row, so that at most one place in a card is meant to look chosen.
 */
import Ban from 'lucide-react-native/icons/ban';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { checkedIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { FranchiseStore, TenantStore } from './switchStoreService';

/**
 * The circle is drawn in both states, so a row doesn't shift when its mark changes. With a width
 * of 20 and a border of 1 it leaves 18 inside for the icon of 14.
 */
function CheckMark({ isChecked }: { isChecked: boolean }) {
  const s = useStyles();
  return (
    <View style={[s.circle, isChecked && s.checked]}>
      {isChecked && <Picture source={checkedIcon} size={14} color="white" />}
    </View>
  );
}

interface CurrentStoreProps {
  /** The store that the account works for; none when it has no store. */
  store?: TenantStore;
  /** Name of the chosen franchise store, empty for a store of the tenant. */
  franchiseName: string;
  /**
   * Called only for a store of the tenant; the banner of a franchise store can't be pressed.
   */
  onPress: () => void;
}

/** The store that the account works for now. */
export function CurrentStore({ store, franchiseName, onPress }: CurrentStoreProps) {
  const s = useStyles();
  // Without a store there is nothing to press or tick, only a line that says so.
  if (!store) {
    return (
      <View style={[s.current, s.columnJustifyCenter]}>
        <Text style={s.fontSubtitle14}>{t('noSelectedStore')}</Text>
      </View>
    );
  }
  // A franchise name takes the place of the shop's name and brings its tag along; an empty one
  // leaves the shop's name alone.
  const content = (
    <>
      <StoreFront />
      <View style={s.badge}>
        <GradientGround colors={['#BF1D08', '#E1240B']} />
        <Text style={s.badgeText}>{t('currentStore')}</Text>
      </View>
      <View style={s.line}>
        <View style={s.names}>
          {franchiseName !== '' && <FranchiseTag />}
          <Text numberOfLines={2} style={s.currentName}>
            {franchiseName || store.shopName}
          </Text>
        </View>
        <CheckMark isChecked />
      </View>
    </>
  );
  // The page's onPress saves the store without a franchise. On a franchise banner a press would
  // therefore move the account to the tenant's store, so this one stays a plain view.
  if (franchiseName) return <View style={s.current}>{content}</View>;
  return (
    <KivTouchableOpacity style={s.current} onPress={onPress}>
      {content}
    </KivTouchableOpacity>
  );
}

/** An awning behind the name of the current store. */
function StoreFront() {
  // Placed absolutely and rendered first, the drawing takes no room and lies beneath the name. Its
  // right offset of 44 is the row's padding of 12, the mark of 20 and the gap of 12, so it ends
  // where the name's space ends and leaves the mark free.
  const s = useStyles();
  const c = useColors();
  return (
    <View style={s.front}>
      <Svg width="100%" height="100%" viewBox="0 0 96 72">
        <Path
          d="M12 14h72l6 16a8 8 0 0 1-16 0 9 9 0 0 1-17.5 0 9 9 0 0 1-17.5 0 9 9 0 0 1-17.5 0 8 8 0 0 1-15.5 0z"
          fill={c.line}
        />
        <Path d="M14 42h68v30H14z" fill={c.field} />
        <Path d="M22 50h24v22H22zM54 50h20v12H54z" fill={c.line} />
      </Svg>
    </View>
  );
}

function FranchiseTag() {
  const s = useStyles();
  return (
    <View style={s.tag}>
      <Text style={s.tagText}>{t('vexaZhuanStore')}</Text>
    </View>
  );
}

interface StoreCardProps {
  store: TenantStore;
  selectedShopId: string;
  /**
   * Empty when the tenant's store itself is chosen, which is what ticks the upper row instead of a
   * franchise row.
   */
  selectedBStoreId: string;
  /** The account may choose franchise stores only. */
  isFranchiseOnly: boolean;
  /**
   * Without a franchise the choice is the tenant's store itself.
   */
  onChoose: (store: TenantStore, franchise?: FranchiseStore) => void;
}

/** A store of the tenant and below it the franchise stores that belong to it. */
export function StoreCard({ store, selectedShopId, selectedBStoreId, isFranchiseOnly, onChoose }: StoreCardProps) {
  const s = useStyles();
  const c = useColors();
  // The selected ids are text, so the store's id is made text before comparing: 42 matches '42'.
  const isOwnStore = String(store.shopId) === selectedShopId;
  const name = (
    <Text numberOfLines={2} style={[s.name, isFranchiseOnly && { color: c.off }]}>
      {store.shopName}
    </Text>
  );
  // With shop '7' and no franchise selected, the upper row of store 7 is ticked. With franchise
  // '3' selected as well, only row 3 within store 7 is: the shop has to match too, so a franchise
  // 3 listed under another store stays unticked. An account limited to franchise stores gets the
  // upper row as a plain view that can't call onChoose, while the rows below still can.
  return (
    <View style={s.card}>
      {isFranchiseOnly ? (
        <View style={s.storeRow}>
          {name}
          <Picture source={Ban} size={16} color={c.off} />
        </View>
      ) : (
        <ChoiceRow isChecked={isOwnStore && !selectedBStoreId} onPress={() => onChoose(store)}>
          {name}
        </ChoiceRow>
      )}
      {store.franchiseStoreList?.map((franchise) => (
        <View key={franchise.bStoreId} style={s.franchise}>
          <ChoiceRow
            isChecked={isOwnStore && String(franchise.bStoreId) === selectedBStoreId}
            onPress={() => onChoose(store, franchise)}
          >
            <View style={s.names}>
              <FranchiseTag />
              <Text numberOfLines={2} style={s.name}>
                {franchise.bStoreName}
              </Text>
            </View>
          </ChoiceRow>
        </View>
      ))}
    </View>
  );
}

/**
 * The mark is only a picture; role and aria-checked tell a screen reader the same. Both take their
 * value from isChecked and so can't disagree.
 */
function ChoiceRow({ isChecked, onPress, children }: { isChecked: boolean; onPress: () => void; children: ReactNode }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity role="radio" aria-checked={isChecked} style={s.storeRow} onPress={onPress}>
      {children}
      <CheckMark isChecked={isChecked} />
    </KivTouchableOpacity>
  );
}

/**
 * Rows have a minimum height rather than a fixed one, so long names fit: two lines of 22 with a
 * padding of 12 above and below make 68 instead of 48. The badge clips its content, or the
 * gradient would cover the rounded corner.
 */
const useStyles = makeStyles((c) => ({
  current: { minHeight: 88, borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  front: { position: 'absolute', right: 44, bottom: 0, width: 96, height: 72 },
  badge: {
    alignSelf: 'flex-start',
    height: 22,
    paddingHorizontal: 8,
    overflow: 'hidden',
    borderBottomRightRadius: 8,
    justifyContent: 'center',
  },
  badgeText: { fontSize: 12, lineHeight: 18, fontWeight: '500', color: c.onAction },
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  names: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  currentName: { flexShrink: 1, fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  card: { marginHorizontal: 12, marginBottom: 12, borderRadius: 8, backgroundColor: c.card },
  storeRow: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 },
  name: { flex: 1, paddingVertical: 12, fontSize: 16, lineHeight: 22, color: c.text },
  franchise: { marginLeft: 12, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: c.line },
  tag: { height: 18, paddingHorizontal: 4, borderRadius: 2, justifyContent: 'center', backgroundColor: c.tint },
  tagText: { fontSize: 12, lineHeight: 18, fontWeight: '500', color: c.deep },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: c.text3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { borderColor: c.action, backgroundColor: c.action },
}));
