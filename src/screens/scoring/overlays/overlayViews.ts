/** What the broadcast of a match can show, by the service's ids. */
export const overlaySections: { title: string; views: [viewId: number, label: string][] }[] = [
  {
    title: 'Pre-match',
    views: [
      [13, 'Introduction'],
      [6, 'T1 Squad'],
      [7, 'T2 Squad'],
    ],
  },
  {
    title: 'Live match',
    views: [
      [1, 'Scorebar'],
      [2, 'T1 Batting'],
      [4, 'T2 Batting'],
      [5, 'T1 Bowling'],
      [3, 'T2 Bowling'],
      [8, 'Match Summary'],
    ],
  },
  {
    title: 'Statistics',
    views: [
      [16, 'Batter Stats'],
      [17, 'Runner Stats'],
      [18, 'Bowler Stats'],
      [19, 'Out Batter Stats'],
      [24, 'Batter Career'],
      [25, 'Runner Career'],
      [26, 'Bowler Career'],
      [27, 'Out Batter Career'],
      [36, 'Batter Series'],
      [37, 'Runner Series'],
      [38, 'Bowler Series'],
      [39, 'Out Batter Series'],
    ],
  },
  {
    title: 'Match Analytics',
    views: [
      [23, 'Partnership'],
      [20, 'Points Table'],
    ],
  },
  {
    title: 'Break',
    views: [
      [14, 'Innings Break'],
      [15, 'Drinks Break'],
      [28, 'Rain Delay'],
    ],
  },
  { title: 'Others', views: [[0, 'Hide Graphics']] },
]
