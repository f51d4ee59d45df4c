import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { clock } from '../../../ground/clock';
import { MovingView } from '../../../platform/views/Motion';
import { DeviceWidth } from '../edges/deviceSize';
import { adjustable } from '../gestures/adjustable';
import { swipedSideways } from '../gestures/swipeSideways';
import { ChartGround } from './ChartGround';
import { ChartPoints } from './ChartPoints';
import type { TimeScaleChartProps } from './chartTypes';
import { useChartDrag } from './useChartDrag';
import { useChartPicking } from './useChartPicking';
import { useChartWindow } from './useChartWindow';
import { PLOT, plotLeft, valueAxis } from './valueAxis';

const now = () => clock.now() / 1000;

/**
 * Data along time. The content follows a finger, a tap picks the nearest datum, the arrow keys the next one.
 * It observes: data that change in place are drawn anew.
 */
export const TimeScaleChart = observer(Chart) as typeof Chart;

function Chart<Datum>({ timeScale = 'week', width = DeviceWidth, scrollEnabled = true, ...props }: TimeScaleChartProps<Datum>) {
  const { data, timeGetter, series, onScroll, onEndReached } = props;
  const oldest = data.length ? timeGetter(data[0]!) : now();
  const newest = data.length ? timeGetter(data.at(-1)!) : now();
  const left = plotLeft(props.yLabels);
  const plotWidth = width - left - PLOT.edge;
  const window = useChartWindow({ timeScale, width: plotWidth, oldest, newest });
  const { motion, start, end, isAtOldest, isAtNewest } = window;
  const yOf = valueAxis(props.scale, props.valueRange);
  const xOf = (time: number) => ((time - start) / (end - start)) * plotWidth + left;

  // Several series can share the data, and what is picked here must be seen here.
  const isDrawn = (datum: Datum) => series.some(({ valueGetter }) => yOf(valueGetter(datum)) !== undefined);
  const drawn = data.filter(isDrawn);
  const { picked, isChosen, pickNearest, pickNext } = useChartPicking({ ...props, timeScale }, { window, drawn, xOf });

  useEffect(() => {
    onScroll?.({
      timeRangeControlProps: {
        range: [start, end],
        canPressLeft: !isAtOldest,
        canPressRight: !isAtNewest,
        onPressLeft: () => window.step(-1),
        onPressRight: () => window.step(1),
      },
    });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- told when another stretch shows, or more can be reached
  }, [start, end, isAtOldest, isAtNewest]);

  const hasData = data.length > 0;
  useEffect(() => {
    if (!hasData || !isAtOldest) return;
    // A page shows a moment before its load counts as done, and until then nobody would load another.
    const asking = setTimeout(() => onEndReached?.());
    return () => clearTimeout(asking);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- asked once for each oldest datum and window
  }, [hasData, isAtOldest, oldest, start]);

  const { drag, tap } = useChartDrag(motion, {
    isEnabled: scrollEnabled && !props.closePanResponder,
    room: window.room,
    onTap: pickNearest,
    onLetGo(distance) {
      // Whoever pulls at the end once more tries again what may have failed.
      if (isAtOldest && distance > 0) onEndReached?.();
      window.letGo(distance);
    },
  });

  const pickedText = picked && [
    dayjs.unix(timeGetter(picked)).format('M月D日 HH:mm'),
    series.map(({ valueGetter }) => readableValue(valueGetter(picked))).join('/'),
  ];
  return (
    <View
      {...drag}
      {...adjustable(pickNext)}
      accessibilityLabel="图表"
      aria-valuetext={pickedText?.join(' ') ?? '未选择'}
      style={[styles.chart, { width }, swipedSideways]}
    >
      <View {...tap} style={styles.plot}>
        <ChartGround {...props} width={width} left={left} yOf={yOf} />
        <View style={[styles.window, { left: left - PLOT.edge }]}>
          <MovingView motion={motion} style={[styles.content, { width, left: PLOT.edge - left }]}>
            <ChartPoints
              {...props}
              timeScale={timeScale}
              width={width}
              start={start}
              end={end}
              xOf={xOf}
              yOf={yOf}
              picked={picked && (data.find(isChosen) ?? picked)}
            />
          </MovingView>
        </View>
      </View>
    </View>
  );
}

const readableValue = (value: unknown) => (value === undefined || Number.isNaN(value) ? '无数据' : value);

const styles = StyleSheet.create({
  chart: { height: PLOT.height, overflow: 'hidden' },
  plot: { flex: 1, pointerEvents: 'box-only' },
  window: { position: 'absolute', top: 0, bottom: 0, right: 0, overflow: 'hidden' },
  content: { position: 'absolute', top: 0, bottom: 0 },
});
