export interface WiFi {
  /** The name of the network that the phone is in. Fails when there is none, or when the phone does not tell. */
  networkName(): Promise<string>;
}
