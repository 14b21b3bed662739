import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';
import { i18n, isChinese } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { RouteProps } from '#/shell/feature';
import { useCommonStyles } from '../styles';

type AgreementType = RouteProps<'CommonAgreementPage'>['agreementType'];

/** The keyboard of a browser reaches a link in a text, but presses only the browser's own kind. */
const keys = {
  onKeyDown({ key, currentTarget }: { key: string; currentTarget: { click: () => void } }) {
    if (key === 'Enter') currentTarget.click();
  },
};

interface AgreementItemProps extends TextProps {
  agreementType: AgreementType;
}

/** The title of an agreement; a press opens its page. */
export function AgreementItem({ agreementType, style, ...rest }: AgreementItemProps) {
  const s = useCommonStyles();
  return (
    <Text
      role="link"
      {...keys}
      onPress={() => Actions.push({ routeName: 'CommonAgreementPage', props: { agreementType } })}
      {...rest}
      style={[s.fontRed12, style]}
    >
      {isChinese() ? `《${agreementType.title}》` : agreementType.title}
    </Text>
  );
}

interface MultiAgreementProps extends TextProps {
  agreementTypeList: readonly AgreementType[];
  /** What stands before the first title, in this language. */
  getFirstPrefixElem?: (language: string) => ReactNode;
  splitStyle?: StyleProp<TextStyle>;
}

/** Several agreement titles as a run of texts, to stand inside a sentence. */
export function MultiAgreement(props: MultiAgreementProps) {
  const { agreementTypeList, getFirstPrefixElem, style, splitStyle, ...rest } = props;
  const s = useCommonStyles();
  const separator = (index: number) => {
    if (index === 0 && getFirstPrefixElem) return getFirstPrefixElem(i18n.language);
    if (isChinese()) return null;
    return <Text style={[s.fontTitle12, index > 0 && splitStyle]}>{index === 0 ? ' ' : ', '}</Text>;
  };
  return agreementTypeList.map((agreementType, index) => (
    <Text key={agreementType.key} {...rest}>
      {separator(index)}
      <AgreementItem
        agreementType={agreementType}
        style={[!isChinese() && { textDecorationLine: 'underline' }, style]}
      />
    </Text>
  ));
}
