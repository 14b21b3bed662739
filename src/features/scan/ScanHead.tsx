/*
 * Stacks what stands above the window: the navigation bar, the owner's content, the payment and
 * the tip. All of it comes from the mask's props, and Bar takes from them what the navigation bar
 * needs.
 */
import { View } from 'react-native';
import { BarButton, NavigationBar } from '#/components/page/NavigationBar';
import { makeStyles } from '#/components/styles';
import type { MaskProps } from './maskProps';
import { PayBlock } from './PayBlock';
import { Tip } from './ScanControls';

/** What stands above a scanner's window: the bar, the payment, the tip. */
export function ScanHead(props: MaskProps) {
  const s = useStyles();
  // The tip's room keeps its minimum height of 56 even when the tip is hidden, so hiding it
  // doesn't shift the window.
  return (
    <>
      <Bar {...props} />
      {props.otherPageContainerAttribute?.contentCon?.()}
      {props.vexaCashierPayInfo && <PayBlock {...props.vexaCashierPayInfo} />}
      <View pointerEvents="none" style={s.tipRoom}>
        <Tip {...props} />
      </View>
    </>
  );
}

/** With what the owner puts into it. */
function Bar({
  headerText,
  headerRightBtnText: label,
  btnCallback,
  otherPageContainerAttribute = {},
  backCallback,
}: MaskProps) {
  const s = useStyles();
  // These three are drawn elsewhere in the mask and are taken out here, so that the rest can be
  // spread on the navigation bar. That spread comes last and overrides the title, the styles and
  // the back function.
  const { contentCon, bottomCons, footerCon, ...attributes } = otherPageContainerAttribute;
  return (
    <NavigationBar
      title={headerText}
      titleStyle={s.title}
      leftFunc={backCallback}
      navigationBarStyle={s.bar}
      rightCon={label ? <BarButton label={label} color="#FFFFFF" onPress={() => btnCallback?.()} /> : undefined}
      {...attributes}
    />
  );
}

const useStyles = makeStyles(() => ({
  bar: { backgroundColor: 'transparent', borderBottomWidth: 0 },
  tipRoom: { minHeight: 56, justifyContent: 'flex-end' },
  title: { fontSize: 16, color: '#FFFFFF' },
}));
