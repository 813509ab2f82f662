/**
 * A quotient with a fixed count of decimals, exact halves away from zero. The division comes last: 1 run off 40 balls
 * is 0.15 an over, which as a number lies just below the half.
 */
export function quotientText(dividend: number, divisor: number, decimals: number) {
  const scale = 10 ** decimals
  const rounded = Math.floor((2 * Math.abs(dividend) * scale + divisor) / (2 * divisor))
  return ((Math.sign(dividend) * rounded) / scale).toFixed(decimals)
}

/** The same where there may be nothing to divide by: nothing in nothing is 0. */
export const rateText = (dividend: number, divisor: number, decimals = 2) =>
  divisor > 0 ? quotientText(dividend, divisor, decimals) : (0).toFixed(decimals)
