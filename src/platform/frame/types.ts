export interface Frame {
  readonly width: number;
  readonly height: number;
}
