/*
 * Shows the chosen area code as a button and lets the user pick another from a panel. The codes
 * come from `list` if the form gives one; otherwise a press loads them for the form's scene, and
 * they are kept for later presses. Codes are compared and handed out in four digits, so "86" and
 * "0086" mean the same. The chosen code belongs to the form: this component holds only the loaded
 * codes and whether the panel is open.
 */
import { type ReactNode, useState } from 'react';
import { Image, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { sayFailure } from '#/components/dialog/sayFailure';
import { arrowDownIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { PageOverlay } from '#/components/page/PageOverlay';
import { SelectPanel } from '#/components/sheet/SelectPanel';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { makeStyles, useColors } from '#/components/styles';
import type { PhoneCodeInfo } from '#/features/languages/internationalizationDefaults';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import {
  AREA_CODE_SCENE_TYPE,
  type AreaCode,
  type AreaCodeScene,
  normalizeAreaCodeFor4Digits as fourDigits,
  queryAreaCodeList,
} from './areaCodes';

interface Props {
  /** The code that holds: "0086". */
  value?: string;
  /**
   * Gets the code in four digits, such as "0086", however the list writes it.
   */
  onChange: (areaCode: string) => void;
  /** The form that asks. */
  sceneType?: AreaCodeScene;
  triggerStyle?: StyleProp<ViewStyle>;
  /** The codes on offer; without it they are those of the tenant. */
  list?: readonly PhoneCodeInfo[];
  /**
   * Draws the trigger's content in place of flag and code; if it returns null or undefined, the
   * usual content appears. It is handed an entry of `list`, so it gets none when the codes were
   * loaded here.
   */
  triggerRender?: (current: { currentPhoneCodeInfo?: PhoneCodeInfo }) => ReactNode;
}

/**
 * Brings the entries of a given list into the shape of loaded ones, so the panel deals with a
 * single type.
 */
const toAreaCode = ({ phoneCode, nationalFlagUrl }: PhoneCodeInfo): AreaCode => ({
  areaCode: fourDigits(phoneCode),
  flagUrl: nationalFlagUrl,
});
/**
 * Drops the leading zeros for display: "0086" becomes "+86" and "0852" becomes "+852". An empty
 * code would give a bare "+", which is why the trigger tests `code` first.
 */
const shown = (areaCode: string) => `+${areaCode.replace(/^0+/, '')}`;
/**
 * The code serves as its own name, so nameRender in the panel receives a code to format.
 */
const keys = { codeKey: 'areaCode', nameKey: 'areaCode', urlKey: 'flagUrl' };

/** Choice of the country that a phone number belongs to. */
export function AreaCodeSelectByTenant(props: Props) {
  const { value, onChange, sceneType = AREA_CODE_SCENE_TYPE.DEFAULT, triggerStyle, list, triggerRender } = props;
  const s = useStyles();
  const colors = useColors();
  const [isOpen, setOpen] = useState(false);
  // Empty until a request has succeeded. A failed one leaves it so, and the next press asks again.
  const [loaded, setLoaded] = useState<readonly AreaCode[]>([]);
  const codes = list?.map(toAreaCode) ?? loaded;
  // Empty when no value is given; the label and the trigger then show no code.
  const code = fourDigits(value);
  // Both sides are normalized, so a loaded "86" is found for a value of "0086".
  const current = codes.find(({ areaCode }) => fourDigits(areaCode) === code);

  const alone = useAlone();
  async function open(): Promise<void> {
    if (!codes.length) {
      const { success, data, resCodeToMessage } = await queryAreaCodeList({ sceneType });
      // A success without codes is reported as a failure too, so that a request which brought
      // nothing doesn't open an empty panel.
      if (!success || !data?.length) return sayFailure({ success, resCodeToMessage }, 'areaCodesFailed');
      setLoaded(data);
    }
    setOpen(true);
  }
  const choose = ({ areaCode }: AreaCode) => {
    setOpen(false);
    onChange(fourDigits(areaCode));
  };
  // The panel is mounted only while it is open, so its state starts anew each time. With
  // triggerRender the trigger's own look is left out and only triggerStyle applies.
  return (
    <>
      <VexaTouchable
        aria-label={`${t('areaCode')} ${code && shown(code)}`}
        hitSlop={{ top: 8, bottom: 8 }}
        style={triggerRender ? triggerStyle : [s.trigger, triggerStyle]}
        onPress={() => void alone(open)}
      >
        {triggerRender?.({
          currentPhoneCodeInfo: list?.find(({ phoneCode }) => fourDigits(phoneCode) === code),
        }) ?? (
          <>
            {current?.flagUrl && <Image source={{ uri: current.flagUrl }} style={s.flag} />}
            <Text style={[s.fontTitle16, s.fontMedium]}>{code && shown(code)}</Text>
            <View style={s.arrow}>
              <Picture source={arrowDownIcon} size={12} color={colors.text3} />
            </View>
            <View style={s.divider} />
          </>
        )}
      </VexaTouchable>
      {isOpen && (
        <PageOverlay>
          <CodePanel codes={codes} current={current} onClose={() => setOpen(false)} onConfirm={choose} />
        </PageOverlay>
      )}
    </>
  );
}

interface PanelProps {
  codes: readonly AreaCode[];
  current?: AreaCode;
  onClose: () => void;
  onConfirm: (code: AreaCode) => void;
}

/**
 * A component of its own, so that useIsPlaced begins when the overlay's content is mounted and not
 * with the trigger. SelectPanel is told to be visible only once that hook agrees.
 */
function CodePanel({ codes, ...rest }: PanelProps) {
  const s = useStyles();
  const metrics = useSelect((state) => state.commonModelStyles);
  const isPlaced = useIsPlaced();
  return (
    <SelectPanel
      visible={isPlaced}
      commonModelStyles={metrics}
      title={t('areaCode')}
      list={codes}
      listItemKeyInfo={keys}
      currentSelect={rest.current}
      currentSelectDesc={t('currentAreaCode')}
      nameRender={(areaCode) => <Text style={[s.fontTitle16, s.fontMedium]}>{shown(areaCode)}</Text>}
      onClose={rest.onClose}
      onConfirm={rest.onConfirm}
    />
  );
}

/**
 * fontTitle16 and fontMedium, used above, aren't defined here: makeStyles supplies them. The
 * height of 44 and the hitSlop of 8 above and below give 60 that react to a press.
 */
const useStyles = makeStyles((c) => ({
  trigger: { minWidth: 80, height: 44, flexDirection: 'row', alignItems: 'center', backgroundColor: c.card },
  flag: { width: 21, height: 14, marginRight: 6 },
  arrow: { marginLeft: 8 },
  divider: { width: 1, height: 16, marginHorizontal: 8, backgroundColor: c.outline },
}));
