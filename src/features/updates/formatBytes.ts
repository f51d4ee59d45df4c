/**
 * Writes a byte count as B, KB or MB, with two decimals.
 */
const KB = 1024;
const MB = KB * KB;

export function formatBytes(bytes: number) {
  if (bytes <= KB) return `${bytes.toFixed(2)}B`;
  return bytes <= MB ? `${(bytes / KB).toFixed(2)}KB` : `${(bytes / MB).toFixed(2)}MB`;
}
