export {
  compose,
  createHigherOrderComponent,
  ifCondition,
  type Wrapper,
} from './higher-order-component';
export { useInstanceId, withInstanceId } from './instance-id';
export { useCachedTruthy, usePrevious } from './previous-value';
