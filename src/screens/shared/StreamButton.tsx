import { useRef } from 'react'

import { openLink } from '#/core/deviceActions'
import { isWebAddress } from '#/core/format'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { IconButton } from '#/ui/kit/Icon'

interface StreamButtonProps {
  /** Addresses with commas between them. */
  links?: string
  size?: number
}

/** Opens the video of a match, or lets the user choose when it has several parts. */
export function StreamButton({ links = '', size = 18 }: StreamButtonProps) {
  const sheet = useRef<ActionSheetHandle>(null)
  const parts = links.split(/\s*,\s*/).filter(isWebAddress)
  if (!parts.length) return null
  const open = () => (parts.length > 1 ? sheet.current?.open() : void openLink(parts[0]!))
  return (
    <>
      <IconButton name="video" label="Video" size={size} onPress={open} />
      {parts.length > 1 && (
        <ActionSheetComponent
          ref={sheet}
          actionSheetItems={parts.map((link, index) => ({
            title: `Part ${index + 1}`,
            action: () => void openLink(link),
          }))}
        />
      )}
    </>
  )
}
