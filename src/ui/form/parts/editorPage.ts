import { encode } from 'html-entities'

const tools = [
  { name: 'Bold', sign: '<b>B</b>', command: 'bold' },
  { name: 'Italic', sign: '<i>I</i>', command: 'italic' },
  { name: 'Underline', sign: '<u>U</u>', command: 'underline' },
  { name: 'Strike through', sign: '<s>S</s>', command: 'strikeThrough' },
  { name: 'Heading', sign: '<b>H</b>', block: 'h2' },
  { name: 'Quote', sign: '&ldquo;', block: 'blockquote' },
  { name: 'Bullet list', sign: '&bull;&thinsp;&mdash;', command: 'insertUnorderedList' },
  { name: 'Numbered list', sign: '1&thinsp;&mdash;', command: 'insertOrderedList' },
  { name: 'Code', sign: '&lt;/&gt;', command: 'code' },
  { name: 'Undo', sign: '&#8630;', command: 'undo' },
  { name: 'Redo', sign: '&#8631;', command: 'redo' },
]

const buttons = tools.map(
  ({ name, sign, command = 'formatBlock', block = '' }) =>
    `<button aria-label="${name}" data-command="${command}" data-block="${block}">${sign}</button>`,
)

const style = `
  body { display: flex; flex-direction: column; height: 100vh; margin: 0; font: 14px/1.5 system-ui }
  #text { flex: 1; overflow: auto; padding: 4px 12px; outline: 0; overflow-wrap: anywhere }
  p, h2, ul, ol, blockquote { margin: 0 0 6px }
  h2 { font-size: 18px }
  ul, ol { padding-left: 22px }
  blockquote { padding-left: 10px; border-left: 3px solid #dedede }
  code { padding: 0.25em; border-radius: 0.25em; background: #ffdede; color: #cd4242; font-size: 10px }
  #tools { display: flex; border-top: 1px solid #dedede; overflow-x: auto }
  button { flex: 1 0 32px; height: 40px; border: 0; background: none; color: #737474; font: 15px system-ui }
  button[aria-pressed=true] { background: #e8f3fa; color: #001b52 }`

const script = `
  const text = document.getElementById('text')
  const buttons = document.querySelectorAll('button')
  const run = (command, value) => document.execCommand(command, false, value)
  const currentBlock = () => document.queryCommandValue('formatBlock')
  const isInCode = () => !!getSelection().anchorNode?.parentElement.closest('code')

  // Browsers move the caret to the start of a line that they turn into a list.
  function keepCaret(change) {
    const { anchorNode, anchorOffset, isCollapsed } = getSelection()
    const before = new Range()
    before.setStart(text, 0)
    before.setEnd(anchorNode, anchorOffset)
    let left = before.toString().length
    change()
    const nodes = document.createTreeWalker(text, NodeFilter.SHOW_TEXT)
    while (isCollapsed && anchorOffset && nodes.nextNode()) {
      const { currentNode } = nodes
      if (left <= currentNode.length) return getSelection().collapse(currentNode, left)
      left -= currentNode.length
    }
  }

  function toggleList(command) {
    if (!document.queryCommandState(command)) run('formatBlock', 'div')
    run(command)
    if (!currentBlock() && !document.queryCommandState(command)) run('formatBlock', 'p')
  }

  function toggleCode() {
    if (isInCode()) return run('removeFormat')
    const code = document.createElement('code')
    code.textContent = getSelection()
    if (code.textContent) run('insertHTML', code.outerHTML)
  }

  function use({ command, block }) {
    text.focus()
    if (block) run(command, currentBlock() === block ? 'p' : block)
    else if (command === 'code') toggleCode()
    else if (command.endsWith('List')) keepCaret(() => toggleList(command))
    else run(command)
  }

  const isOn = ({ command, block }) =>
    block ? currentBlock() === block : command === 'code' ? isInCode() : document.queryCommandState(command)

  text.innerHTML = content
  run('defaultParagraphSeparator', 'p')
  text.addEventListener('input', () => {
    if (text.firstChild?.nodeType === Node.TEXT_NODE) run('formatBlock', 'p')
    const isEmpty = !text.textContent.trim() && !text.querySelector('img, hr')
    ReactNativeWebView.postMessage(isEmpty ? '<p></p>' : text.innerHTML)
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
  <meta http-equiv="Content-Security-Policy" content="script-src 'nonce-editor'">
  <style>${style}</style>
  <div id="text" contenteditable role="textbox" aria-multiline="true" aria-label="${encode(label)}"></div>
  <div id="tools" role="toolbar">${buttons.join('')}</div>
  <script nonce="editor">
  const content = ${JSON.stringify(html).replaceAll('<', '\\u003c')}
  ${script}
  </script>`
