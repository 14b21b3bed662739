/*
 * Shows a titled dialog with an optional text and a row of buttons, in the look of the mini-apps.
 * `KivModal` builds the card and its content once and puts them into `MacModal` on macOS or
 * `VexaDialog` elsewhere. It holds no state: the caller's `visible` alone opens and closes it.
 */
import { Platform, Text, useWindowDimensions, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { t } from '#/i18n/i18n';
import { VexaDialog, type VexaDialogProps } from '#/kit/VexaDialog';
import { baseStyles, ColorEnum, cStyles } from './cStyles';
import { MacModal } from './MacModal';

interface ModalAction {
  title: string;
  onPress: () => void;
  variant?: 'primary' | 'secondary';
}

/**
 * The omitted props are those that `KivModal` sets itself, so a caller can't override them through
 * `rest`.
 */
interface KivModalProps extends Omit<VexaDialogProps, 'show' | 'children' | 'dialogStyle' | 'overlayStyle'> {
  title?: string;
  content?: string;
  /** The last one is the main one, unless an action says otherwise. */
  actions?: readonly ModalAction[];
  onRequestClose?: () => void;
  /** The caller hides the dialog, whatever is pressed. */
  visible: boolean;
}

/**
 * An empty title counts as none and gives way to the `tips` text; an empty content leaves out its
 * line.
 */
function Content({ title, content, actions = [] }: Pick<KivModalProps, 'title' | 'content' | 'actions'>) {
  return (
    <View style={s.content}>
      <Text style={[baseStyles.fontTitle22, baseStyles.fontBold, s.centred]}>{title || t('tips')}</Text>
      {content ? <Text style={[s.text, s.centred]}>{content}</Text> : null}
      <View style={s.buttons}>
        {actions.map(({ title: label, onPress, variant }, index) => {
          // Of two actions without a variant, index 0 becomes secondary and index 1 primary. An
          // explicit `primary` on the first doesn't demote the last, so the last then needs
          // `secondary`.
          const isPrimary = (variant ?? (index === actions.length - 1 ? 'primary' : 'secondary')) === 'primary';
          // The title is also the key, so the actions of one dialog need different titles.
          return (
            <KivButton
              key={label}
              title={label}
              style={baseStyles.flex1}
              contentContainerStyle={[s.button, isPrimary && baseStyles.bgColorRed]}
              textStyle={[s.label, isPrimary && s.primaryLabel]}
              onPress={onPress}
            />
          );
        })}
      </View>
    </View>
  );
}

/** A dialog of the mini-apps' own. */
export function KivModal({ title, content, actions, visible, onRequestClose = () => {}, ...rest }: KivModalProps) {
  const { width, height } = useWindowDimensions();
  // The smallest limit wins, and the shorter side counts so that turning the device keeps the
  // width. A window of 390 by 844 gives 335.4 either way round; 768 by 1024 stops at 400; at 320
  // by 640 the margin of 48 decides, with 272 against 275.2.
  const card = [s.card, { width: Math.min(400, 0.86 * Math.min(width, height), width - 48) }];
  const inside = <Content title={title} content={content} actions={actions} />;
  // The cast lets the comparison compile where the type of `Platform.OS` doesn't list `macos`.
  if (Platform.OS === ('macos' as string)) {
    return (
      <MacModal visible={visible}>
        <View style={[baseStyles.columnCenterCenter, s.backdrop, baseStyles.flex1]}>
          <View style={card}>{inside}</View>
        </View>
      </MacModal>
    );
  }
  return (
    <VexaDialog
      {...rest}
      show={visible}
      onRequestClose={onRequestClose}
      accessibilityLabel={title || t('tips')}
      overlayStyle={s.backdrop}
      dialogStyle={card}
    >
      {inside}
    </VexaDialog>
  );
}

/**
 * `cStyles` scales the paddings, margins, font sizes and radii here; `gap`, `minHeight`,
 * `lineHeight` and `borderWidth` stay as written. The card's width is added at render, so it isn't
 * scaled.
 */
const s = cStyles({
  backdrop: { backgroundColor: 'rgba(0,0,0,0.45)' },
  card: { backgroundColor: ColorEnum.White_FF, borderRadius: 12 },
  content: { padding: 24 },
  centred: { textAlign: 'center' },
  text: { marginTop: 12, fontSize: 16, lineHeight: 24, color: ColorEnum.Gray_80 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: ColorEnum.Red_FA,
    borderRadius: 4,
    backgroundColor: ColorEnum.White_FF,
  },
  label: { fontSize: 16, fontWeight: '500', color: ColorEnum.Red_FA },
  primaryLabel: { color: ColorEnum.White_FF },
});
