/*
 * Ties the picked datum of a chart to its window. Taps, steps and the first pick all go through
 * `select`, which stores the datum and reports it with its x and the data of the same place. Steps
 * and the first pick also move the window to the datum, while a tap can only reach what is already
 * in it. On charts with a `chartType`, a pick that the window leaves behind is dropped.
 */
import dayjs from 'dayjs';
import { useEffect, useLayoutEffect } from 'react';

import type { TimeScaleChartProps, WrappedDatum } from './chartTypes';
import type { TimeScale } from './timeScales';
import type { useChartWindow } from './useChartWindow';
import { usePickedDatum } from './usePickedDatum';

interface Drawing<Datum> {
  window: ReturnType<typeof useChartWindow>;
  /** What can be picked, oldest first. */
  drawn: Datum[];
  xOf: (time: number) => number;
}

type Props<Datum> = TimeScaleChartProps<Datum> & { timeScale: TimeScale };

/** Picks data of a chart, by a tap or step by step, and tells its owner. */
export function useChartPicking<Datum>(props: Props<Datum>, { window, drawn, xOf }: Drawing<Datum>) {
  const { timeGetter, timeScale, chartType, onSelect, onClear } = props;
  const { start, end } = window;
  const choice = usePickedDatum({
    ...props,
    newest: drawn.at(-1),
    onFirstPick(datum) {
      window.showAround(timeGetter(datum));
      select(datum);
    },
  });
  // A datum that is no longer among the drawn ones counts as not picked; `includes` compares by
  // identity, so a replaced object does not match.
  const picked = choice.picked && drawn.includes(choice.picked) ? choice.picked : null;
  // Seconds become milliseconds here, rounded because fractions of a second may not multiply
  // exactly.
  const isChosen = (datum: Datum) => Math.round(timeGetter(datum) * 1000) === props.listSelectedT;

  function select(datum: Datum) {
    choice.pick(datum);
    onSelect?.(datum, xOf(timeGetter(datum)), placeOf(datum));
  }

  function placeOf(datum: Datum): WrappedDatum<Datum>[] {
    const unit = timeScale === 'day' ? 'hour' : 'day';
    const at = dayjs.unix(timeGetter(datum));
    // Without a `chartType` the place is the datum alone; with one it is the same calendar day or
    // hour, not a span around the datum.
    const neighbours = chartType ? drawn.filter((other) => at.isSame(dayjs.unix(timeGetter(other)), unit)) : [datum];
    return neighbours.map((d) => ({ d, isListSelected: isChosen(d) }));
  }

  function pickNearest(x: number) {
    const shown = drawn.filter((datum) => timeGetter(datum) >= start && timeGetter(datum) < end);
    const distance = (datum: Datum) => Math.abs(xOf(timeGetter(datum)) - x);
    // `<=` keeps the earlier one on a tie, so of two data equally far from the tap the older wins.
    const nearest = shown.reduce<Datum | null>((best, one) => (best && distance(best) <= distance(one) ? best : one), null);
    if (!nearest) return;
    choice.endInit();
    select(nearest);
  }

  function pickNext(by: number) {
    // With nothing picked, a step in either direction starts at the newest. Past either end the
    // index finds nothing, and the pick stays.
    const next = drawn[picked ? drawn.indexOf(picked) + by : drawn.length - 1];
    if (!next) return;
    choice.endInit();
    window.showAround(timeGetter(next));
    select(next);
  }

  useLayoutEffect(() => {
    if (choice.found) window.showAround(timeGetter(choice.found));
    // eslint-disable-next-line react-hooks/exhaustive-deps -- on another scale, what was picked is still in view
  }, [timeScale]);

  // The window includes `start` but not `end`, as in `pickNearest`, so a datum exactly at `end`
  // has left.
  const hasLeft = Boolean(chartType && picked) && (timeGetter(picked!) < start || timeGetter(picked!) >= end);
  useEffect(() => {
    if (!hasLeft) return;
    choice.drop();
    onClear?.();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- told once, when it leaves
  }, [hasLeft]);

  return { picked, isChosen, pickNearest, pickNext };
}
