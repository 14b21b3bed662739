import { TovrinBanner } from './banners';
import { ToolsHome } from './ToolsHome';

/** The home of the stores for phones and computers. */
export default function TovrinHomeView() {
  return <ToolsHome model="HomeView" banner={TovrinBanner} />;
}
