import { HKBanner } from './banners';
import { ToolsHome } from './ToolsHome';

/** The home of the stores in Hong Kong. */
export default function HKHomeView() {
  return <ToolsHome model="HomeView" banner={HKBanner} />;
}
