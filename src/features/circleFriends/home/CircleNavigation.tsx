/*
 * Draws one tab for each entry of the shared tab list, so a new entry there appears here without a
 * change. The selection belongs to the parent: the bar compares names to mark a tab and reports
 * presses.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { type TabName, tabs } from './tabs';

interface Props {
  selectedTabName: TabName;
  /** Also told of a press on the selected one. */
  selectCallBack: (name: TabName) => void;
}

/** The bar at the foot of the circle's home. */
export function CircleNavigation({ selectedTabName, selectCallBack }: Props) {
  const s = useStyles();
  const c = useColors();
  // Added below the tabs, which keep their height of 50, so the bar grows by the height of the
  // system's bottom bar.
  const paddingBottom = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  return (
    <View role="tablist" style={[s.bar, { paddingBottom }]}>
      {tabs.map(({ name, label, icon }) => {
        const isSelected = name === selectedTabName;
        // One colour serves both icon and label, so the two cannot differ.
        const color = isSelected ? c.actionText : c.text2;
        return (
          <KivTouchableOpacity
            key={name}
            role="tab"
            aria-selected={isSelected}
            isNeedTimeOut={false}
            style={s.tab}
            onPress={() => selectCallBack(name)}
          >
            <Picture source={icon} size={20} color={color} />
            <Text numberOfLines={1} style={[s.label, { color }]}>
              {t(label)}
            </Text>
          </KivTouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * Tabs share the width equally up to 140 each. Five of them fill 700 at most and stay centred on
 * wider screens.
 */
const useStyles = makeStyles((c) => ({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    backgroundColor: c.card,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  tab: { flex: 1, maxWidth: 140, height: 50, alignItems: 'center', justifyContent: 'center', gap: 2 },
  label: { fontSize: 10, lineHeight: 14 },
}));
