/** Servers, phones and toilets write addresses in small or capital letters. An address that is not known matches none. */
export const isSameMacAddress = (one?: string, other?: string) =>
  Boolean(one && other) && one?.toLowerCase() === other?.toLowerCase();
