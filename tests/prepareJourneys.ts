import type { TestProject } from 'vitest/node';
import { findBrowser } from './browser.ts';
import { buildFor } from './buildFor.ts';

declare module 'vitest' {
  interface ProvidedContext {
    /** The folder of the built page. */
    page: string;
    /** How long, in ms, a journey waits for one thing to appear. */
    patience: number;
  }
}

/** What all journeys need, made once before they begin: the built page, and a browser that can be started. */
export default async function prepareJourneys(project: TestProject): Promise<() => void> {
  findBrowser();
  const { folder, remove } = await buildFor();
  project.provide('page', folder);
  return remove;
}
