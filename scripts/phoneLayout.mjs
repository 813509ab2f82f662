import Yoga, {
  Align,
  Direction,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout'

/**
 * Phones lay screens out by other rules than browsers: a text beside something else may shrink to nothing there, and a row
 * grow without end. This lays what a phone draws out with its own engine, and tells such places. A text is measured by the
 * number of its letters: that is enough to see whether it has any room at all.
 */

const config = Yoga.Config.create()
config.setErrata(Errata.All)

const edges = {
  ...{ '': Edge.All, Horizontal: Edge.Horizontal, Vertical: Edge.Vertical, Start: Edge.Start, End: Edge.End },
  ...{ Left: Edge.Left, Right: Edge.Right, Top: Edge.Top, Bottom: Edge.Bottom },
}
const positions = { inset: '', left: 'Left', right: 'Right', top: 'Top', bottom: 'Bottom', start: 'Start', end: 'End' }
const gaps = { gap: Gutter.All, columnGap: Gutter.Column, rowGap: Gutter.Row }
const sizes = ['Width', 'Height', 'MinWidth', 'MinHeight', 'MaxWidth', 'MaxHeight', 'AspectRatio']
const flexes = ['Flex', 'FlexGrow', 'FlexShrink', 'FlexBasis']

const align = {
  ...{ auto: Align.Auto, stretch: Align.Stretch, center: Align.Center, baseline: Align.Baseline },
  ...{ 'flex-start': Align.FlexStart, 'flex-end': Align.FlexEnd, 'space-between': Align.SpaceBetween },
}
const words = {
  AlignItems: align,
  AlignSelf: align,
  AlignContent: align,
  FlexDirection: {
    ...{ row: FlexDirection.Row, column: FlexDirection.Column },
    ...{ 'row-reverse': FlexDirection.RowReverse, 'column-reverse': FlexDirection.ColumnReverse },
  },
  JustifyContent: {
    ...{ center: Justify.Center, 'flex-end': Justify.FlexEnd, 'space-between': Justify.SpaceBetween },
    ...{ 'space-around': Justify.SpaceAround, 'space-evenly': Justify.SpaceEvenly },
  },
  FlexWrap: { wrap: Wrap.Wrap },
  PositionType: { absolute: PositionType.Absolute },
  Display: { none: Display.None },
  Overflow: { hidden: Overflow.Hidden, scroll: Overflow.Scroll },
}

const lowerCase = (name) => name[0].toLowerCase() + name.slice(1)

function setStyle(box, props) {
  const set = (property, put) => ['number', 'string'].includes(typeof props[property]) && put(props[property])
  for (const name of [...sizes, ...flexes]) set(lowerCase(name), (value) => box[`set${name}`](value))
  for (const [name, values] of Object.entries(words)) {
    const value = values[props[name === 'PositionType' ? 'position' : lowerCase(name)]]
    if (value !== undefined) box[`set${name}`](value)
  }
  for (const [side, edge] of Object.entries(edges)) {
    set(`margin${side}`, (value) => box.setMargin(edge, value))
    set(`padding${side}`, (value) => box.setPadding(edge, value))
    set(`border${side}Width`, (value) => box.setBorder(edge, value))
  }
  for (const [name, side] of Object.entries(positions)) set(name, (value) => box.setPosition(edges[side], value))
  for (const [name, gutter] of Object.entries(gaps)) set(name, (value) => box.setGap(gutter, value))
}

const isText = ({ type }) => /^RCT(Selectable)?Text$|TextInput/.test(type)
const textOf = ({ props, children }) => [props.text, ...children.map(textOf)].filter(Boolean).join('')

/** So much of its size is a letter wide, if it is a narrow one. */
const NARROW = 0.4
const sizeOf = ({ props, children }) =>
  props.fontSize ?? children.find(({ props: { fontSize } }) => fontSize)?.props.fontSize ?? 14

function measureText(node, room) {
  const size = sizeOf(node)
  const width = textOf(node).length * size * NARROW
  const lines = Math.min(node.props.numberOfLines || Infinity, Math.max(1, Math.ceil(width / Math.max(room, 1))))
  return { width: Math.min(width, room), height: lines * (node.props.lineHeight ?? size * 1.2) }
}

function boxOf(node) {
  const box = Yoga.Node.create(config)
  setStyle(box, node.props)
  // The system gives these the whole screen.
  if (/^RNSScreen$|ModalHost/.test(node.type)) {
    box.setPositionType(PositionType.Absolute)
    box.setPosition(Edge.All, 0)
  }
  if (node.type === 'RNSScreenStackHeaderConfig') box.setDisplay(Display.None)
  if (/ScrollView$/.test(node.type)) box.setOverflow(Overflow.Scroll)
  if (isText(node)) {
    box.setMeasureFunc((width, mode) => measureText(node, mode === MeasureMode.Undefined ? Infinity : width))
  } else if (!/^RNSVG/.test(node.type)) node.children.forEach((child, index) => box.insertChild(boxOf(child), index))
  return box
}

/** No row of a list, and nothing else that doesn't scroll, is as high. */
const ENDLESS = 3000

/** What has no room on a screen of this size, or takes too much. */
export function layoutFaults(views, { width, height }) {
  const screen = Yoga.Node.create(config)
  screen.setWidth(width)
  screen.setHeight(height)
  views.forEach((view, index) => screen.insertChild(boxOf(view), index))
  screen.calculateLayout(width, height, Direction.LTR)

  const faults = []
  function look(node, box, isContent) {
    if (node.props.display === 'none') return
    const [across, down] = [box.getComputedWidth(), box.getComputedHeight()]
    const text = isText(node) ? textOf(node).trim() : ''
    const longestWord = Math.max(...text.split(/\s+/).map(({ length }) => length))
    const needed = Math.min(longestWord, 12) * sizeOf(node) * NARROW
    if (text && (across < needed || down < 1)) {
      faults.push(`"${text.slice(0, 40)}" has only ${Math.round(across)} x ${Math.round(down)} points`)
    }
    if (down > ENDLESS && !isContent) return void faults.push(`A view is ${Math.round(down)} points high`)
    const isScroller = /ScrollView$/.test(node.type)
    for (let index = 0; index < box.getChildCount(); index++)
      look(node.children[index], box.getChild(index), isScroller || isContent)
  }
  views.forEach((view, index) => look(view, screen.getChild(index), false))
  screen.freeRecursive()
  return [...new Set(faults)]
}
