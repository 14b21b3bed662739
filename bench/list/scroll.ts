export interface Scrolled {
  /** Frames that showed an empty place among the rows, or rows over one another. */
  gaps: number;
  /** Frames in which the rows moved otherwise than they were scrolled. */
  jumps: number;
  /** Rows drawn for each that is seen, at most. */
  mounted: number;
}

const allRows = () => [...document.querySelectorAll<HTMLElement>('[data-testid=row]')];

function scrollArea(): HTMLElement {
  let area = allRows()[0]?.parentElement;
  while (area && !/auto|scroll/.test(getComputedStyle(area).overflowY)) area = area.parentElement;
  if (!area) throw new Error('The page has no list.');
  return area;
}

/** The innermost of many elements within one another: they lie deeper in the page than any row. */
function deepElements(): HTMLElement[] {
  const elements: HTMLElement[] = [];
  for (let depth = 0; depth < 100; depth += 1) {
    const element = document.createElement('div');
    element.style.cssText = 'position: fixed; width: 1px; height: 1px';
    (elements.at(-1) ?? document.body).append(element);
    elements.push(element);
  }
  return elements.slice(-3);
}

/**
 * The moment before the next frame is painted. Lists put their rows right in resize observers, which the browser
 * calls in rounds, each for deeper elements than the last; whoever came last is called last.
 */
async function beforePaint(deep: readonly HTMLElement[]): Promise<void> {
  await new Promise(requestAnimationFrame);
  for (const element of deep) {
    await new Promise<void>((done) => {
      const observer = new ResizeObserver(() => {
        observer.disconnect();
        done();
      });
      observer.observe(element);
    });
  }
}

type Places = Map<string | null, DOMRect>;

const placesOfRows = (): Places => new Map(allRows().map((row) => [row.textContent, row.getBoundingClientRect()]));

const seenIn = (places: Places, { top, bottom }: DOMRect) =>
  [...places].filter(([, row]) => row.bottom > top && row.top < bottom).sort(([, a], [, b]) => a.top - b.top);

/** Whether the rows cover the window, each beginning where the one above it ends. */
function isCovered(seen: ReturnType<typeof seenIn>, { top, bottom }: DOMRect): boolean {
  const first = seen[0]?.[1].top ?? bottom;
  let end = Math.min(top, first);
  for (const [, row] of seen) {
    if (Math.abs(row.top - end) > 1) return false;
    end = row.bottom;
  }
  return end > bottom - 1 && first <= top + 1;
}

/** Scrolls so many times, by as many windows at once as `step` says, and looks at every frame. */
export async function scroll(times: number, step: number): Promise<Scrolled> {
  const area = scrollArea();
  const frame = area.getBoundingClientRect();
  const distance = Math.round(area.clientHeight * step);
  const deep = deepElements();
  const scrolled: Scrolled = { gaps: 0, jumps: 0, mounted: 0 };
  let before = placesOfRows();
  for (let time = 0; time < times; time += 1) {
    area.scrollTop += distance;
    // What the first frame has led to shows in the second.
    for (const moved of [distance, 0]) {
      await beforePaint(deep);
      const places = placesOfRows();
      const seen = seenIn(places, frame);
      if (!isCovered(seen, frame)) scrolled.gaps += 1;
      const [name, last] = seenIn(before, frame).find(([name]) => places.has(name)) ?? [];
      const now = name && places.get(name);
      if (last && now && Math.abs(last.top - moved - now.top) > 1) scrolled.jumps += 1;
      if (seen.length) scrolled.mounted = Math.max(scrolled.mounted, places.size / seen.length);
      before = places;
    }
  }
  deep[0]?.remove();
  return scrolled;
}
