/** What Expo's native modules and their objects are made of. None of these stand-ins has anything to announce. */
export class SharedObject {
  addListener() {
    return { remove() {} };
  }
  removeListener() {}
  removeAllListeners() {}
  release() {}
}
