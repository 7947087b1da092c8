-- What one grab of the fire lord's claw may bring up, in the order of `StoneType`. The ranges follow one another. `type` is
-- the kind of stone that hides it, and `speed` the seconds for which the claw pulls.
return require("ini").rows("", {
  { "award_id", "min_gold", "max_gold", "type", "speed" },
  { 1, 50, 149, 1, 1.0 }, -- rock
  { 2, 150, 399, 1, 1.2 }, -- little gold
  { 3, 400, 799, 2, 1.5 }, -- some gold
  { 4, 800, 1499, 2, 1.4 }, -- crystal
  { 5, 1500, 2499, 3, 2.2 }, -- much gold
  { 6, 2500, 4000, 1, 1.8 }, -- diamond
})
