import { FieldArray } from 'formik'
import { useContext, useRef, useState, type ReactNode } from 'react'

import { SubmitButton } from '../controls/buttons/SubmitButton'
import { DeleteModal } from '../controls/dialogs/DeleteModal'
import { Box, HStack } from '../kit/Box'
import { Icon, IconButton } from '../kit/Icon'
import { Steady } from '../kit/Steady'
import { Text } from '../kit/Text'
import { newDesignColors } from '../theme/palettes'
import type { FormArrayProps, FormFieldArrayElement, FormFieldArrayEntry } from './formConfig'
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

function Elements({ fields, formArrayProps = {}, renderElement, push, remove }: ElementsProps) {
  const {
    keys = [],
    formFieldsTitles = [],
    renderDeleteIconAtTop = false,
    enableDelete = false,
    deletableIds = [],
    deleteCallbackWithoutConfirmation,
    showAddButton = false,
    addButtonTitle = '',
    maxLength,
    objectToBeAdded,
  } = formArrayProps
  const isReadonly = useContext(FormReadonly)
  const [asked, setAsked] = useState<{ index: number; id: string | number }>()

  function deleteElement(index: number) {
    const id = deletableIds[index]
    if (id) return setAsked({ index, id })
    remove(index)
    deleteCallbackWithoutConfirmation?.()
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
            if (!maxLength || fields.length < maxLength) push(objectToBeAdded)
          }}
        />
      )}
      {asked && (
        <DeleteStored
          {...formArrayProps}
          id={asked.id}
          onDeleted={() => remove(asked.index)}
          onClose={() => setAsked(undefined)}
        />
      )}
    </Box>
  )
}

interface DeleteStoredProps extends Pick<FormArrayProps, 'deleteCallback' | 'deleteConfirmationModalDescription'> {
  id: string | number
  onDeleted: () => void
  onClose: () => void
}

/** Asks, then deletes an element where it is stored. It reacts to nothing while that is under way. */
function DeleteStored({
  id,
  deleteCallback,
  deleteConfirmationModalDescription = '',
  onDeleted,
  onClose,
}: DeleteStoredProps) {
  const isDeleting = useRef(false)
  const close = () => !isDeleting.current && onClose()
  async function confirm() {
    if (isDeleting.current) return
    isDeleting.current = true
    try {
      if ((await deleteCallback?.(id)) === false) return
      onDeleted()
      onClose()
    } catch (error) {
      console.log('Not deleted:', error)
    } finally {
      isDeleting.current = false
    }
  }
  return (
    <DeleteModal
      showModal
      description={deleteConfirmationModalDescription}
      onClose={close}
      onClickCancel={close}
      onClickOk={confirm}
    />
  )
}
