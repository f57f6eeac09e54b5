/** Why there is no position. The first three have the numbers that browsers use. */
export const PositionErrorCode = {
  PERMISSION_DENIED: 1,
  POSITION_UNAVAILABLE: 2,
  TIMEOUT: 3,
  SETTINGS_NOT_SATISFIED: 4,
} as const;

export class PositionError extends Error {
  constructor(
    readonly code: (typeof PositionErrorCode)[keyof typeof PositionErrorCode],
    message: string,
  ) {
    super(message);
  }
}
