import { createContext } from 'react';

/** Whether the page around is the one on top. Its dialogs step back while another lies above, and come back with it. */
export const PageOnTop = createContext(true);
