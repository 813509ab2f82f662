import { useEffect, useState, type ComponentProps, type ComponentType } from 'react'
import type Picker from 'rn-emoji-keyboard'

import { loadLater } from '#/platform/sharedBundle'

interface EmojiPickerProps {
  onEmojiSelected: (emoji: string) => void
  onClose: () => void
}

/** All emojis in a sheet. They are many, and load when they are wanted. */
export function EmojiPicker({ onEmojiSelected, onClose }: EmojiPickerProps) {
  const [loaded, setLoaded] = useState<{ Picker: ComponentType<ComponentProps<typeof Picker>> }>()
  useEffect(() => {
    loadLater(() => import('rn-emoji-keyboard')).then(
      (module) => setLoaded({ Picker: module.default }),
      (error) => console.log('No emojis:', error),
    )
  }, [])
  if (!loaded) return null
  return (
    <loaded.Picker
      open
      onClose={onClose}
      onEmojiSelected={({ emoji }) => onEmojiSelected(emoji)}
      defaultHeight="50%"
      enableSearchBar
      enableRecentlyUsed
      categoryPosition="top"
      allowMultipleSelections
    />
  )
}
