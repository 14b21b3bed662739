import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';

interface Props {
  label: string;
  required?: boolean;
  children: ReactNode;
}

/** A band of a form: what it asks for, and the answer below. */
export function FormItem({ label, required = true, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.band}>
      <Text style={s.fontSubtitle14}>
        {label}
        {required && <Text style={s.fontRed14}> *</Text>}
      </Text>
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { gap: 8, padding: 12, backgroundColor: c.card },
}));
