-- What a draw sounds like wherever there is one: in the lobby, in the rooms and at the aquarium.

local score = require "score"

return {
  ["vip_lott_show.ogg.sound"] = { notes = score.peal({ "C5", "G5", "C6", "E6" }, 0.07, 0.2), length = 1.4, effects = "reverb 30" },
  ["zq_research.ogg.sound"] = { notes = score.peal({ "E6", "C7" }, 0.06, 0.24), length = 0.8, effects = "reverb 20" },
}
