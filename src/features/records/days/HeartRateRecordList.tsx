export { ComingDay as default } from './ComingDay';
