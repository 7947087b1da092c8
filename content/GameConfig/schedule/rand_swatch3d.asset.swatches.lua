-- The everyday fish of the usual rooms.
return {
  { id = 1, entries = {
    { main = 1, frame = 1, fish = 5, track = 1 },
    { main = 2, frame = 40, script = 1, track = 2 },
  } },
}
