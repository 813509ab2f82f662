import { LoaderComponent } from '../controls/placeholders/LoaderComponent'
import { Box } from '../kit/Box'

/** As high as the chart that it holds the place for. */
export const ChartLoader = () => (
  <Box h={296}>
    <LoaderComponent />
  </Box>
)
