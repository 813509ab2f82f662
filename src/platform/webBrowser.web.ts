export const openInAppBrowser = async (address: string) => void window.open(address, '_blank', 'noopener')
