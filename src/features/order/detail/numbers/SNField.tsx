/*
 * Draws the box for one serial number, with a scan button when the caller gives onScan, and a
 * warning below it. The text lives with the caller: typing goes out through onChange and comes
 * back as text. A scan hands nothing to this component, so the caller has to put the scanned
 * number into text itself.
 */
import { Text, TextInput, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { scanIcon, tipIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  text: string;
  /**
   * Gets the text just as it was typed, spaces included; the caller decides what counts as a
   * number.
   */
  onChange: (text: string) => void;
  /** Without it the number can only be typed. */
  onScan?: () => void;
}

/** Takes a serial number, which can't be changed once it is saved. */
export function SNField({ text, onChange, onScan }: Props) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.flex1}>
      <View style={s.field}>
        <TextInput
          aria-label={t('pleaseInputSNNum')}
          placeholder={t('pleaseInputSNNum')}
          placeholderTextColor={colors.text2}
          autoCapitalize="none"
          autoCorrect={false}
          value={text}
          style={s.input}
          onChangeText={onChange}
        />
        {onScan && (
          <KivTouchableOpacity aria-label={t('scan')} timeOut={1000} style={s.scan} onPress={onScan}>
            <Picture source={scanIcon} size={20} />
          </KivTouchableOpacity>
        )}
      </View>
      <View style={s.warning}>
        <Picture source={tipIcon} size={16} color={colors.attentionText} />
        <Text style={s.warningWord}>{t('snNumberCannotModifiedPleaseCheckCarefully')}</Text>
      </View>
    </View>
  );
}

/**
 * The scan button is as high as the field, which gives its 20 wide picture a touch area of 44 by
 * 44.
 */
const useStyles = makeStyles((c) => ({
  field: { height: 44, flexDirection: 'row', borderRadius: 4, backgroundColor: c.field },
  input: { flex: 1, minWidth: 0, paddingHorizontal: 12, fontSize: 16, color: c.text, outlineWidth: 0 },
  scan: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  warning: { marginTop: 12, flexDirection: 'row', gap: 4 },
  warningWord: { flex: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
