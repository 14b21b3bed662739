import { RemarkBox } from '#/components/form/RemarkBox';

/** More than anybody writes at a counter. */
const LONGEST_REASON = 200;

interface Props {
  label: string;
  placeholder: string;
  value: string;
  editable?: boolean;
  onChange: (text: string) => void;
}

/** Why points are given, taken or contested. */
export const ReasonBox = (props: Props) => <RemarkBox maxLength={LONGEST_REASON} {...props} />;
