import { IndustrialBanner } from './banners';
import { ToolsHome } from './ToolsHome';

/** The home of whoever sells to companies. */
export default function IndustrialHomeView() {
  return <ToolsHome model="IndustrialHomeView" banner={IndustrialBanner} />;
}
