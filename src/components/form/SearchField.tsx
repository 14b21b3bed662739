import { VexaSearchInput, type VexaSearchInputProps } from '#/kit/VexaSearchInput';
import { makeStyles, useColors } from '../styles';

/** A search field within a page or a sheet, looking like the one of a page's bar. */
export function SearchField({ style, ...rest }: VexaSearchInputProps) {
  const s = useStyles();
  const { text2 } = useColors();
  return (
    <VexaSearchInput
      autoCapitalize="none"
      placeholderTextColor={text2}
      {...rest}
      style={[s.field, style]}
      inputStyle={s.fontTitle16}
    />
  );
}

const useStyles = makeStyles(() => ({ field: { width: '100%', height: 36 } }));
