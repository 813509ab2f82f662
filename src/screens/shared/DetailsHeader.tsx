/*
 * Draws the banner, logo and title of a profile, enlarges either picture on a tap and lets an
 * entitled user replace it. Both pictures share one carousel and one gallery sheet, so state
 * records which path is enlarged and which picture is being edited. A new picture goes from the
 * pencil through the sheet to change, which passes it to savePicture together with the owner.
 * Leagues also get a follow button, which loads its own data.
 */
import { useRef, useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'

import type { Id } from '#/api/ids'
import { getLeagueSocialThunk, isFollowed } from '#/api/leagues'
import type { HeaderPicture } from '#/api/media'
import { useAnswer } from '#/core/answers/useAnswer'
import { getFileUrl } from '#/core/format'
import { DEFAULT_LEAGUE_IMAGE } from '#/core/settings'
import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Image } from '#/ui/kit/Image'
import { CarouselModal, type CarouselModalHandle } from '#/ui/media/CarouselModal'
import { EditIcon } from '#/ui/media/EditIcon'
import { GalleryActionSheet, type GalleryActionSheetHandle } from '#/ui/media/GalleryActionSheet'
import { newDesignColors } from '#/ui/theme/palettes'

import { savePicture, toggleFollowing, type HeaderOwner } from './detailsHeaderController'

/**
 * The owner's fields are mixed with those for display. The component takes the latter out by name
 * and passes the rest on as owner, so a new display prop has to be taken out there as well.
 */
type DetailsHeaderProps = HeaderOwner & {
  title?: string
  /** Paths of the service. */
  backGroundImagePath?: string
  logoFilePath?: string
  /** Facts under the title. */
  render?: ReactNode
  /** Lets a signed-in user change the pictures. */
  renderEditFlag?: boolean
  /** Told while a picture is being changed. */
  getLoading?: (isLoading: boolean) => void
  renderNextToFollowButton?: ReactNode
}

/** The top of a league's, series', team's or player's page: banner, logo and name. */
export function DetailsHeader({
  title = '',
  backGroundImagePath = '',
  logoFilePath = '',
  render,
  renderEditFlag = false,
  getLoading,
  renderNextToFollowButton,
  ...owner
}: DetailsHeaderProps) {
  // Read through the hook, so the arc is worked out again when the window changes its size or is
  // rotated.
  const { width } = useWindowDimensions()
  /** The banner's lower edge is an arc of this circle. */
  const radius = 1.3 * width
  // For a player the logo is centred and the block below it is left out, including title, facts
  // and buttons. The title still reaches the avatar.
  const isPlayer = owner.type === 'player'
  // The selector comes first so that the hook runs on every render. Behind renderEditFlag && it
  // would be skipped whenever the flag is false.
  const mayEdit = !useSelector(getSkipLogin) && renderEditFlag
  // Remembers which pencil was pressed, because the sheet hands back images without saying what
  // they are for.
  const [edited, setEdited] = useState<HeaderPicture['type']>('logo')
  const [enlarged, setEnlarged] = useState('')
  const sheet = useRef<GalleryActionSheetHandle>(null)
  const carousel = useRef<CarouselModalHandle>(null)

  // The type is set before the sheet opens; change reads it once an image has been picked.
  const edit = (picture: HeaderPicture['type']) => {
    setEdited(picture)
    sheet.current?.openModal()
  }
  const enlarge = (path: string) => {
    setEnlarged(path)
    carousel.current?.openModal()
  }
  // Uses the first image and ignores further ones. An empty selection ends before getLoading, so
  // the parent sees no loading state for it.
  const change = async ([data]: string[]) => {
    if (!data) return
    getLoading?.(true)
    await savePicture(owner, { data, type: edited })
    getLoading?.(false)
  }

  // The banner is cut out by a disc far wider than the screen. At a width of 400 the radius is
  // 520, so the disc starts at 200 - 520 = -320 and the picture inside it at +320, which puts it
  // back at the left edge of the screen. The arc touches the bottom in the middle and ends 40
  // higher at both sides, as 520 - √(520² - 200²) = 40.
  return (
    <Box>
      <Pressable accessibilityLabel="Banner" onPress={() => enlarge(backGroundImagePath)} style={styles.banner}>
        <Box w={2 * radius} h={2 * radius} style={[styles.disc, { left: width / 2 - radius, borderRadius: radius }]}>
          <Image
            source={getFileUrl(backGroundImagePath) ?? DEFAULT_LEAGUE_IMAGE}
            style={[styles.bannerPicture, { left: radius - width / 2, width }]}
          />
        </Box>
      </Pressable>
      {mayEdit && <EditIcon label="Change banner" onPress={() => edit('backGround')} style={styles.bannerPencil} />}

      <Box style={[styles.logo, isPlayer && styles.playerLogo]}>
        <Pressable accessibilityLabel="Logo" onPress={() => enlarge(logoFilePath)} style={styles.ring}>
          <Avatar size={72} title={title} logoFilePath={logoFilePath} fontSize={20} />
        </Pressable>
        {mayEdit && (
          <EditIcon label="Change logo" onPress={() => edit('logo')} width={24} height={24} style={styles.logoPencil} />
        )}
      </Box>

      {!isPlayer && (
        <Box px={13} py={8} style={{ gap: 4 }}>
          <HStack style={[styles.title, owner.type === 'league' && { minHeight: 30 }]}>
            <HtmlEntitiesText text={title} variant="semiBoldText17Black" style={{ flex: 1 }} />
            {owner.type === 'league' && <FollowButton clubId={owner.clubId} />}
            {renderNextToFollowButton}
          </HStack>
          {render}
        </Box>
      )}

      <GalleryActionSheet ref={sheet} includeBase64Prefix getImages={change} />
      <CarouselModal ref={carousel} data={[{ id: '1', imagePath: enlarged }]} />
    </Box>
  )
}

/**
 * A component of its own, so that the request for a league's social data is made for leagues
 * alone; a hook in the header could not be made conditional.
 */
function FollowButton({ clubId }: { clubId: Id }) {
  const { t } = useTranslation()
  const { data: social } = useAnswer(getLeagueSocialThunk, { clubId })
  // Draws nothing until the data is there, so the button never shows a state that has not been
  // loaded.
  if (!social) return null
  const isFollowing = isFollowed(social)
  return (
    <SubmitButton
      title={t(isFollowing ? 'FOLLOWING' : 'FOLLOW')}
      ignoresBounces
      onPress={() => void toggleFollowing(clubId)}
      textStyle={{ fontSize: 11, color: isFollowing ? newDesignColors.black : newDesignColors.white }}
      pressableStyle={[styles.follow, isFollowing && styles.following]}
    />
  )
}

/**
 * Shared by the banner and its picture, which have to be equally high for the picture to fill the
 * banner.
 */
const bannerHeight = 152

/**
 * The negative top margins pull the logo up over the banner. The ring adds 2 on each side of the
 * 72 wide avatar, which makes 76, and its radius of 38 is half of that; a change of the avatar's
 * size has to be followed there.
 */
const styles = StyleSheet.create({
  banner: { height: bannerHeight, overflow: 'hidden' },
  disc: { position: 'absolute', bottom: 0, overflow: 'hidden' },
  bannerPicture: { position: 'absolute', bottom: 0, height: bannerHeight },
  bannerPencil: { position: 'absolute', top: 13, right: 13 },
  logo: { alignSelf: 'flex-start', marginTop: -65, marginLeft: 13 },
  playerLogo: { alignSelf: 'center', marginTop: -45, marginLeft: 0 },
  ring: {
    padding: 2,
    borderRadius: 38,
    backgroundColor: newDesignColors.white,
  },
  logoPencil: { position: 'absolute', right: -2, bottom: -2 },
  title: { alignItems: 'center', gap: 10 },
  follow: { paddingHorizontal: 10, paddingVertical: 7 },
  following: { backgroundColor: newDesignColors.backgroundColor, borderColor: newDesignColors.borderColor },
})
