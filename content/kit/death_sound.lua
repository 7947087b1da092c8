-- The sound of a dying fish by what it pays. The more, the deeper its bubbles, and the more of them; an award rings out
-- above them, ever higher, and the greatest sink with a thud. Fish that pay about the same sound alike.

local entries = require "fish_entries"

local STEPS = 2 -- for each doubling of the pay
local STEPS_BELOW_AWARDS = 10
local GREAT = 5
local CHIME = { "C5", "E5", "G5", "C6", "D6", "E6", "G6", "C7", "D7", "E7" }

local function bubbles(step)
  return each(2 + step // 3, function(i)
    local pitch = (520 - step * 22) * (1 + 0.22 * i)
    return { (i - 1) * 0.07, ("synth 0.11 sine %d/%d fade q 0.004 0.11 0.08"):format(pitch // 1, pitch * 1.9 // 1), 0.3 }
  end)
end

local function chime(count)
  return each(count, function(i)
    local ring = i == count and 0.7 or 0.4
    return { 0.05 + i * 0.075, ("synth %g triangle %s fade l 0.003 %g %g"):format(ring, CHIME[i], ring, ring * 0.95), 0.3 }
  end)
end

local THUD = {
  { 0, "synth 0.8 sine 150/45 fade l 0.003 0.8 0.75", 0.5 },
  { 0, "synth 0.6 brownnoise lowpass 900 fade l 0.003 0.6 0.55", 0.4 },
}

return function(pay)
  local step = math.max(-STEPS_BELOW_AWARDS, math.floor(STEPS * math.log(pay / entries.LEAST_AWARD_SCORE, 2)))
  local notes = bubbles(step + STEPS_BELOW_AWARDS)
  if step < 0 then return { notes = notes, length = #notes * 0.07 + 0.3, effects = "reverb 30" } end
  local count = math.min(3 + step, #CHIME)
  return { notes = merge(notes, chime(count), step >= GREAT and THUD or nil), length = count * 0.075 + 0.85, effects = "reverb 30" }
end
