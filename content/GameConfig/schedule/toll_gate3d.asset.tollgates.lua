-- The stages of the usual rooms, in a ring.
return {
  { id = 1, back = 0, seconds = 600, next = 2, swatch = 1, lineup = 1 },
  { id = 2, back = 1, seconds = 600, next = 3, swatch = 1, lineup = 1 },
  { id = 3, back = 2, seconds = 600, next = 1, swatch = 1, lineup = 1 },
}
