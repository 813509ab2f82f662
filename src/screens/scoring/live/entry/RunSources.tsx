/*
 * Draws one radio for each entry of `runSources` and marks the owner's choice. A press merely
 * calls `onChange`; the mark moves once the owner passes the new source back.
 */
import { Radio } from '#/ui/controls/inputs/Radio'
import { HStack } from '#/ui/kit/Box'

import { runSources, type RunSource } from './deliveries'

interface RunSourcesProps {
  source: RunSource
  onChange: (source: RunSource) => void
}

/** Asks how the runs from a no-ball were made. */
export const RunSources = ({ source, onChange }: RunSourcesProps) => (
  <HStack style={{ justifyContent: 'space-between' }}>
    {runSources.map((each) => (
      <Radio
        key={each}
        label={each}
        isActive={each === source}
        handlePress={() => onChange(each)}
        pressableStyle={{ minHeight: 44 }}
      />
    ))}
  </HStack>
)
