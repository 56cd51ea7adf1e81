export * from './FramePicture';
export * from './Movie';
