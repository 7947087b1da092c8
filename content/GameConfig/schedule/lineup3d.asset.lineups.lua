-- The parades of the usual rooms.
return {
  { id = 1, windows = {
    { first = 600, last = 1200, groups = { { script = 1, frame = 1, main = 100001 } } },
  } },
}
