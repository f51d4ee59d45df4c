/** What the installed package was built as. */
export interface NativeValues {
  /** "kyv_device_tool" starts the device test tool instead of the health app. */
  readonly app: string;
  readonly buildEnvironment: string;
}

export const nativeValueDefaults: NativeValues = {
  app: process.env.EXPO_PUBLIC_BUILD_APP ?? '',
  buildEnvironment: process.env.EXPO_PUBLIC_BUILD_ENVIRONMENT || 'debug',
};
