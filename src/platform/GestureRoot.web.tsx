export { Fragment as GestureRoot } from 'react'
