/** The device said no. The message is for people. */
export class BleDeviceOperationError extends Error {
  override name = 'BleDeviceOperationError';

  constructor(
    message: string,
    /** What the device calls the problem. */
    readonly code?: number,
  ) {
    super(message);
  }
}

/** The link has ended, before an operation or in the middle of it. */
export class BleDeviceDisconnectedError extends Error {
  override name = 'BleDeviceDisconnectedError';

  constructor() {
    super('蓝牙连接断开');
  }
}
