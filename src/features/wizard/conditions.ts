/** "None of them": a choice of the page, which no archive holds. */
export const NO_CONDITION = 'risk_empty';

/** What a new account is asked about, by name and health tag. */
export const CONDITIONS = [
  { name: '糖尿病史', id: 'health_tags:diabetes' },
  { name: '慢性肾脏病', id: 'health_tags:CKD' },
  { name: '泌尿系感染', id: 'health_tags:UTI' },
  { name: '高血脂', id: 'health_tags:hight_tg' },
  { name: '高尿酸', id: 'health_tags:high_uric' },
  { name: '高血压', id: 'health_tags:high_bp' },
  { name: '心脏病', id: 'health_tags:CHD' },
  { name: '以上都没有', id: NO_CONDITION },
];

/** The choice after a tap on one of them. */
export function addRisk(chosen: string[], id: string) {
  if (chosen.includes(id)) return id === NO_CONDITION ? [] : chosen.filter((other) => other !== id);
  return id === NO_CONDITION ? [id] : [...chosen.filter((other) => other !== NO_CONDITION), id];
}
