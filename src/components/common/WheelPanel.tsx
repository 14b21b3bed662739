import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { KivActionPanel } from './KivActionPanel';
import { KivTouchableOpacity } from './KivTouchableOpacity';
import { makeStyles } from './styles';
import { Wheels, type WheelsHandle } from './Wheels';
import { type ColumnsOf, restingRows } from './wheelRows';

interface ContentProps {
  title: string;
  cancel?: string;
  confirm?: string;
  /** The key of the row on which each column begins; the first row where there is none of that key. */
  chosen: readonly string[];
  columns: ColumnsOf;
  /** Another row has come to rest, as when the cities of its province are needed. */
  onTurn?: (chosen: readonly string[]) => void;
  /** Gets the keys of the rows in the band. */
  onConfirm: (chosen: readonly string[]) => void;
  /** The button at the left was pressed, which means more than to leave. */
  onCancel?: () => void;
  onClose: () => void;
}

/**
 * A panel in which rows are turned into a band to choose them, in columns side by side. Place it from the start and
 * switch `visible` later. It closes with every way out, and begins anew with each opening.
 */
export function WheelPanel({ visible, ...content }: ContentProps & { visible: boolean }) {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  return (
    <KivActionPanel
      visible={visible}
      commonModelStyles={commonModelStyles}
      title={content.title}
      onClose={content.onClose}
      onPressMaskClose
      detail={<WheelContent {...content} />}
    />
  );
}

function WheelContent(props: ContentProps) {
  const { title, cancel = t('cancel'), confirm = t('confirm'), columns, onTurn, onConfirm, onCancel, onClose } = props;
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  const [chosen, setChosen] = useState(props.chosen);
  const wheels = useRef<WheelsHandle>(null);
  /** It stood there when the finger came down; the press counts a moment later. */
  const pressed = useRef<readonly string[]>(undefined);

  function rest(next: readonly string[]): void {
    setChosen(next);
    onTurn?.(next);
  }
  function take(): void {
    const taken = pressed.current ?? wheels.current?.inBand() ?? [];
    pressed.current = undefined;
    // There is nothing to choose, or the cities of a province that was just turned to are still on their way.
    if (taken.includes('')) {
      if (!taken[0]) onClose();
      else if (String(taken) !== String(restingRows(columns, chosen))) rest(taken);
      return;
    }
    onConfirm(taken);
    onClose();
  }
  return (
    <View style={[s.panel, { paddingBottom: bottomBarHeight }]}>
      <View style={s.header}>
        <KivTouchableOpacity
          style={s.way}
          onPress={() => {
            onCancel?.();
            onClose();
          }}
        >
          <Text style={s.fontTitle18}>{cancel}</Text>
        </KivTouchableOpacity>
        <Text role="heading" numberOfLines={1} style={s.title}>
          {title}
        </Text>
        <KivTouchableOpacity
          isNeedTimeOut={false}
          style={[s.way, s.end]}
          onPressIn={() => {
            pressed.current = wheels.current?.inBand();
          }}
          onPress={take}
        >
          <Text style={s.fontRed18}>{confirm}</Text>
        </KivTouchableOpacity>
      </View>
      <Wheels ref={wheels} chosen={chosen} columns={columns} onRest={rest} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  panel: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    overflow: 'hidden',
    backgroundColor: c.card,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  header: { height: 70, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center' },
  way: { minWidth: 80, height: 44, justifyContent: 'center' },
  end: { alignItems: 'flex-end' },
  title: { flex: 1, fontSize: 22, lineHeight: 30, fontWeight: '500', textAlign: 'center', color: c.text },
}));
