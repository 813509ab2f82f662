/** What fingers move. In a browser it is a file of its own: nothing else needs what it stands on. */
export { DraggerField } from './form/fields/DraggerField'
export { ZoomablePicture } from './media/ZoomablePicture'
