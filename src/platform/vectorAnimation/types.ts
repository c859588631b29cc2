/** A Lottie document, as its editor exports it. */
export interface AnimationDocument {
  /** Frames per second. */
  fr?: number;
  /** The last frame. */
  op?: number;
}

export interface VectorAnimationProps {
  document: AnimationDocument;
  /** Starts to play when this becomes true. */
  isPlaying: boolean;
}
