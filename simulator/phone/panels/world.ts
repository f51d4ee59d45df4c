// The panels of the features, a line for each. They stand in the order of their names.
export { bracelet } from './bracelet';
export { chats } from './chats';
export { codes } from './codes';
export { genes } from './genes';
export { messageWriter } from './messageWriter';
export { meter } from './meter';
export { publicToilet } from './publicToilet';
export { readers } from './readers';
export { scale } from './scale';
export { toilets } from './toilets';
export { weChat } from './weChat';
