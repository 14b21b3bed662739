import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { removeIcon } from '../images/icons';
import { Picture } from '../images/Picture';
import { makeStyles, useColors } from '../styles';

/** In a browser a press would take the focus from the field, and with it the button that is being pressed. */
const keepsFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

interface Props {
  onPress?: () => void;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Empties the field that it stands in. Keys do that in the field itself, which would be left on the way here. */
export function ClearButton({ onPress, icon, style }: Props) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View {...keepsFocus}>
      <VexaTouchable aria-label={t('clearInput')} tabIndex={-1} style={[s.touch, style]} onPress={onPress}>
        {icon ?? <Picture source={removeIcon} size={16} color={colors.text3} />}
      </VexaTouchable>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  touch: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
