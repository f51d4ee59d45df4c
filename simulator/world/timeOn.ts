/** Unix seconds of a time of day, so many days ago. */
export function timeOn(daysAgo: number, hour: number, minute = 0) {
  const at = new Date();
  at.setDate(at.getDate() - daysAgo);
  at.setHours(hour, minute, 0, 0);
  return at.getTime() / 1000;
}
