import type { TestReport } from '../../TestReport';

interface Arc {
  /** In degrees, counter-clockwise from the right; an arc runs counter-clockwise, too. */
  from: number;
  to: number;
  opacity: number;
}

export interface Ring {
  arcs: Arc[];
  /** How strongly the whole circle shows, instead of arcs. */
  plain?: number;
  /** A thin circle inside. */
  isLined?: boolean;
}

const TOP = 90;
const GAP = 14.4;
const FULL = 1;
const FAINT = 0.3;
const EMPTY: Ring = { arcs: [], plain: 0.1 };

const groups = [
  { levels: ['dangerous', 'poor', 'alert'], opacity: FAINT },
  { levels: ['unknown'], opacity: FAINT },
  { levels: ['no_data'], opacity: FAINT },
  { levels: ['good'], opacity: FULL },
];

/** Sums up a report: its score as a share of the circle, or the share of its items that are good. */
export function levelRing(report?: TestReport | null): Ring {
  const version = Math.trunc(report?.ver ?? 0);
  if (!report || version < 1 || version > 3) return EMPTY;
  return version === 1 ? scoreRing(report.summary.score) : countRing(report);
}

function scoreRing(score?: number): Ring {
  if (score === undefined) return EMPTY;
  if (score >= 100) return { arcs: [], plain: FULL };
  return { arcs: score > 0 ? [{ from: TOP, to: TOP + score * 3.6, opacity: FULL }] : [], isLined: true };
}

function countRing(report: TestReport): Ring {
  const counted = groups.map((group) => ({ ...group, count: report.countLevels(group.levels) })).filter(({ count }) => count > 0);
  const [only, second] = counted;
  if (!only) return EMPTY;
  if (!second) return { arcs: [], plain: only.opacity };

  const total = counted.reduce((sum, { count }) => sum + count, 0);
  const room = 360 - GAP * counted.length;
  let start = TOP;
  const arcs = counted.map(({ count, opacity }) => {
    const arc = { from: start - (count / total) * room, to: start, opacity };
    start = arc.from - GAP;
    return arc;
  });
  return { arcs };
}
