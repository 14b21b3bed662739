/** Pictures of prepayments and of the search in orders. All together: `import * as PrestoreImages`. */
export { default as filterIcon } from 'lucide-react-native/icons/sliders-horizontal';
export { FilterRed as filterRedIcon } from './coloredIcons';
