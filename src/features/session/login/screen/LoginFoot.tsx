import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { icpCode } from '#/shell/config';
import { Global } from '#/shell/Global';
import { useSelect } from '#/shell/store';
import type { LoginType } from '../loginTypes';

interface Props {
  changeLoginType: (type: LoginType) => void;
  /** Runs on a press on the version: support asks for it. */
  uploadLog: () => void;
}

/** Below the form: other ways to sign in, and which application this is. */
export const LoginFoot = memo(({ changeLoginType, uploadLog }: Props) => {
  const s = useStyles();
  const otherLoginTypes = useSelect((state) => state.login.otherLoginTypes);
  return (
    <View>
      <View style={s.caption}>
        <View style={s.line} />
        <Text style={s.fontSubtitle12}>{t('otherLoginTypes')}</Text>
        <View style={s.line} />
      </View>
      <View style={s.types}>
        {otherLoginTypes.map((type) => (
          <KivTouchableOpacity
            key={type.key}
            isNeedTimeOut={false}
            style={s.type}
            onPress={() => changeLoginType(type)}
          >
            <View style={s.circle}>
              <Picture source={type.logo} size={20} />
            </View>
            <Text style={s.fontTitle12}>{type.name}</Text>
          </KivTouchableOpacity>
        ))}
      </View>
      <Text style={s.version} onPress={uploadLog}>
        {t('versionNumberFormatted', [Global.showVersion ?? ''])}
      </Text>
      <ICPInfo />
    </View>
  );
});

/** The application's filing number; leads to the public record. */
function ICPInfo() {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity role="link" hitSlop={12} style={s.filing} onPress={() => Actions.push({ routeName: 'ICPH5' })}>
      <Text style={s.fontSubtitle12}>{`${t('recordNumber')}${icpCode} `}</Text>
      <Picture source={ChevronRight} size={10} color={colors.text3} />
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  caption: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  line: { width: 72, height: 1, backgroundColor: c.line },
  types: { minHeight: 70, marginTop: 12, flexDirection: 'row', justifyContent: 'center' },
  type: { width: 112, alignItems: 'center', gap: 6 },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: c.line,
    alignItems: 'center',
    justifyContent: 'center',
  },
  version: { marginTop: 20, fontSize: 12, lineHeight: 18, textAlign: 'center', color: c.text2 },
  filing: { marginTop: 8, flexDirection: 'row', alignItems: 'center', alignSelf: 'center' },
}));
