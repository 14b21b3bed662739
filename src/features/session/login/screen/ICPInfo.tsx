import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { icpCode } from '#/shell/config';

/** The application's filing number; leads to the public record. */
export function ICPInfo() {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity role="link" hitSlop={12} style={s.line} onPress={() => Actions.push({ routeName: 'ICPH5' })}>
      <Text style={s.fontSubtitle12}>{`${t('recordNumber')}${icpCode} `}</Text>
      <Picture source={ChevronRight} size={10} color={colors.text3} />
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles(() => ({
  line: { marginTop: 8, flexDirection: 'row', alignItems: 'center', alignSelf: 'center' },
}));
