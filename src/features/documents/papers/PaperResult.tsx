import { OutcomePage } from '#/components/common/OutcomePage';
import { useBackKey } from '#/shell/useBackKey';

type Props = Parameters<typeof OutcomePage>[0];

/** What became of a paper. The back key does what the button does: no way leads back to a form that was filed. */
export function PaperResult(props: Props) {
  useBackKey(() => {
    props.onPress();
    return true;
  });
  return <OutcomePage {...props} />;
}
