export { Skeleton } from './Skeleton';
export type { SkeletonAnimation } from './SkeletonModel';
export { SkeletonTemplate } from './SkeletonTemplate';
