export {
  compose,
  createHigherOrderComponent,
  ifCondition,
  type Wrapper,
} from './higher-order-component';
export { useInstanceId, withInstanceId } from './instance-id';
export { usePrevious } from './previous-value';
