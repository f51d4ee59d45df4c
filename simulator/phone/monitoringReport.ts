const DAYS = ['一', '二', '三', '四', '五', '六', '日'];
const DAY_MS = 86_400_000;

const dayBefore = (days: number) => new Date(Date.now() - days * DAY_MS).toLocaleDateString('sv').replaceAll('-', '.');

const line = (...values: number[]) => ({ data: values.map((y, index) => ({ x: index + 1, y })) });

/** The last week of somebody's health, as the server composes it and sends it along in a push. */
export const monitoringReport = () => ({
  start_date: dayBefore(7),
  end_date: dayBefore(1),
  entries: [
    {
      section: 'continuous_monitoring_summary',
      type: 'continuous_monitoring_summary',
      title: '连续监测周报',
      data: [{ id: 'health_summary', title: '健康指数', value: 86, unit: '分', trend: 4 }],
    },
    {
      section: 'continuous_monitoring_summary',
      type: 'chart',
      chart_type: 'basic_radarchart',
      title: '健康指数的构成',
      numberOfTicks: 2,
      yAxis: [
        { title: '代谢', max: 100 },
        { title: '心脏', max: 100 },
        { title: '泌尿', max: 100 },
      ],
      data: [82, 91, 76],
    },
    {
      section: 'overview',
      type: 'health_summary',
      title: '本周概况',
      data: [
        { id: 'tests', title: '检测次数', value: 6, unit: '次', trend: 2 },
        { id: 'normal', title: '正常指标', value: 12, unit: '项', trend: 1 },
        { id: 'heart_rate', title: '平均心率', value: 68, unit: '次/分', trend: -3 },
        { id: 'weight', title: '体重', value: null, unit: '公斤' },
      ],
    },
    {
      section: 'blood_pressure',
      type: 'chart',
      chart_type: 'basic_curve_linechart',
      title: '血压',
      legends: ['收缩压', '舒张压'],
      numberOfTicks: 5,
      range: { xMin: 1, xMax: 7, yMin: 60, yMax: 140 },
      xAxis: DAYS,
      data: [line(122, 118, 125, 131, 127, 119, 121), line(78, 76, 80, 84, 82, 77, 79)],
    },
    {
      section: 'water',
      type: 'chart',
      chart_type: 'basic_barchart',
      title: '饮水',
      legends: ['目标（杯）', '已喝（杯）'],
      numberOfTicks: 4,
      range: { yMin: 0, yMax: 10 },
      xAxis: DAYS,
      fullData: [{ data: [8, 8, 8, 8, 8, 8, 8] }],
      fillData: [{ data: [6, 8, 5, 7, 3, 8, 6] }],
    },
    {
      section: 'urine',
      type: 'chart',
      chart_type: 'basic_heatmapchart',
      title: '尿检指标',
      legend: { min: '正常', max: '明显偏高' },
      range: { min: 1, step: 1 },
      yAxis: ['尿糖', '尿蛋白', '白细胞', '酮体'],
      xAxis: DAYS,
      data: [
        { data: [1, 1, 2, null, 3, 2, 1] },
        { data: [1, 1, 1, null, 1, 2, 1] },
        { data: [1, 2, 4, null, 5, 3, 2] },
        { data: [1, 1, 1, null, 2, 1, 1] },
      ],
    },
    {
      section: 'urine',
      type: 'urine_uniterm',
      title: '值得留意',
      data: [
        {
          title: '白细胞',
          value: '++',
          trend: 1,
          suggestion: '周五上午偏高，之后回落。多喝水，不要憋尿；若有尿痛，请尽早就医。',
        },
        { title: '尿比重', value: '1.028', trend: 0, suggestion: '早晨的尿液偏浓，睡前和起床后各喝一杯水。' },
      ],
      suggestion: '其余指标都在正常范围内。',
    },
    {
      section: 'advice',
      type: 'weekly_suuggestion',
      title: '下周建议',
      data: ['每天喝够八杯水，上午多喝一些。', '保持现在的作息，每周再测五次以上，变化会看得更清楚。'],
    },
  ],
});
