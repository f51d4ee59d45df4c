import { useEffect, useRef, useState } from 'react';

import type { TimeScaleChartProps } from './chartTypes';

interface Picked {
  time: number;
  id: unknown;
}

const idOf = (datum: unknown) => {
  const { recordId, id } = datum as { recordId?: unknown; id?: unknown };
  return recordId ?? id;
};

type PickProps<Datum> = Pick<
  TimeScaleChartProps<Datum>,
  'data' | 'timeGetter' | 'initialSelected' | 'hasSelected' | 'onClear' | 'changeIsInit'
> & {
  /** Picked at first unless the caller says otherwise. */
  newest?: Datum;
  onFirstPick: (datum: Datum) => void;
};

/** Which datum is picked. Data can be new objects at every draw, so it is known by its time and id. */
export function usePickedDatum<Datum>({
  data,
  timeGetter,
  initialSelected,
  newest,
  hasSelected = true,
  ...props
}: PickProps<Datum>) {
  const [picked, setPicked] = useState<Picked | null>(null);
  const isInit = useRef(true);

  const alike = picked ? data.filter((datum) => idOf(datum) === picked.id) : [];
  // Several can share an id, and a correction can move one in time.
  const found = alike.find((datum) => timeGetter(datum) === picked?.time) ?? (picked?.id ? alike[0] : undefined);
  const first = initialSelected === undefined ? newest : initialSelected;
  const hasGone = Boolean(picked) && !found;

  function endInit() {
    if (!isInit.current) return;
    isInit.current = false;
    props.changeIsInit?.(false);
  }

  useEffect(() => {
    if (!isInit.current) return;
    if (hasSelected && !first) return; // it may still load
    if (hasSelected) props.onFirstPick(first!);
    endInit();
  });

  useEffect(() => {
    if (!hasGone) return;
    setPicked(null);
    props.onClear?.();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- told once, when it goes
  }, [hasGone]);

  return {
    /** It stays while the screen shows no picked datum. */
    found,
    picked: hasSelected ? (found ?? null) : null,
    /** What loads later is no longer picked by itself: somebody has picked another. */
    endInit,
    pick: (datum: Datum) => setPicked({ time: timeGetter(datum), id: idOf(datum) }),
    drop: () => setPicked(null),
  };
}
