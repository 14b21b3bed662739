import { useEffect, useState } from 'react';
import { Alert, Switch, Text, View } from 'react-native';
import { useSteady } from '#/shell/useSteady';
import { BLUE, Field, useStyles } from '../parts';

/** What to do once a field is left. Devices don't tell it when the whole panel is. */
export function useLeaving(commit: () => void): () => void {
  const leave = useSteady(commit);
  useEffect(() => leave, [leave]);
  return leave;
}

interface SwitchRowProps {
  title: string;
  hint: string;
  value: boolean;
  onChange: (isOn: boolean) => void;
}

export function SwitchRow({ title, hint, value, onChange }: SwitchRowProps) {
  const s = useStyles();
  return (
    <View style={[s.group, s.row]}>
      <View style={s.flex1}>
        <Text style={s.title}>{title}</Text>
        <Text style={s.hint}>{hint}</Text>
      </View>
      <Switch
        aria-label={title}
        value={value}
        trackColor={{ true: BLUE }}
        thumbColor="white"
        onValueChange={onChange}
      />
    </View>
  );
}

interface LimitProps {
  title: string;
  value: number;
  /** What is said of a number that is too large. */
  tooLarge: string;
  onChange: (most: number) => void;
}

/** How many records are kept. It counts once the field is left. */
export function LimitRow({ title, value, tooLarge, onChange }: LimitProps) {
  const s = useStyles();
  const [typed, setTyped] = useState<string>();
  const leave = useLeaving(() => {
    setTyped(undefined);
    if (typed === undefined) return;
    const most = Number.parseInt(typed, 10);
    if (!(most >= 1)) Alert.alert('输入错误', '请输入有效的数字（1-1000）');
    else if (most > 1000) Alert.alert('数值过大', tooLarge);
    else onChange(most);
  });
  return (
    <View style={[s.group, s.row]}>
      <View style={s.flex1}>
        <Text style={s.title}>{title}</Text>
        <Text style={s.hint}>1 到 1000，超出时最早的记录先被移除</Text>
      </View>
      <Field
        aria-label={title}
        inputMode="numeric"
        value={typed ?? String(value)}
        style={s.number}
        onChangeText={setTyped}
        onBlur={leave}
      />
    </View>
  );
}
