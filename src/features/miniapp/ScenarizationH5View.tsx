import ComingSoonView from '#/components/common/ComingSoonView';

/** The web container of large screens. */
export default function ScenarizationH5View() {
  return <ComingSoonView title="Selvo" isTab />;
}
