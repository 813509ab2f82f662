/*
 * Draws the items of a list in a form, with delete icons and an add button that a readonly form
 * leaves out. Formik's `FieldArray` supplies `push` and `remove`, which change the values at the
 * entry's identifier. What is drawn comes from `fields`, so the caller has to keep that in step
 * with those values. An item without a stored id is removed at the press, while one with an id
 * waits for the confirmation and for `deleteCallback`.
 */
import { FieldArray } from 'formik'
import { useContext, useEffect, useRef, type ReactNode } from 'react'

import { SubmitButton } from '../controls/buttons/SubmitButton'
import { DeleteModal } from '../controls/dialogs/DeleteModal'
import { useAsked } from '../controls/dialogs/useAsked'
import { Box, HStack } from '../kit/Box'
import { Icon, IconButton } from '../kit/Icon'
import { Steady } from '../kit/Steady'
import { Text } from '../kit/Text'
import { newDesignColors } from '../theme/palettes'
import type { FormFieldArrayElement, FormFieldArrayEntry } from './formConfig'
import { FormReadonly } from './FormField'

interface FormFieldArrayProps {
  entry: FormFieldArrayEntry
  renderElement: (element: FormFieldArrayElement) => ReactNode
}

/** The fields of a list's items, with ways to add and delete items unless the form only shows them. */
export const FormFieldArray = ({ entry, renderElement }: FormFieldArrayProps) => (
  <FieldArray name={entry.identifier}>
    {({ push, remove }) => (
      <Steady>
        <Elements {...entry} renderElement={renderElement} push={push} remove={remove} />
      </Steady>
    )}
  </FieldArray>
)

interface ElementsProps extends Pick<FormFieldArrayEntry, 'fields' | 'formArrayProps'> {
  renderElement: FormFieldArrayProps['renderElement']
  push: (item: unknown) => void
  remove: (index: number) => void
}

/**
 * A component of its own, because hooks may not be called inside the function that `FieldArray`
 * renders with.
 */
function Elements({ fields, formArrayProps = {}, renderElement, push, remove }: ElementsProps) {
  // `keys`, `formFieldsTitles` and `deletableIds` are matched to `fields` by position.
  const {
    keys = [],
    formFieldsTitles = [],
    renderDeleteIconAtTop = false,
    enableDelete = false,
    deletableIds = [],
    deleteCallback,
    deleteCallbackWithoutConfirmation,
    deleteConfirmationModalDescription = '',
    showAddButton = false,
    addButtonTitle = '',
    maxLength,
    objectToBeAdded,
  } = formArrayProps
  const isReadonly = useContext(FormReadonly)
  /** About the id of a stored element. */
  const { about: asked, isBusy, ask, close, confirm } = useAsked<string | number>()
  /** Others may be deleted while the service answers. */
  const shownIds = useRef(deletableIds)
  // Runs after every render, so that a deletion still under way finds the newest ids and not those
  // of the render it began in.
  useEffect(() => void (shownIds.current = deletableIds))

  function deleteElement(index: number) {
    const id = deletableIds[index]
    // Nothing is removed yet: the dialog opens, and `deleteStored` does the rest once it is
    // confirmed.
    if (id) return ask(id)
    remove(index)
    deleteCallbackWithoutConfirmation?.()
  }
  async function deleteStored(id: string | number) {
    try {
      // Only an explicit false keeps the item. A callback that returns nothing, or no callback at
      // all, lets the removal go on.
      if ((await deleteCallback?.(id)) === false) return false
    } catch (error) {
      console.log('Not deleted:', error)
      return false
    }
    // The position is looked up after the wait. With ids 7, 8, 9 and 9 being deleted, the loss of
    // 7 meanwhile moves 9 from position 2 to 1. If the id has gone, the -1 must not be used as a
    // position.
    const index = shownIds.current.indexOf(id)
    if (index >= 0) remove(index)
    return true
  }

  return (
    <Box style={{ gap: 10 }}>
      {fields.map((element, index) => {
        const title = formFieldsTitles[index]
        const deleteIcon = enableDelete && !isReadonly && (
          <IconButton
            name="trash"
            label="Delete"
            size={17}
            color={newDesignColors.deleteButtonColor}
            onPress={() => deleteElement(index)}
          />
        )
        // Without a key from the caller the position serves, and after a deletion the later items
        // then take over the state of the ones before them. An element with `innerConfig` has its
        // delete icon only in the title row, when `renderDeleteIconAtTop` is set.
        return (
          <Box key={keys[index] ?? index} style={{ gap: 5 }}>
            {(!!title || renderDeleteIconAtTop) && (
              <HStack style={{ alignItems: 'center', justifyContent: 'space-between' }}>
                <Text variant="mediumText10Black">{title}</Text>
                {renderDeleteIconAtTop && deleteIcon}
              </HStack>
            )}
            <HStack style={{ gap: 10 }}>
              <Box style={{ flex: 1 }}>{renderElement(element)}</Box>
              {/* Beside the fields, whatever messages stand below them. */}
              {deleteIcon && !renderDeleteIconAtTop && !('innerConfig' in element) && (
                <Box h={53} style={{ justifyContent: 'center' }}>
                  {deleteIcon}
                </Box>
              )}
            </HStack>
          </Box>
        )
      })}
      {showAddButton && !isReadonly && (
        <SubmitButton
          type="link"
          title={addButtonTitle}
          prefix={<Icon name="add" size={16} />}
          pressableStyle={{ alignSelf: 'flex-end' }}
          onPress={() => {
            // No `maxLength`, or 0, means no limit. With a limit of 3 and three items drawn, the
            // button stays but a press adds nothing.
            if (!maxLength || fields.length < maxLength) push(objectToBeAdded)
          }}
        />
      )}
      <DeleteModal
        showModal={asked !== undefined}
        description={deleteConfirmationModalDescription}
        isBusy={isBusy}
        onClose={close}
        onClickCancel={close}
        onClickOk={() => void confirm(deleteStored)}
      />
    </Box>
  )
}
