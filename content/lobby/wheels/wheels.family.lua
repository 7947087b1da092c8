-- The share wheel's effects, which code places, and the wheels' sounds.

local parts = require "wheel_parts"
local score = require "score"

local TURNS, SPIN = 4.5, 9.7

-- The hand clicks over each peg, slower and slower.
local clicks = each(TURNS * 10 // 1, function(i)
  local time = SPIN * (1 - (1 - i / (TURNS * 10)) ^ (1 / 3))
  return { time, "synth 0.05 triangle 1500-700 fade l 0.001 0.05 0.045", 0.22 }
end)

return {
  ["eff_zp_1.prefab"] = node { layer = 5, sprite "halo" { picture = "glow", size = { 820, 820 }, color = palette.gold, alpha = 0.18 } },
  ["eff_zp_1_wait.prefab"] = node { layer = 5, parts.waiting() },
  ["eff_zp_1_choujiang.prefab"] = node { layer = 5, parts.turning() },
  ["eff_zp_1_xuanzhong.prefab"] = node { layer = 5, parts.chosen() },
  ["lobby_zhuanpan.ogg.sound"] = { notes = clicks, length = 10 },
  ["lb_matchresult.ogg.sound"] = { notes = score.peal({ "C5", "E5", "G5", "C6", "G5", "C6", "E6", "G6" }, 0.09, 0.22), length = 2.2, effects = "reverb 35" },
}
