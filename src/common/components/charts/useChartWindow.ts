import { useLayoutEffect, useRef, useState } from 'react';

import { Motion } from '../../../platform/views/Motion';
import { daysBetween, endAround, endsOfWindow, moveDays, WINDOW_DAYS } from './chartWindow';
import type { TimeScale } from './timeScales';

const GLIDE_MS = 300;

interface ChartWindowParts {
  timeScale: TimeScale;
  width: number;
  /** Unix seconds. */
  oldest: number;
  newest: number;
}

/** The stretch of time that shows, and the movement from one to the next. */
export function useChartWindow({ timeScale, width, oldest, newest }: ChartWindowParts) {
  // Null keeps to the newest data, also when more come.
  const [chosenEnd, setChosenEnd] = useState<number | null>(null);
  const [motion] = useState(() => new Motion({}));

  const days = WINDOW_DAYS[timeScale];
  const { first, last } = endsOfWindow(timeScale, oldest, newest);
  const within = (end: number) => Math.min(Math.max(end, first), last);
  const end = within(chosenEnd ?? last);
  const start = moveDays(end, -days);
  const dayWidth = width / days;

  // Drawn anew at its new place, the content glides there from where it was.
  const drawn = useRef({ end, timeScale });
  useLayoutEffect(() => {
    const moved = daysBetween(drawn.current.end, end) * dayWidth;
    const isSameScale = drawn.current.timeScale === timeScale;
    drawn.current = { end, timeScale };
    if (!isSameScale) motion.moveTo({ translateX: 0 });
    else if (moved) {
      motion.moveTo({ translateX: Math.min(Math.max(motion.translateX + moved, -width), width) });
      void motion.glideTo({ translateX: 0 }, GLIDE_MS);
    }
  }, [end, timeScale, dayWidth, width, motion]);

  // Beyond the oldest datum the window goes on as soon as older ones have loaded.
  const showEnd = (wanted: number) => setChosenEnd(wanted >= last ? null : wanted);
  return {
    motion,
    start,
    end,
    isAtOldest: end <= first,
    isAtNewest: end >= last,
    /** How far the content can be carried to the right and to the left. */
    room: [daysBetween(first, end) * dayWidth, daysBetween(end, last) * dayWidth] as const,
    step: (windows: number) => showEnd(moveDays(end, windows * days)),
    showAround: (time: number) => (time < start || time >= end) && showEnd(endAround(time, timeScale)),
    letGo(distance: number) {
      const moved = Math.min(Math.max(Math.round(distance / dayWidth), -days), days);
      const wanted = within(moveDays(end, -moved));
      if (wanted === end) void motion.glideTo({ translateX: 0 }, GLIDE_MS);
      else showEnd(wanted);
    },
  };
}
