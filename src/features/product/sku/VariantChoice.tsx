/*
 * Lets the guide pick a value for each property in which the skus differ, or lists the picked
 * values as text when they are fixed. It holds no choice itself: `values` comes in by property
 * name, and a pick goes out through `onSelect` under that same name.
 */
import { Text, View } from 'react-native';
import { optionStyles } from '#/components/form/optionStyles';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaRadioGroup } from '#/kit/VexaRadioGroup';
import { VexaThemeText } from '#/kit/VexaThemeText';
import type { SaleProperty } from '../detail/productRecords';
import type { PropertyValues } from './variants';

interface Props {
  properties?: readonly SaleProperty[] | null;
  values: PropertyValues;
  /** Of the panel. */
  width: number;
  isFixed?: boolean;
  onSelect: (name: string, value: string) => void;
}

/** Colour, size and whatever else the skus of a product differ in. */
export function VariantChoice({ properties, values, width, isFixed, onSelect }: Props) {
  const s = useStyles();
  if (!properties?.length) return null;
  // Values follow the order of `properties`: red and L give "red,L". One without a value leaves
  // its place empty, as in "red,".
  if (isFixed) {
    return (
      <View style={[s.mh16, s.mt16]}>
        <Text style={[s.fontTitle16, s.fontBold]}>{t('selectedSpecification')}</Text>
        <Text style={[s.fontTitle16, s.mt8]}>
          {properties.map(({ salePropName }) => values[salePropName]).join(',')}
        </Text>
      </View>
    );
  }
  // A third of the width at least, and more for a long label. Where `px2dp` changes nothing, a
  // panel of 400 gives (400 - 64) / 3 = 112.
  const option = (label: string, _: number, isSelected: boolean) => (
    <View style={[s.option, s.place, { minWidth: (width - px2dp(64)) / 3 }, isSelected && s.chosen]}>
      <VexaThemeText style={[s.word, isSelected && s.chosenWord]}>{label}</VexaThemeText>
    </View>
  );
  return properties.map(({ salePropName: name, salePropValues }) => (
    <View key={name} style={s.mt16}>
      <Text style={[s.fontTitle16, s.fontBold, s.ml16]}>{name}</Text>
      <VexaRadioGroup
        accessibilityLabel={name}
        options={salePropValues}
        selectedOption={values[name] ?? ''}
        onSelect={(value) => onSelect(name, value)}
        renderOption={option}
      />
    </View>
  ));
}

const useStyles = makeStyles((c) => ({
  ...optionStyles(c),
  place: { marginLeft: 16, marginTop: 12 },
}));
