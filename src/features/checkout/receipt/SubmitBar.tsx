/*
 * A bar with the confirm button of the receipt form, whose colours tell whether it can be
 * submitted now.
 */
import { View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useColorTheme } from '#/kit/theme';

interface Props {
  canSubmit: boolean;
  loading: boolean;
  onPress: () => void;
}

/** The button works while it is grey, too: then it tells what is missing. */
export function SubmitBar({ canSubmit, loading, onPress }: Props) {
  const s = useStyles();
  const isDark = useColorTheme() === 'dark';
  // Saving turns the button grey even when the form is complete. Only the look depends on this:
  // `onPress` is passed on in either case, so its owner has to decide what a press does.
  const isRed = canSubmit && !loading;
  return (
    <View style={s.bar}>
      <KivButton
        kind="main"
        title={t('editSalesReceiptConfirm')}
        contentContainerStyle={[s.button, !isRed && (isDark ? s.greyDark : s.grey)]}
        textStyle={!isRed && s.dark}
        onPress={onPress}
      />
    </View>
  );
}

/**
 * The button's 536 is the inner width of the form above it: 560 less 12 of padding on both sides.
 */
const useStyles = makeStyles((c) => ({
  bar: {
    height: 64,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  button: { width: '100%', maxWidth: 536, height: 44, alignSelf: 'center' },
  grey: { backgroundColor: '#D6D6D6' },
  greyDark: { backgroundColor: c.outline },
  dark: { color: c.text },
}));
