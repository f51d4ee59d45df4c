// The worlds of the features, a line for each. A test reaches one as `server.<name>`.
export { Agreements as agreements } from './Agreements';
export { Articles as articles } from './articles/Articles';
export { Bluetooth as bluetooth } from './bluetooth/Bluetooth';
export { Channels as channels } from './Channels';
export { Coupons as coupons } from './Coupons';
export { HealthData as healthData } from './health_data/HealthData';
export { HealthInfo as healthInfo } from './HealthInfo';
export { MiniPrograms as miniPrograms } from './MiniPrograms';
export { ObjectStorage as storage } from './ObjectStorage';
export { Orders as orders } from './Orders';
export { Profiles as profiles } from './Profiles';
export { PublicToilets as publicToilets } from './toilets/PublicToilets';
export { PushUsers as pushUsers } from './PushUsers';
export { Reports as reports } from './reports/Reports';
export { SmsCentre as sms } from './SmsCentre';
export { Toilets as toilets } from './toilets/Toilets';
export { Versions as versions } from './Versions';
