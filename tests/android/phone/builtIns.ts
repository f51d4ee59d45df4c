/**
 * What the script engine of React Native 0.85 has, as `Object.getOwnPropertyNames` lists it there. Whatever else Node has in
 * these places is taken away. A new React Native can bring more: then ask its engine again.
 */
export const BUILT_INS: Record<string, string> = {
  globalThis: `NaN Infinity undefined parseInt parseFloat Object Error AggregateError EvalError RangeError
    ReferenceError SyntaxError TypeError URIError String BigInt Function Number Boolean Date RegExp
    Array ArrayBuffer DataView Uint8Array Int8Array Uint8ClampedArray Uint16Array Int16Array Uint32Array
    Int32Array Float32Array Float64Array BigUint64Array BigInt64Array Set Map WeakMap WeakSet WeakRef
    Symbol TextEncoder Proxy Math JSON Reflect eval isNaN isFinite escape unescape atob btoa decodeURI
    decodeURIComponent encodeURI encodeURIComponent globalThis Promise Intl`,
  'Array.prototype': `length toString toLocaleString at concat join push sort forEach flat flatMap keys values entries
    toReversed toSpliced with constructor slice splice copyWithin pop shift unshift indexOf lastIndexOf
    every some map filter fill find findIndex findLast findLastIndex reduce reduceRight reverse includes`,
  Array: 'length name prototype isArray of from',
  Object: `length name prototype getPrototypeOf getOwnPropertyDescriptor getOwnPropertyDescriptors
    getOwnPropertyNames getOwnPropertySymbols hasOwn seal freeze fromEntries preventExtensions is
    isSealed isFrozen isExtensible keys values entries create defineProperty defineProperties assign
    setPrototypeOf`,
  'String.prototype': `length constructor toString at valueOf charCodeAt codePointAt concat substring toLowerCase
    toLocaleLowerCase toUpperCase toLocaleUpperCase substr trim localeCompare normalize repeat trimStart
    trimEnd trimLeft trimRight matchAll replaceAll match padEnd padStart replace search charAt endsWith
    slice split includes indexOf lastIndexOf startsWith isWellFormed toWellFormed`,
  Promise: 'length name prototype resolve all allSettled reject race any',
  Map: 'length name prototype',
  'Map.prototype': 'clear delete entries forEach get has keys set size values constructor',
  'Set.prototype': `add clear delete entries forEach has size values difference intersection isDisjointFrom isSubsetOf
    isSupersetOf symmetricDifference union keys constructor`,
  Math: `E LN10 LN2 LOG2E LOG10E PI SQRT1_2 SQRT2 abs acos acosh asin asinh atan atanh atan2 cbrt ceil clz32
    cos cosh exp expm1 floor fround hypot log log10 log1p log2 trunc max min imul pow random round sign
    sin sinh sqrt tan tanh`,
  Symbol: `length name prototype for keyFor hasInstance iterator asyncIterator isConcatSpreadable toPrimitive
    toStringTag match matchAll search replace split`,
  Uint8Array: 'length name prototype BYTES_PER_ELEMENT',
  'Uint8Array.prototype': 'constructor BYTES_PER_ELEMENT',
  'Object.getPrototypeOf(Uint8Array.prototype)': `constructor buffer byteLength byteOffset length at copyWithin every some fill filter find findIndex
    findLast findLastIndex forEach includes indexOf lastIndexOf join map reduce reduceRight reverse set
    slice sort subarray keys values entries toString toLocaleString`,
  'RegExp.prototype': `constructor exec test source multiline ignoreCase global unicode sticky dotAll hasIndices toString
    flags`,
  Number: `length name prototype MAX_VALUE MIN_VALUE NaN NEGATIVE_INFINITY POSITIVE_INFINITY EPSILON
    MAX_SAFE_INTEGER MIN_SAFE_INTEGER isFinite isInteger isNaN isSafeInteger parseInt parseFloat`,
  'ArrayBuffer.prototype': 'constructor byteLength slice',
  Error: 'length name prototype captureStackTrace isError stackTraceLimit',
  Intl: 'Collator DateTimeFormat NumberFormat getCanonicalLocales',
  'Object.getPrototypeOf(Object.getPrototypeOf([].keys()))': '',
};
