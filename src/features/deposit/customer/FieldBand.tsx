/*
 * Draws one field of a form as a padded band: title at the left, optional hint at the right, and
 * the caller's input below. It holds no state and checks no input; `required` only adds the
 * asterisk.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';

interface Props {
  title: string;
  required?: boolean;
  /** At the right of the title. */
  hint?: string;
  children: ReactNode;
}

/** A field of a form below its title. */
export function FieldBand({ title, required, hint, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.band}>
      <View style={s.head}>
        <Text style={s.title}>
          {title}
          {required && <Text style={s.required}> *</Text>}
        </Text>
        {hint && <Text style={s.fontSubtitle12}>{hint}</Text>}
      </View>
      {children}
    </View>
  );
}

/**
 * The band has no padding at its bottom, so the space below the input must come from the children.
 */
const useStyles = makeStyles((c) => ({
  band: { paddingTop: 12, paddingHorizontal: 12, backgroundColor: c.card },
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  title: { fontSize: 14, lineHeight: 20, color: c.text2 },
  required: { color: c.actionText },
}));
