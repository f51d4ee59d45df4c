import { useRef, useState } from 'react';

import type { TimeScaleChartProps } from '../../common/components/charts/chartTypes';
import type { TimeScale } from '../../common/components/charts/timeScales';
import type { TimeRange } from '../../common/components/controls/rangeLabel';

/** What is selected in a chart, and the stretch of time that it shows. */
export function useChartSelection<Datum>(opensSelected: boolean) {
  const [timeScale, setTimeScale] = useState<TimeScale>('month');
  const [range, setRange] = useState<TimeRange>([]);
  const [hasSelected, setHasSelected] = useState(opensSelected);
  const isInit = useRef(true);
  const [picked, setPicked] = useState<{ datum: Datum; place: readonly Datum[] } | null>(null);
  const [chosen, setChosen] = useState<Datum | null>(null);

  function handleClearSelect() {
    setHasSelected(false);
    setChosen(null);
  }

  const chartProps = {
    timeScale,
    hasSelected,
    changeIsInit: (next) => (isInit.current = next),
    onClear: handleClearSelect,
    onScroll: ({ timeRangeControlProps }) => setRange(timeRangeControlProps.range ?? []),
    onSelect(datum, _x, place) {
      setHasSelected(true);
      setPicked({ datum, place: place.map(({ d }) => d) });
      // What the screen was opened for is one value, though others can stand at its place.
      setChosen(isInit.current ? datum : null);
    },
  } satisfies Partial<TimeScaleChartProps<Datum>>;

  return {
    range,
    /** It stays when the chart drops it: only `hasSelected` says whether it shows. */
    picked,
    /** The one value among those of the place that the person wants to see. */
    chosen,
    handleListSelect: setChosen,
    changeTimeScale(next: TimeScale) {
      setTimeScale(next);
      handleClearSelect();
    },
    chartProps,
  };
}
