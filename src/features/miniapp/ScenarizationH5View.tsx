import ComingSoonView from '#/features/home/ComingSoonView';

/** The web container of large screens. */
export default function ScenarizationH5View() {
  return <ComingSoonView title="Selvo" isTab />;
}
