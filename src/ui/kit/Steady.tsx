import {
  cloneElement,
  isValidElement,
  useLayoutEffect,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
} from 'react'

type Handler = (...given: unknown[]) => unknown
type Props = Record<string, unknown> & { children?: ReactNode }

const isHandler = (value: unknown, name: string): value is Handler =>
  typeof value === 'function' && /^on[A-Z]/.test(name)

const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' &&
  value !== null &&
  [Object.prototype, Array.prototype].includes(Object.getPrototypeOf(value))

type Compare = (one: unknown, other: unknown, name?: string) => boolean

/** Compares the parts of two objects or lists. */
const haveSameParts = (one: unknown, other: unknown, compare: Compare) =>
  isPlain(one) &&
  isPlain(other) &&
  Object.keys(one).length === Object.keys(other).length &&
  Object.keys(one).every((name) => name in other && compare(one[name], other[name], name))

const isEqual: Compare = (one, other) => Object.is(one, other) || haveSameParts(one, other, isEqual)

/** Whether two drawings show the same. Their handlers may be others. */
const showSame = (one: ReactNode, other: ReactNode): boolean => {
  if (Object.is(one, other)) return true
  if (Array.isArray(one)) return haveSameParts(one, other, showSame as Compare)
  if (!isValidElement(one) || !isValidElement(other) || one.type !== other.type || one.key !== other.key) return false
  return haveSameParts(one.props, other.props, (value, otherValue, name = '') => {
    if (name === 'children') return showSame(value as ReactNode, otherValue as ReactNode)
    return isHandler(value, name) ? isHandler(otherValue, name) : isEqual(value, otherValue)
  })
}

/** A drawing whose handlers call those of the newest one that shows the same. */
function withNewestHandlers(drawn: ReactNode, newest: () => ReactNode): ReactNode {
  if (Array.isArray(drawn)) {
    return drawn.map((part, index) => withNewestHandlers(part, () => (newest() as ReactNode[])[index]))
  }
  if (!isValidElement<Props>(drawn)) return drawn
  const newestProps = () => (newest() as ReactElement<Props>).props
  const { children, ...props } = drawn.props
  for (const name in props) {
    if (isHandler(props[name], name)) props[name] = (...given: unknown[]) => (newestProps()[name] as Handler)(...given)
  }
  const inside = withNewestHandlers(children, () => newestProps().children)
  return cloneElement(drawn, props, ...(Array.isArray(inside) ? inside : [inside]))
}

/**
 * For the rows of long lists. With whatever comes in, a list draws all rows near the screen, and their handlers are
 * other functions each time: what stands in here is drawn again only when it shows something else.
 */
export function Steady({ children }: { children: ReactNode }) {
  const newest = useRef(children)
  useLayoutEffect(() => void (newest.current = children))
  const draw = () => ({ drawn: children, shown: withNewestHandlers(children, () => newest.current) })
  // eslint-disable-next-line react-hooks/refs -- only the handlers read it
  const [row, setRow] = useState(draw)
  if (!showSame(row.drawn, children)) setRow(draw)
  return row.shown
}
