import { type ReactNode, useEffect } from 'react';
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivInputItem } from '#/components/form/KivInputItem';
import { makeStyles, useColors } from '#/components/styles';
import { KivMainUtil } from '#/host/KivMainUtil';

interface Props {
  title: string;
  /** Of the goods. */
  name?: string;
  /** Names the lowest and the highest price. */
  placeholder: string;
  price: string;
  maxLength: number;
  onChange: (price: string) => void;
  /** What is said of the price so far. */
  children?: ReactNode;
  onClose: () => void;
  onConfirm: () => void;
}

/** A field for another price. */
export function BargainForm({
  title,
  name,
  placeholder,
  price,
  maxLength,
  onChange,
  children,
  onClose,
  onConfirm,
}: Props) {
  const s = useStyles();
  const colors = useColors();
  useEffect(() => {
    // The dialog keeps clear of the keyboard by itself.
    KivMainUtil.setKeyboardManagerEnable(false);
    return () => KivMainUtil.setKeyboardManagerEnable(true);
  }, []);
  return (
    <KivDialog
      show
      onFocusUp
      titleText={title}
      contentElement={
        <View style={s.body}>
          <Text numberOfLines={1} style={[s.fontSubtitle14, s.textCenter]}>
            {name}
          </Text>
          <KivInputItem
            autoFocus
            type="decimal-pad"
            aria-label={title}
            placeholder={placeholder}
            placeholderTextColorCss={colors.text2}
            inputStyleCss={s.input}
            value={price}
            maxLength={maxLength}
            onChange={onChange}
          />
          {children}
        </View>
      }
      onClose={onClose}
      onConfirm={onConfirm}
    />
  );
}

const useStyles = makeStyles(() => ({
  body: { flex: 1, gap: 8 },
  // The line below tells where the focus is.
  input: { outlineWidth: 0 },
}));
