import { VexaSwitch, type VexaSwitchProps } from '#/kit/VexaSwitch';
import { useColors } from '../styles';

/** A switch that is darker than its knob while it is off, in the dark theme, too. */
export function Switch(props: VexaSwitchProps) {
  const { field } = useColors();
  return <VexaSwitch inActiveStyle={{ backgroundColor: field }} {...props} />;
}
