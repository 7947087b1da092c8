-- Coins in their turning frames, the light around drops, the fish cards and the lock marker.

local art = require "art"
local fill = art.fill

local FRAMES = 10 -- of half a turn
local METALS = {
  gold = { "#fff8d6", "#ffd24a", "#e8931c", "#9a5408" },
  silver = { "#ffffff", "#d8e4f0", "#93a6bf", "#4d5d78" },
  match = { "#e6ffd0", "#7be04a", "#2fa42a", "#14601a" },
  energy = { "#f6e3ff", "#c48bff", "#8343e6", "#431a8c" },
}

local pictures = {}
local function centred(size, body) return art.centred(size, size, body) end

local function coin(metal, angle)
  local width, depth = math.max(math.abs(math.cos(angle)), 0.06), 4.5 * math.sin(angle) * (math.cos(angle) < 0 and -1 or 1)
  local light, middle, dark, edge = table.unpack(metal)
  return centred(64, art.down("rim", { light, middle, dark }) .. art.down("face", { dark, middle, light }) .. art.down("side", { dark, light, dark, edge }) .. fill([[
    <g stroke="$edge" stroke-width="1.5"><ellipse cx="$back" rx="$rx" ry="29" fill="url(#side)"/>
    <path d="M$back -29H$front V29H$back" fill="url(#side)"/><ellipse cx="$front" rx="$rx" ry="29" fill="url(#rim)"/></g>
    <g transform="translate($front 0) scale($width 1)"><circle r="22" fill="url(#face)" stroke="$dark" stroke-width="2"/>
    <path d="$star" fill="$light" stroke="$dark" stroke-width="1.8" stroke-linejoin="round"/>
    <path d="M-24 -8A25 25 0 0 1 -6 -25" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round"/>
    <circle r="28" fill="#fff" opacity="$flash"/></g>]],
    { back = -depth, front = depth, rx = 29 * width, width = width, light = light, dark = dark, edge = edge, star = art.starPath(0, 1, 16, 7.5, 5),
      flash = 0.5 * math.max(0, 1 - 3 * math.abs(angle - 0.63)) }))
end

for name, metal in pairs(METALS) do
  for frame = 1, FRAMES do pictures[("%s_%d"):format(name, frame)] = coin(metal, math.pi * (frame - 1) / FRAMES) end
end

local fadingOut = art.radial("light", { "#fff", { "#fff", 0.4 }, { "#fff", 0 } })
pictures.glow = centred(96, fadingOut .. '<circle r="48" fill="url(#light)"/>')
pictures.rays = centred(256, fadingOut .. ('<path d="%s" fill="url(#light)"/><path d="%s" fill="url(#light)" transform="rotate(15)"/>'):format(
  art.starPath(0, 0, 128, 34, 12), art.starPath(0, 0, 92, 26, 12)))
pictures.ring = centred(192, art.blur("soft", 3) .. [[
  <circle r="82" fill="none" stroke="#fff" stroke-width="10" opacity="0.7" filter="url(#soft)"/><circle r="84" fill="none" stroke="#fff" stroke-width="2.5"/>]])
pictures.glint = centred(40, ('<path d="%s" fill="#fff"/>'):format(art.starPath(0, 0, 20, 4.5, 4)))

local sight = table.concat(each(4, function(i)
  return ('<g transform="rotate(%d)"><path d="M13 -44A46 46 0 0 1 44 -13" fill="none"/><path d="M0 -30L-7 -56H7Z" stroke-width="$edge"/></g>'):format(i * 90)
end)) .. '<circle r="5" stroke-width="$edge"/>'
pictures.aim = centred(128, fill('<g stroke-linecap="round" stroke-linejoin="round"><g stroke="#fff" fill="#fff" stroke-width="10">' .. sight .. "</g>", { edge = 5 })
  .. fill('<g stroke="#f0262c" fill="#f0262c" stroke-width="5.5">' .. sight .. "</g></g>", { edge = 0 }))

for colour, look in pairs { [0] = "grey", "green", "blue", "violet", "orange", "red" } do
  local light, middle, dark, edge = table.unpack(art.glosses[look])
  pictures["Illustration_yuban" .. colour] = art.svg(108, 140, art.goldGradient .. art.down("card", { light, middle, dark })
    .. art.box(108, 140, 1, 13, 'fill="url(#gold)" stroke="$bronze" stroke-width="2"') .. art.box(108, 140, 7, 14, 'fill="url(#card)"')
    .. ('<circle cx="54" cy="56" r="40" fill="#fff" opacity="0.25"/><rect x="7" y="102" width="94" height="26" fill="%s" opacity="0.8"/>'):format(edge))
end

return pictures
