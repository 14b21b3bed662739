import { OutcomePage } from '#/components/page/OutcomePage';
import { Actions } from '#/shell/Actions';

interface Props {
  /** Whether it went well. */
  status: boolean;
  des: string;
  /** Of the button. */
  title: string;
  /** What the button opens. */
  routeKey: 'InternalDelivery' | 'TransferApplication';
}

/** What became of an application that was just filed. */
export default function ResultPage({ status, des, title, routeKey }: Props) {
  return (
    <OutcomePage isDone={status} text={des} buttonText={title} onPress={() => Actions.push({ routeName: routeKey })} />
  );
}
