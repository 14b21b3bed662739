/*
 * Shows a drawer and a bottom sheet that open within one page box. Two buttons set a single state
 * naming the open panel, each panel compares it with its own name, and every close callback clears
 * it. Since the state holds one name at most, the two can't be visible together.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { KivActionPanel } from '#/components/older/KivActionPanel';
import { KivAffixPage } from '#/components/older/KivAffixPage';
import { KivDrawer } from '#/components/older/KivDrawer';
import { makeStyles } from '#/components/styles';

/** The drawer and the sheet of older screens, each within its page. */
export default function OlderPanels() {
  const s = useStyles();
  // The sheet gets the width of the window, not one measured from the page box.
  const { width: screenWidth } = useWindowDimensions();
  // Undefined, the start value, means that neither is open. Setting 'sheet' while the drawer is
  // open closes the drawer in the same render.
  const [open, setOpen] = useState<'drawer' | 'sheet'>();
  // Shared by a press beside the drawer, the sheet's own close and the hardware back button.
  // Despite their names, canPressBlankClose and onPressMaskClose are plain flags here; the
  // callbacks next to them do the closing.
  const close = () => setOpen(undefined);
  return (
    <View style={s.page}>
      <KivAffixPage>
        <View style={s.buttons}>
          <KivButton kind="second" title="抽屉" onPress={() => setOpen('drawer')} />
          <KivButton kind="second" title="底部面板" onPress={() => setOpen('sheet')} />
        </View>
      </KivAffixPage>
      <KivDrawer
        visible={open === 'drawer'}
        canPressBlankClose
        onPressBlankClose={close}
        icon={
          <View style={s.handle}>
            <Picture source={ChevronRight} size={16} />
          </View>
        }
        container={<Text style={[s.fontTitle16, s.p12]}>筛选条件</Text>}
      />
      <KivActionPanel
        visible={open === 'sheet'}
        title="选择发票类型"
        screenWidth={screenWidth}
        onPressMaskClose
        onClose={close}
        onHardwareBack={close}
        content={<Text style={[s.fontTitle16, s.p12]}>电子普通发票</Text>}
      />
    </View>
  );
}

/**
 * The fixed height and hidden overflow cut off whatever reaches past the page's edge, so a panel
 * lying partly outside doesn't cover the sections around it.
 */
const useStyles = makeStyles((c) => ({
  page: { height: 480, overflow: 'hidden', backgroundColor: c.field },
  buttons: { gap: 12, padding: 12 },
  handle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));
