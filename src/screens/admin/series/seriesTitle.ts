import type { TextKey } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'

const titles: Record<string, TextKey> = {
  'Add standard': 'CREATE_STANDARD_SERIES',
  'Add advanced': 'CREATE_ADVANCED_SERIES',
  'Add division': 'ADD_DIVISION',
  'Edit standard': 'EDIT_STANDARD_SERIES',
  'Edit advanced': 'EDIT_ADVANCED_SERIES',
  'Edit division': 'EDIT_DIVISION',
}

/** Says above the settings of a series, and on their button, what they are for. */
export const seriesTitle = ({ mode, type }: Partial<RootRoutes['ManageSeriesScreen']>) => titles[`${mode} ${type}`]!
