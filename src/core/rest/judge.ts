import type { ResourceResponse, ResponseEnvelope } from './envelope'

/** What a request ended with, in either of the service's two shapes. */
export type Reply<Data = unknown> = Partial<ResponseEnvelope<Data>> & Partial<Omit<ResourceResponse, 'data'>>

/** Whether the service did what it was asked. Without a reply nobody knows, so it counts as not done. */
export const isDone = <Answer extends Reply>(reply: Answer | undefined): reply is Answer =>
  Boolean(reply) && !reply!.error && reply!.responseState !== false
