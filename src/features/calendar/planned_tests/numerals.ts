const NUMERALS = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二', '十三', '十四'];

/** The Chinese number that comes after so many others. */
export const numeralAfter = (count: number) => NUMERALS[count] ?? String(count + 1);
