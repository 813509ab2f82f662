/*
 * Lets the user pick, for the kinds of news on the current route, how much of it to be told. The
 * stored list comes from useAnswer, and taps are kept apart from it in local state until saving.
 * Each render lays those taps over the stored list with withChoices, and that merged list both
 * marks the selected radio buttons and is what gets sent. After a successful save it also becomes
 * the held answer, and the local taps are dropped.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { getNotificationPreferencesThunk, setNotificationPreferencesThunk } from '#/api/notifications'
import { changeAnswer } from '#/core/answers/held'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone } from '#/core/rest/judge'
import { stickyFooterAdUnitId } from '#/core/settings'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { AdBanner } from '#/ui/ads/ads'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { optionsData, withChoices } from './preferences'

/** What the user wants to be told, and from whom. The route says which kinds of news it is about. */
export default function PreferencesScreen() {
  const { t } = useTranslation()
  // The route's name is the key into optionsData, so a route that opens this screen needs an entry
  // of its own there.
  const { name } = useRoute<RouteProp<RootRoutes, keyof typeof optionsData>>()
  const answer = useAnswer(getNotificationPreferencesThunk, {})
  /** Not saved yet, by kind. */
  const [choices, setChoices] = useState<Record<string, string>>({})
  const { isBusy, run } = useBusy()
  // Covers an answer without data as well as an empty list, so the code below can count on at
  // least one stored preference.
  if (!answer.data?.length) return <NothingThere answer={answer} text={t('NO_DATA_FOUND')} />

  // Derived anew on each render and never stored. With a stored 'likes' of 'all' and choices of {
  // likes: 'off' }, the merged entry says 'off' while the other entries keep their stored values.
  const preferences = withChoices(answer.data, choices)
  const save = async () => {
    // The whole list goes out, including kinds that belong to other routes, which keep the values
    // they came with.
    const change = setNotificationPreferencesThunk({ data: preferences })
    // On a failure the choices stay as they are, so the user can press save again without picking
    // anew.
    if (!isDone(await told(t('NOTIFICATION_SETTINGS'), change))) return
    ShowToast({ title: t('DATA_UPDATED_SUCCESSFULLY') })
    // The held answer has to take the saved values before the choices are emptied. Otherwise the
    // buttons would fall back to the values from before the save.
    changeAnswer(getNotificationPreferencesThunk, {}, () => preferences)
    setChoices({})
  }
  return (
    <>
      <ScrollView contentContainerStyle={{ gap: 13, padding: 13 }}>
        {optionsData[name].map(({ title, preferenceType, options }) => {
          // Undefined when the stored list has no entry of this kind, and then none of its options
          // shows as selected.
          const chosen = preferences.find((preference) => preference.preferenceType === preferenceType)?.preferenceValue
          return (
            <Box
              key={preferenceType}
              accessibilityRole="radiogroup"
              accessibilityLabel={t(title)}
              style={styles.section}
            >
              <Text variant="semiBoldText13Black">{t(title)}</Text>
              {options.map(([label, value]) => (
                <OptionSelector
                  key={value}
                  label={t(label)}
                  isSelected={value === chosen}
                  onPress={() => setChoices({ ...choices, [preferenceType]: value })}
                />
              ))}
            </Box>
          )
        })}
      </ScrollView>
      <HStack style={styles.foot}>
        <SubmitButton title={t('SAVE')} onPress={() => run(save)} />
      </HStack>
      {name === 'PostLikeCommentsScreen' && (
        <AdBanner adUnitId={stickyFooterAdUnitId.id} style={{ backgroundColor: newDesignColors.white }} />
      )}
      {isBusy && <BgLoader />}
    </>
  )
}

interface OptionSelectorProps {
  label: string
  isSelected: boolean
  onPress: () => void
}

const OptionSelector = ({ label, isSelected, onPress }: OptionSelectorProps) => (
  <Pressable accessibilityRole="radio" aria-checked={isSelected} onPress={onPress} style={styles.option}>
    <Text variant="mediumText12Black" style={{ flex: 1 }}>
      {label}
    </Text>
    <Box style={[styles.ring, isSelected && { borderColor: newDesignColors.primaryColor }]}>
      {isSelected && <Box w={10} h={10} rounded={5} bg={newDesignColors.primaryColor} />}
    </Box>
  </Pressable>
)

const styles = StyleSheet.create({
  section: { ...frame, gap: 10, padding: 13 },
  option: { ...frame, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingHorizontal: 13 },
  ring: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 9,
    borderColor: newDesignColors.grey3,
  },
  foot: { padding: 13, backgroundColor: newDesignColors.white },
})
