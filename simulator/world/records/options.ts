const beers = ['250', '330', '500', '600', '1000'];
const glasses = ['50', '100', '150', '200', '300', '500'];

const drink = (name: string, usual: number, alcohol_concentration: number[], values = glasses, unit = 'ml') => ({
  name,
  default_alcohol_concentration: usual,
  alcohol_concentration,
  values,
  unit,
});

/** What people can choose from when they write down a drink. */
export const drinks = [
  drink('啤酒', 0.05, [0.03, 0.04, 0.05, 0.08, 0.1], beers),
  drink('红酒', 0.13, [0.11, 0.12, 0.13, 0.14, 0.15]),
  drink('白酒', 0.52, [0.38, 0.42, 0.46, 0.52, 0.56], ['0.5', '1', '1.5', '2', '3', '5'], '两'),
  drink('黄酒', 0.15, [0.1, 0.12, 0.15, 0.18]),
  drink('果酒', 0.08, [0.05, 0.08, 0.12, 0.15]),
  drink('鸡尾酒', 0.15, [0.05, 0.1, 0.15, 0.25]),
  drink('威士忌', 0.4, [0.4, 0.43, 0.46], ['30', '45', '60', '90', '120']),
];

export const doseUnits = ['片', '粒', '袋', '支', 'ml', 'mg', 'g', '滴'].map((unit) => ({ unit }));
