/*
 * Builds one string that holds a whole HTML page: an editable text, a toolbar and the script that
 * joins them. Each entry of `tools` becomes a button whose data attributes the script reads on a
 * click to change the text, after which it posts the HTML to the app. The starting text is written
 * into the script as JSON with each "<" escaped, since a "</script>" in it would otherwise end the
 * script early. The script element comes last because it looks up the elements above it at once.
 */
import { escapeUTF8 } from 'entities/escape'

/**
 * `currentColor` makes the sign follow the colour of its button, also while that is pressed. The
 * round line ends matter too: strokes without length, such as "M4 6v0" in the bullet list, show as
 * dots only because of them.
 */
const drawn = (lines: string) =>
  `<svg viewBox="0 0 24 24" width="18" fill="none" stroke="currentColor" stroke-width="1.8" stroke-linecap="round"><path d="${lines}"/></svg>`

/**
 * An entry has either a `command` or a `block`, the tag that its paragraph turns into. The script
 * compares `block` strictly with the browser's answer, so it has to be spelled the same way. Two
 * kinds of command are caught by their names: "code", which browsers don't know, and those that
 * end in "List", which need tidying afterwards.
 */
const tools = [
  { name: 'Bold', sign: '<b>B</b>', command: 'bold' },
  { name: 'Italic', sign: '<i>I</i>', command: 'italic' },
  { name: 'Underline', sign: '<u>U</u>', command: 'underline' },
  { name: 'Strike through', sign: '<s>S</s>', command: 'strikeThrough' },
  { name: 'Heading', sign: '<b>H</b>', block: 'h2' },
  { name: 'Quote', sign: drawn('M5 5v14M10 8h10M10 12h10M10 16h6'), block: 'blockquote' },
  { name: 'Bullet list', sign: drawn('M4 6v0M4 12v0M4 18v0M9 6h11M9 12h11M9 18h11'), command: 'insertUnorderedList' },
  {
    name: 'Numbered list',
    sign: drawn('M4 5l1.5-1v5M3.5 15c.5-1.5 3-1 2.5.5L3.5 19.5h3M10 6h10M10 12h10M10 18h10'),
    command: 'insertOrderedList',
  },
  { name: 'Code', sign: drawn('M8 7l-5 5 5 5M16 7l5 5-5 5'), command: 'code' },
  { name: 'Undo', sign: drawn('M8 5L4 9l4 4M4 9h10a5 5 0 0 1 0 10h-3'), command: 'undo' },
  { name: 'Redo', sign: drawn('M16 5l4 4-4 4M20 9H10a5 5 0 0 0 0 10h3'), command: 'redo' },
]

/**
 * Heading gets data-command="formatBlock" and data-block="h2"; Bold gets "bold" and an empty
 * block, which counts as false in the script and leads to the plain command. Nothing is escaped
 * here, so a name must not contain a double quote.
 */
const buttons = tools.map(
  ({ name, sign, command = 'formatBlock', block = '' }) =>
    `<button aria-label="${name}" data-command="${command}" data-block="${block}">${sign}</button>`,
)

/**
 * The body is a column as high as the view. The text takes what the toolbar leaves and scrolls
 * within itself, which keeps the buttons in sight at the bottom.
 */
const style = `
  body { display: flex; flex-direction: column; height: 100vh; margin: 0; font: 14px/1.5 system-ui }
  #text { flex: 1; overflow: auto; padding: 4px 15px; outline: 0; overflow-wrap: anywhere }
  p, h2, ul, ol, blockquote { margin: 0 0 6px }
  h2 { font-size: 18px }
  ul, ol { padding-left: 22px }
  blockquote { padding-left: 10px; border-left: 3px solid #dedede }
  code { padding: 0.25em; border-radius: 0.25em; background: #ffdede; color: #cd4242; font-size: 10px }
  #tools { display: flex; padding: 0 4px; border-top: 1px solid #dedede }
  button { flex: 1; display: flex; align-items: center; justify-content: center; height: 42px; padding: 0; border: 0;
    border-radius: 6px; background: none; color: #737474; font: 15px system-ui }
  button[aria-pressed=true] { background: #e8f3fa; color: #001b52 }`

/**
 * It relies on `content`, which `editorPage` declares just before it in the same script element.
 * Cancelling `mousedown` keeps the focus and the selection in the text while a button is pressed;
 * without that, a command would have nothing to work on. This is a template literal, so a
 * backslash or a backtick added here needs escaping.
 */
const script = `
  const text = document.getElementById('text')
  const buttons = document.querySelectorAll('button')
  const run = (command, value) => document.execCommand(command, false, value)
  const currentBlock = () => document.queryCommandValue('formatBlock')

  /** The element of such a kind in which the caret stands. */
  function around(kind) {
    const node = getSelection().anchorNode
    return (node instanceof Element ? node : node?.parentElement)?.closest(kind)
  }

  // Browsers leave the list inside the paragraph that it came from, and the caret at the start of the line.
  function toggleList(command) {
    run(command)
    if (!around('li, p')) run('formatBlock', 'p')
    const line = around('li, p')
    const paragraph = line.closest('#text > p')
    if (paragraph !== line) paragraph?.replaceWith(...paragraph.childNodes)
    getSelection().selectAllChildren(line)
    getSelection().collapseToEnd()
  }

  function toggleCode() {
    const code = around('code')
    if (code) {
      getSelection().selectAllChildren(code)
      return run('removeFormat')
    }
    const marked = document.createElement('code')
    marked.textContent = getSelection()
    // The blank leads out of the code again.
    if (marked.textContent) run('insertHTML', marked.outerHTML + '&nbsp;')
  }

  function use({ command, block }) {
    text.focus()
    if (block) run(command, currentBlock() === block ? 'p' : block)
    else if (command === 'code') toggleCode()
    else if (command.endsWith('List')) toggleList(command)
    else run(command)
    report()
  }

  const isOn = ({ command, block }) =>
    block ? currentBlock() === block : command === 'code' ? !!around('code') : document.queryCommandState(command)

  function report() {
    const isEmpty = !text.textContent.trim() && !text.querySelector('img, hr')
    ReactNativeWebView.postMessage(isEmpty ? '<p></p>' : text.innerHTML)
  }

  // A text may lead away from this page as soon as it stands in it.
  const written = document.createElement('div')
  written.innerHTML = content
  for (const meta of written.querySelectorAll('meta')) meta.remove()
  text.append(...written.childNodes)
  run('defaultParagraphSeparator', 'p')
  text.addEventListener('input', () => {
    if (text.firstChild?.nodeType === Node.TEXT_NODE) run('formatBlock', 'p')
    report()
  })
  text.addEventListener('paste', (event) => {
    event.preventDefault()
    run('insertText', event.clipboardData.getData('text/plain'))
  })
  document.addEventListener('selectionchange', () => {
    for (const button of buttons) button.setAttribute('aria-pressed', isOn(button.dataset))
  })
  for (const button of buttons) {
    button.addEventListener('mousedown', (event) => event.preventDefault())
    button.addEventListener('click', () => use(button.dataset))
  }`

/**
 * The page in which formatted text is written. It reports the text as HTML after every change, an empty one as an empty
 * paragraph. No script that comes with a text ever runs: only the one with the page's own mark may.
 */
export const editorPage = (html: string, label: string) => `
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
  <meta http-equiv="Content-Security-Policy" content="script-src 'nonce-editor'; frame-src 'none'; object-src 'none'">
  <style>${style}</style>
  <div id="text" contenteditable role="textbox" aria-multiline="true" aria-label="${escapeUTF8(label)}"></div>
  <div id="tools" role="toolbar">${buttons.join('')}</div>
  <script nonce="editor">
  const content = ${JSON.stringify(html).replaceAll('<', '\\u003c')}
  ${script}
  </script>`
