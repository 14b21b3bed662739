/*
 * Groups the navigation bar under one object for callers to import.
 */
import { NavigationBar } from './router/NavigationBar';

export const VexaRouter = { NavigationBar };
