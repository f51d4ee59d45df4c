/** The older toilet has a list of slots, the newer one cards for its chips. */
export const V1 = 'device.kyv-toilet-device-v1';
const V_B = 'device.kyv-toilet-device-vB';

export const pictureOf = (model?: string) => (model === V_B ? 'vB' : 'standard');
