/*
 * Draws the heading, dividing line and product name around photo places, sharing one set of
 * styles.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';

export const Divider = () => <View style={useStyles().divider} />;

export function SectionHeader({ text }: { text: string }) {
  const s = useStyles();
  return (
    <>
      <Text role="heading" style={s.header}>
        {text}
      </Text>
      <Divider />
    </>
  );
}

export const SkuName = ({ text }: { text: string }) => (
  <Text numberOfLines={2} style={useStyles().name}>
    {text}
  </Text>
);

/**
 * Stands below the components that use it, which works because they call it only while rendering,
 * when the module has been evaluated.
 */
const useStyles = makeStyles((c) => ({
  header: { paddingVertical: 12, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  divider: { height: 1, backgroundColor: c.line },
  name: { marginTop: 12, fontSize: 16, lineHeight: 22, color: c.text },
}));
