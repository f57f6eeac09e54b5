import type {Native} from '../native';
import {hears} from './hears';

type End = (result: {finished: boolean; value?: number}) => void;

/** Animations, which end at once, and the libraries that follow a finger. */
export const createAnimation = ({later}: Native) => {
  const animated = {
    ...hears(
      'addAnimatedEventToView',
      'connectAnimatedNodes',
      'connectAnimatedNodeToView',
      'createAnimatedNode',
      'disconnectAnimatedNodeFromView',
      'disconnectAnimatedNodes',
      'dropAnimatedNode',
      'finishOperationBatch',
      'removeAnimatedEventFromView',
      'removeListeners',
      'restoreDefaultValues',
      'setAnimatedNodeValue',
      'startListeningToAnimatedNodeValue',
      'startOperationBatch',
      'stopAnimation',
      'stopListeningToAnimatedNodeValue',
    ),
    getValue: (_node: number, answer: (value: number) => void) => later(() => answer(0)),
    startAnimatingNode: (_animation: number, _node: number, {toValue}: {toValue?: number}, end: End) =>
      later(() => end({finished: true, value: toValue})),
  };
  return {
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    RNGestureHandlerModule: {
      ...hears(
        'attachGestureHandler',
        'createGestureHandler',
        'dropGestureHandler',
        'flushOperations',
        'updateGestureHandler',
      ),
      install: () => true,
    },
    RNShake: hears('addListener', 'removeListeners'),
    RNSModule: {},
  };
};
