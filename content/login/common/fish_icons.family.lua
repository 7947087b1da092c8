-- The small pictures of the fish, which the lobby shows too.
local art = require "art"

local atlases = require("fish_icons").stills("TaskFish", function() return 120, 84 end)

-- The ring around a fish that takes all of its kind with it.
atlases["Atlas_ZQ_A_TaskFish_0.atlas"].taskFish_quan = art.svg(150, 150, art.goldGradient .. art.radial("light", { { "#ffd24a", 0.1 }, { "#ffd24a", 0.6 } }) .. art.fill([[
  <path d="$star" fill="url(#gold)" stroke="$bronze" stroke-width="2" stroke-linejoin="round"/>
  <circle cx="75" cy="75" r="56" fill="$sea"/><circle cx="75" cy="75" r="56" fill="url(#light)" stroke="$cream" stroke-width="3"/>
  <g transform="translate(75 75) scale(0.42)">$fish</g>]], { star = art.starPath(75, 75, 73, 60, 16), fish = require("clownfish.fish").picture(0, 0) }))

return atlases
