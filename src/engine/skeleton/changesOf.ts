import {
  AlphaTimeline,
  type Animation,
  AttachmentTimeline,
  CurveTimeline,
  DeformTimeline,
  RGBATimeline,
  RGBTimeline,
  type SkeletonData,
  type Timeline,
} from '@esotericsoftware/spine-core';

/** What must be worked out again when the time of an animation goes on. Many effects only fade or swap pictures. */
export interface Changes {
  readonly timelines: readonly Timeline[];
  readonly movesBones: boolean;
}

const OF_LOOKS = [AlphaTimeline, RGBTimeline, RGBATimeline, AttachmentTimeline];
/** Numbers for each curve between two keys: nine pairs of time and value. */
const CURVE = 18;
const UNSEEN = 1e-5;

function hasFlatCurves(timeline: CurveTimeline): boolean {
  const points = Array.from(timeline['curves']).slice(timeline.getFrameCount());
  return points.every((value, i) => i % 2 === 0 || Math.abs(value - points[i - (i % CURVE) + 1]!) < UNSEEN);
}

/** It has the same values from the start on, and no curve swings between them. */
function isSteady(timeline: Timeline): boolean {
  if (!(timeline instanceof CurveTimeline) || timeline instanceof DeformTimeline) return false;
  const keys = Array.from(timeline.frames);
  const entries = timeline.getFrameEntries();
  const isLevel = keys.every((value, i) => i % entries === 0 || value === keys[i % entries]);
  return keys[0] === 0 && isLevel && hasFlatCurves(timeline);
}

export function changesOf(animation: Animation, { pathConstraints }: SkeletonData): Changes {
  const timelines = animation.timelines.filter(timeline => !isSteady(timeline));
  const isOfLooks = (timeline: Timeline) => OF_LOOKS.some(kind => timeline instanceof kind);
  // A path is an attachment that bones follow.
  return { timelines, movesBones: pathConstraints.length > 0 || !timelines.every(isOfLooks) };
}
