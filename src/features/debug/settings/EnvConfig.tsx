/*
 * Lets a tester pick the back end from groups of options, or type a value where a group allows it.
 * EnvConfig draws a Choice for each group, and the Choice keeps what is chosen and typed while the
 * group's own getCurrent and onChange read and apply it. Positions travel the other way: a focused
 * input reports where it stands, Choice adds its own offset, and EnvConfig scrolls there.
 */
import { useRef, useState } from 'react';
import { Alert, Platform, ScrollView, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { canBeHeader } from '#/shell/envConfig';
import { BLUE, Field, GREEN, Group, Nothing, SmallButton, useStyles as useCommonStyles } from '../parts';

export interface EnvGroup {
  /**
   * Serves as the React key, so it must be unique among the groups, and names the group in the
   * log.
   */
  id: string;
  title: string;
  description: string;
  /** A value may be typed that is none of the options. */
  allowCustomInput?: boolean;
  customInputPlaceholder?: string;
  options: ReadonlyArray<{ id: string; label: string; value: string }>;
  getCurrent: () => string;
  /**
   * May throw or reject; Choice awaits it inside a try, which catches both.
   */
  onChange: (value: string) => void | Promise<void>;
}

export interface EnvConfigRecord {
  currentEnv: string;
  groups: readonly EnvGroup[];
}

/** Which back end answers the application. */
export function EnvConfig({ config }: { config?: EnvConfigRecord }) {
  const s = useCommonStyles();
  // Both hooks come before the early return, since React needs the same hooks at every drawing.
  const scroll = useRef<ScrollView>(null);
  if (!config?.groups.length) {
    return (
      <View>
        <Nothing text={'未配置环境选项\n请在 DebugToolAdapter 中传入 envConfig 配置'} />
      </View>
    );
  }
  return (
    <ScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      // Room to bring what is typed above the keyboard.
      contentContainerStyle={[s.panel, { paddingBottom: Platform.OS === 'ios' ? 400 : 350 }]}
    >
      <Text style={s.title}>{`当前环境: ${config.currentEnv.toUpperCase()}`}</Text>
      {config.groups.map((group) => (
        <Choice key={group.id} group={group} scrollTo={(y) => scroll.current?.scrollTo({ y, animated: true })} />
      ))}
    </ScrollView>
  );
}

/**
 * Choice calls this while it is first drawn, where an error would take the panel down. After a
 * failure no option is marked and the input starts empty.
 */
function currentOf({ id, getCurrent }: EnvGroup): string | undefined {
  try {
    return getCurrent();
  } catch (error) {
    console.error(`获取 ${id} 当前值失败:`, error);
    return undefined;
  }
}

function Choice({ group, scrollTo }: { group: EnvGroup; scrollTo: (y: number) => void }) {
  const { title, description, options, allowCustomInput = false, onChange } = group;
  // Read once, at the first drawing; a change made elsewhere doesn't show until the panel is
  // opened again.
  const [chosen, setChosen] = useState(() => currentOf(group));
  // With the options "" and "feature-1", a current "mine" counts as typed. An empty value never
  // does, as it either matches an option or means that nothing is set.
  const isTyped = allowCustomInput && Boolean(chosen) && options.every(({ value }) => value !== chosen);
  const [isCustom, setCustom] = useState(isTyped);
  const [typed, setTyped] = useState(isTyped ? chosen : '');
  // The group's distance from the top of the scrolled content, known only after layout.
  const [top, setTop] = useState(0);

  // The option is marked before the change has gone through, and a failure goes only to the log.
  const handleChange = async (value: string) => {
    setCustom(false);
    setChosen(value);
    try {
      await onChange(value);
    } catch (error) {
      console.error(`${title} 更新失败:`, error);
    }
  };
  const handleCustomInput = () => {
    setCustom(true);
    // What was typed earlier comes back first, then the current value, so that it can be edited
    // instead of typed anew.
    setTyped(typed || chosen || '');
  };
  const handleCustomInputSubmit = async () => {
    const value = (typed ?? '').trim();
    // Refused before anything has changed: a lane that is blank or unfit for a header never
    // reaches onChange.
    if (!value || !canBeHeader(value)) return Alert.alert('提示', '请输入有效的值');
    setChosen(value);
    try {
      // Success is announced only once the returned promise has been fulfilled.
      await onChange(value);
      Alert.alert('成功', `已设置为: ${value}`);
    } catch (error) {
      console.error(`${title} 更新失败:`, error);
      Alert.alert('失败', '设置失败，请重试');
    }
  };

  return (
    <View onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}>
      <Group title={title} hint={description}>
        {options.map(({ id, label, value }) => (
          <Option
            key={id}
            label={label}
            color={!isCustom && value === chosen ? BLUE : undefined}
            onPress={() => void handleChange(value)}
          />
        ))}
        {allowCustomInput && (
          <Option
            label={`✏️ 自定义输入 ${isTyped ? `(${chosen})` : ''}`}
            color={isCustom || isTyped ? GREEN : undefined}
            onPress={handleCustomInput}
          />
        )}
        {isCustom && (
          <CustomInput
            placeholder={group.customInputPlaceholder}
            value={typed ?? ''}
            onChange={setTyped}
            onSubmit={() => void handleCustomInputSubmit()}
            scrollTo={(y) => scrollTo(top + y)}
          />
        )}
      </Group>
    </View>
  );
}

/**
 * The colour also says whether the option is chosen, to screen readers too, so an option that
 * isn't must get none.
 */
function Option({ label, color, onPress }: { label: string; color?: string; onPress: () => void }) {
  const s = useStyles();
  return (
    <VexaTouchable
      aria-pressed={Boolean(color)}
      style={[s.option, color && { borderColor: color, backgroundColor: color }]}
      onPress={onPress}
    >
      <Text style={[s.label, color && s.onColor]}>{label}</Text>
    </VexaTouchable>
  );
}

interface CustomInputProps {
  placeholder?: string;
  value: string;
  onChange: (text: string) => void;
  onSubmit: () => void;
  scrollTo: (y: number) => void;
}

function CustomInput({ placeholder = '请输入自定义值', value, onChange, onSubmit, scrollTo }: CustomInputProps) {
  const s = useStyles();
  // Kept in a ref because it is read only on focus and needs no new drawing. With the group at 600
  // and this row 300 below, the scroll goes to 600 + 150 = 750, which leaves the row 150 from the
  // top edge. A row less than 150 down scrolls to the start of its group.
  const y = useRef(0);
  return (
    <View
      style={s.row}
      onLayout={({ nativeEvent }) => {
        y.current = nativeEvent.layout.y;
      }}
    >
      <Field
        autoFocus
        placeholder={placeholder}
        value={value}
        style={s.typed}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
        // By then the keyboard is up.
        onFocus={() => setTimeout(() => scrollTo(Math.max(0, y.current - 150)), 300)}
      />
      <SmallButton text="确认" color={BLUE} onPress={onSubmit} />
    </View>
  );
}

/**
 * Shares its name with the common sheet, which is therefore imported under another. This row
 * doesn't centre its items, so field and button stretch to the same height.
 */
const useStyles = makeStyles((c) => ({
  option: {
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 8,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: c.outline,
    borderRadius: 4,
  },
  label: { fontSize: 14, lineHeight: 20, color: c.text },
  onColor: { color: 'white' },
  row: { flexDirection: 'row', gap: 8 },
  typed: { flex: 1, minWidth: 0 },
}));
