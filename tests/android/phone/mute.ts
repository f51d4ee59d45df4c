/** A native module that takes every other call, too, and does nothing: for what only shows, sounds or listens. */
export const mute = (members: object = {}) =>
  new Proxy(members, { get: (target, name) => Reflect.get(target, name) ?? (name === 'getConstants' ? () => ({}) : () => {}) });
