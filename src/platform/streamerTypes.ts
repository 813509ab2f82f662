/** A live stream that the service has opened. */
export interface LiveStream {
  streamKey: string
  /** Where the picture is sent, without the scheme. */
  server: string
  /** The page with the score that is laid over the picture. */
  overlayUrl: string
  /** Where people watch it. */
  publicUrl: string
  /** The file that the phone keeps; without a name it keeps none. */
  recordingName?: string
}
