import { Actionsheet } from '#/ui/kit/Actionsheet'
import { useLayer } from '#/ui/kit/useLayer'
import { later } from '#/ui/later'

interface EmojiPickerProps {
  onEmojiSelected: (emoji: string) => void
  onClose: () => void
}

/** All emojis in a sheet. They are many, and load when they are wanted. */
export const EmojiPicker = later<EmojiPickerProps>(
  async () => {
    const { default: Picker } = await import('rn-emoji-keyboard')
    return function Emojis({ onEmojiSelected, onClose }) {
      useLayer(onClose)
      return (
        <Picker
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
  },
  (notice, { onClose }) => (
    <Actionsheet isOpen onClose={onClose}>
      {notice}
    </Actionsheet>
  ),
)
