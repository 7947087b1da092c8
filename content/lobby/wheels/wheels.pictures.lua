-- The discs of the two wheels, the frame that they turn in, and their hand.

local art = require "art"
local wheel = require "prize_wheel"
local fill = art.fill

local RADIUS = 262

local function disc(glosses, turn)
  return wheel.picture(560, ('<g transform="rotate(%g)">'):format(turn) .. wheel.slices(RADIUS, 10, glosses) .. "</g>"
    .. art.radial("shade", { { "#fff", 0.45 }, { "#fff", 0.05 }, { "#fff", 0 } }) .. ('<circle r="%g" fill="url(#shade)"/>'):format(RADIUS)
    .. wheel.band(RADIUS, 9) .. ('<g transform="rotate(%g)">'):format(turn) .. wheel.around(RADIUS, 10, 0.5, function(x, y) return wheel.pearl(x, y, 6) end) .. "</g>")
end

local frame = wheel.picture(680, art.goldGradient .. art.down("rim", { "#ff8c75", "#c21f2a", "#620b14" }) .. fill([[
  <circle cy="8" r="320" fill="#000" opacity="0.35"/><circle r="318" fill="url(#gold)" stroke="$bronze" stroke-width="4"/>
  <circle r="306" fill="url(#rim)" stroke="$bronze" stroke-width="3"/><circle r="276" fill="url(#gold)" stroke="$bronze" stroke-width="3"/>]])
  .. wheel.around(291, 25, 0, function(x, y) return ('<circle cx="%g" cy="%g" r="8.5" fill="#6b1018" stroke="#ffd24a" stroke-width="1.5"/>'):format(x, y) end))

local hand = art.svg(120, 160, art.goldGradient .. fill([[
  <g transform="translate(0 10)"><path d="M60 146L22 56A44 44 0 1 1 98 56Z" fill="#000" opacity="0.35" transform="translate(0 4)"/>
  <path d="M60 142L22 54A44 44 0 1 1 98 54Z" fill="url(#gold)" stroke="$bronze" stroke-width="4" stroke-linejoin="round"/>
  <circle cx="60" cy="46" r="24" fill="$coral" stroke="$bronze" stroke-width="3.5"/><circle cx="52" cy="38" r="7" fill="#fff" opacity="0.85"/></g>]]))

return {
  vip_wheel = disc({ "violet", "blue" }, 0),
  share_wheel = disc({ "orange", "green" }, 18),
  wheel_frame = frame,
  wheel_hand = hand,
  wheel_gloss = wheel.picture(540, '<path d="M-236 -70Q-190 -232 0 -246Q190 -232 236 -70Q120 -150 0 -150Q-120 -150 -236 -70Z" fill="#fff" opacity="0.16"/>'),
  wheel_light = wheel.picture(40, art.radial("bulb", { "#ffffff", "#fff3a0", { "#ffb22b", 0.7 }, { "#ffb22b", 0 } }) .. '<circle r="19" fill="url(#bulb)"/>'),
  -- The light that falls on the chosen sector, whose tip is the wheel's middle.
  wheel_ray = art.svg(200, 280, art.down("ray", { { "#fffbe0", 0.9 }, { "#ffe36b", 0.6 }, { "#ffe36b", 0 } }) .. ('<path d="%s" transform="translate(100 272)" fill="url(#ray)" stroke="#fff" stroke-width="3" stroke-opacity="0.8"/>'):format(wheel.slice(RADIUS, 36))),
}
