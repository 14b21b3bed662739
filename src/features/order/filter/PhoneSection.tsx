/*
 * Edits a phone number together with its area code and keeps neither itself. Whichever of the two
 * changes, the parent receives both in one call, with the number already reduced to digits and cut
 * to the length that the area code allows. The parent has to pass them back for the fields to show
 * them.
 */
import { Text, TextInput, View } from 'react-native';
import { FilterSection } from '#/components/filter/FilterSection';
import { useFilterStyles } from '#/components/filter/filterStyles';
import { arrowDownIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { AreaCodeSelectByTenant } from '#/features/customer/areaCode/AreaCodeSelectByTenant';
import { AREA_CODE_SCENE_TYPE, type AreaCodeScene } from '#/features/customer/areaCode/areaCodes';
import { t } from '#/i18n/i18n';
import { getPhoneMaxLength } from '#/i18n/tenant';

interface Props {
  title: string;
  /** Four digits: "0852"; empty for any country. */
  areaCode: string;
  phone: string;
  /** The form whose area codes are on offer. */
  sceneType?: AreaCodeScene;
  onChange: (areaCode: string, phone: string) => void;
}

/**
 * Strips first and cuts afterwards, so separators don't use up the length. Where 11 digits are
 * allowed, "138-0013x8000999" gives "13800138000"; cutting first would leave just nine digits.
 */
const phoneOf = (typed: string, areaCode: string) => typed.replace(/\D/g, '').slice(0, getPhoneMaxLength(areaCode));

/** A phone number with its country. */
export function PhoneSection({ title, areaCode, phone, onChange, ...form }: Props) {
  // Forms other than the order filter pass their own scene; the default fits the filter.
  const { sceneType = AREA_CODE_SCENE_TYPE.ORDER_QUERY } = form;
  const s = useStyles();
  const filter = useFilterStyles();
  const colors = useColors();
  // Number() drops the leading zero for display, so "0852" reads +852, while onChange still hands
  // on the code as selected. A new country cuts the number already typed again, because its limit
  // may be shorter.
  return (
    <FilterSection title={title}>
      <View style={[filter.field, s.row]}>
        <AreaCodeSelectByTenant
          value={areaCode}
          sceneType={sceneType}
          triggerStyle={s.country}
          triggerRender={() => (
            <>
              <Text style={areaCode ? s.fontTitle16 : s.fontSubtitle16}>
                {areaCode ? `+${Number(areaCode)}` : t('areaCode')}
              </Text>
              <Picture source={arrowDownIcon} size={12} color={colors.text3} />
            </>
          )}
          onChange={(code) => onChange(code, phoneOf(phone, code))}
        />
        <TextInput
          aria-label={title}
          placeholder={t('enterPhoneToFilter')}
          placeholderTextColor={colors.text2}
          keyboardType="number-pad"
          autoComplete="off"
          value={phone}
          style={[filter.input, s.flex1]}
          onChangeText={(typed) => onChange(areaCode, phoneOf(typed, areaCode))}
        />
      </View>
    </FilterSection>
  );
}

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  country: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
