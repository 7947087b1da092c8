-- The formations of the usual rooms.
return {
  { id = 1, members = {
    { frame = 1, fish = 1, track = 1 },
    { frame = 11, fish = 1, track = 1, z = 0.4 },
    { frame = 11, fish = 1, track = 1, z = -0.4 },
  } },
}
