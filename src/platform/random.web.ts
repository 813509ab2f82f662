/**
 * Adds nothing, as browsers bring their own source of random bytes.
 */
export {}
