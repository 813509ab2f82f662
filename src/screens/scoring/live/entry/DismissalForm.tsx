/*
 * Draws the inputs that one kind of dismissal needs and reports each edit as a partial change. The
 * form keeps no details itself: the owner must merge a change into `details` and pass the result
 * back, or the inputs stay as they were. `outMethod` picks the dismissal, whose `asks` list says
 * which inputs appear. Nothing is checked here before `onSave` is called.
 */
import { useRef } from 'react'
import { StyleSheet } from 'react-native'

import type { OutType } from '#/core/cricketTables'
import { isNumber } from '#/core/format'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { useTranslation } from '#/i18n'
import { worthOfExtra, type BallType } from '#/scoring/engine'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { CheckBox } from '#/ui/controls/inputs/CheckBox'
import { Radio } from '#/ui/controls/inputs/Radio'
import { SelectCard } from '#/ui/controls/inputs/SelectCard'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Field, type FieldHandle } from '#/ui/kit/Field'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

import { ballTypeOptions, dismissals, fielders, hasSubstitute, type Details } from './dismissals'

interface DismissalFormProps {
  outMethod: OutType
  details: Details
  /**
   * Carries the edited fields alone, and sometimes two at once, so it must be merged and not put
   * in place of the details.
   */
  onChange: (change: Partial<Details>) => void
  onSave: () => void
  onCancel: () => void
}

/** What a dismissal needs besides its kind. */
export function DismissalForm({ outMethod, details, onChange, onSave, onCancel }: DismissalFormProps) {
  const { t } = useTranslation()
  const session = useMatchSession()
  const match = useGlSelector(({ continueScoring }) => continueScoring)
  // Lets a press anywhere in the frame around the runs put the cursor into the field, which is
  // smaller than its frame.
  const runsField = useRef<FieldHandle>(null)
  // A kind without `asks` gets an empty list, which leaves the buttons and perhaps the
  // substitute's name. The list decides what is shown but not where: the order is that of the
  // markup below.
  const { asks = [] } = dismissals[outMethod]
  // `runs` is text, as the field holds it; what `isNumber` turns down isn't reported, so the owner
  // keeps the last good value. `batter` is a player's id, and becomes 0 if the chosen batter has
  // none.
  const { fielder1, fielder2, ballType, runs, batter, isWide, substituteName } = details

  // Some ball types bring runs of their own. With a worth of 1 the change is the new type and runs
  // of "1", which replaces what was typed. With a worth of 0 the runs are left out of the change,
  // so the field keeps its text.
  const changeBallType = (id: BallType) => {
    const worth = worthOfExtra(session, id)
    onChange(worth ? { ballType: id, runs: String(worth) } : { ballType: id })
  }
  // Catcher, keeper and first fielder all go into `fielder1`, so a dismissal should ask for just
  // one of them. `field` may be the name of any detail, and the compiler won't notice if a fielder
  // doesn't fit there: pass the fielder fields alone.
  const fielderChoice = (label: string, placeholder: string, value: SelectOption | undefined, field: keyof Details) => (
    <SelectCard
      title={label}
      placeholder={placeholder}
      heading={t('CHOOSE_FIELDER')}
      options={fielders(match)}
      value={value}
      onChange={(fielder) => onChange({ [field]: fielder })}
      listStyle={styles.list}
    />
  )

  return (
    <Box pb={12} style={{ gap: 10 }}>
      {asks.includes('catcher') && (
        <>
          <Text variant="semiBoldText12Black">{t('CAUGHT_BY')}</Text>
          {fielderChoice(t('CHOOSE_FIELDER'), '', fielder1, 'fielder1')}
        </>
      )}
      {asks.includes('keeper') && (
        <>
          <Text variant="semiBoldText12Black">{t('CAUGHT_BY')}</Text>
          {fielderChoice(t('CHOOSE_WICKET_KEEPER'), '', fielder1, 'fielder1')}
        </>
      )}
      {asks.includes('wide') && (
        <CheckBox
          label={t('IS_BALL_WIDE')}
          checked={isWide}
          onPress={(isTicked) => onChange({ isWide: isTicked })}
          style={styles.row}
        />
      )}
      {asks.includes('batter') && (
        <>
          <Text variant="semiBoldText12Black">{t(outMethod === 'ro' ? 'RUNOUT_BATTER' : 'OFFENDING_BATTER')}</Text>
          <HStack style={{ gap: 10 }}>
            {[match.striker, match.nonStriker].map(({ id, name }) => (
              <Radio
                key={id}
                label={name}
                isActive={id === batter}
                handlePress={() => onChange({ batter: id ?? 0 })}
                pressableStyle={[styles.row, { flex: 1 }]}
              />
            ))}
          </HStack>
        </>
      )}
      {asks.includes('fielders') && (
        <>
          {fielderChoice(t('FIELDER1'), t('CHOOSE_FIELDER'), fielder1, 'fielder1')}
          {fielderChoice(t('FIELDER2'), t('CHOOSE_FIELDER2'), fielder2, 'fielder2')}
        </>
      )}
      {asks.includes('runs') && (
        <HStack style={{ gap: 10 }}>
          <Box style={{ flex: 2 }}>
            <SelectCard
              title={t('BALL_TYPE')}
              options={ballTypeOptions}
              value={{ id: ballType, value: ballType }}
              onChange={({ id }) => changeBallType(id as BallType)}
              listStyle={styles.list}
            />
          </Box>
          <Pressable style={[styles.runs, { flex: 1 }]} onPress={() => runsField.current?.focus()}>
            <Text variant="mediumText">{t('RUNS1')}</Text>
            <Field
              ref={runsField}
              value={runs}
              placeholder="Enter"
              inputMode="numeric"
              onChangeText={(text) => isNumber(text) && onChange({ runs: text })}
              variant="mediumText12Black"
              style={styles.bareField}
            />
          </Pressable>
        </HStack>
      )}
      {hasSubstitute(outMethod, details) && (
        <Box style={{ gap: 5 }}>
          <Text variant="semiBoldText12Black">{t('SUBSTITUTE_NAME')}</Text>
          <Field
            value={substituteName}
            onChangeText={(name) => onChange({ substituteName: name })}
            aria-label={t('SUBSTITUTE_NAME')}
            variant="mediumText12Black"
            style={{ height: 48 }}
          />
        </Box>
      )}
      <HStack style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} onPress={onCancel} pressableStyle={styles.button} />
        <SubmitButton title={t('SAVE_CAMEL_CASE')} onPress={onSave} pressableStyle={[{ flex: 1 }, styles.button]} />
      </HStack>
    </Box>
  )
}

/**
 * `runs` draws the frame around both label and field, which is why `bareField` takes the field's
 * own border away. `row` and `button` set least heights, so they can still grow with their text.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44 },
  list: { width: '70%' },
  runs: { ...frame, height: 53, justifyContent: 'center', paddingHorizontal: 15 },
  bareField: { height: 24, borderWidth: 0, paddingHorizontal: 0 },
  button: { minHeight: 48 },
})
