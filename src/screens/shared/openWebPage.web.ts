import { openLink } from '#/core/deviceActions'

/** Many sites refuse to stand inside another page, so a browser opens a tab for them. */
export const openWebPage = (link: string) => void openLink(link)
