-- The three shells of the mermaid's shop: how they are drawn, how they rest, and how one opens.

local ink = require "ink"
local rig = require "rig"
local shell = require "shell"

local shells = {}

-- From the cheapest on. `opening` is when the lid has sprung open, in the class's time.
shells.KINDS = {
  { name = "珊瑚贝", lobes = 7, colour = "#ff7f8e", band = "#ffd0c8", rim = "#ffe9dc", opening = 2.88, size = 1.1 },
  { name = "月光贝", lobes = 9, colour = "#7a86f5", band = "#c9d2ff", rim = "#e8f0ff", studs = { 4, "#eaf4ff" }, opening = 2.58, size = 1.18 },
  { name = "龙宫贝", lobes = 9, colour = "#f2a31c", band = "#ffe28a", rim = "#fff6cf", studs = { 5.5, ink.RUBY }, opening = 2.68, size = 1.28 },
}

local pearl = shell.pearl(27, "#fff4ff")
local halo = ink.glow(0, 0, 150, "#fff0b0")

function shells.figure(kind)
  return rig.figure {
    { name = "inside", at = { 0, -2 }, z = -3, hidden = true, art = shell.inside(kind) },
    { name = "mouth", z = -2, art = shell.mouth },
    { name = "light", at = { 0, -30 }, z = -1, light = true, hidden = true, art = halo },
    { name = "pearl", at = { 0, -16 }, z = 0, hidden = true, art = pearl },
    { name = "bowl", z = 1, art = shell.bowl(kind) },
    { name = "lid", z = 2, art = shell.lid(kind) },
  }
end

-- Wide open, as a picture of its own: what is behind the pearl, and what is before it.
function shells.open(kind) return ink.at(0, -2, 0, shell.inside(kind)) .. shell.mouth, shell.bowl(kind) end

-- Clips

local function trembling(from, to)
  local keys = { { 0, 0 }, { from, 0 } }
  for time = from + 0.05, to, 0.05 do keys[#keys + 1] = { time, (#keys % 2 == 0 and 1 or -1) * (1 + 5 * (time - from) / (to - from)) } end
  keys[#keys + 1] = { to + 0.05, 0 }
  return keys
end

-- Each drives all that the other does. A shell that opens flies by `way` first, trembles, lets out some light, and springs
-- open. `path` leads to its parts.
function shells.clips(kind, path, way)
  local whole, size, d = path .. "/whole", kind.size, kind.opening
  local function part(name) return whole .. "/" .. name end
  local function shows(name, from) return track(part(name), "active", from and { { 0, 0 }, { from, 0 }, { from + 0.01, 1 } } or { { 0, 0 } }) end
  return {
    { name = "idle", wrap = "Loop", length = 3.2, tracks = {
      track(whole, "position", { { 0, 0, 0, 0 }, { 1.6, 0, 7, 0 }, { 3.2, 0, 0, 0 } }, "InOutSine"), track(whole, "scale", { { 0, size, size, 1 } }), track(whole, "rotation.z", { { 0, 0 } }),
      track(part "lid", "position.y", { { 0, 0 }, { 2.2, 0 }, { 2.35, 7 }, { 2.5, 0 }, { 2.65, 5 }, { 2.8, 0 } }), track(part "lid", "scale", { { 0, 1, 1, 1 } }), track(part "lid", "active", { { 0, 1 } }),
      track(part "inside", "scale", { { 0, 1, 1, 1 } }), track(part "light", "scale", { { 0, 1, 1, 1 } }), shows "inside", shows "light", shows "pearl",
    } },
    { name = "open", wrap = "Hold", length = d + 0.4, tracks = {
      track(whole, "position", { { 0, 0, 0, 0 }, { 0.16, 0, -14, 0 }, { 0.8, way, 10, 0 }, { d - 0.5, way, 10, 0 }, { d - 0.3, way, -6, 0 } }, "InOutSine"),
      track(whole, "scale", { { 0, size, size, 1 }, { 0.16, size * 1.08, size * 0.9, 1 }, { 0.8, 1.55, 1.55, 1 }, { d - 0.5, 1.65, 1.5, 1 }, { d - 0.34, 1.6, 1.8, 1 }, { d - 0.1, 1.7, 1.7, 1 } }),
      track(whole, "rotation.z", trembling(0.9, d - 0.6)),
      track(part "lid", "position.y", { { 0, 0 }, { 0.95, 0 }, { 1.1, 9 }, { 1.22, 1 }, { 1.45, 13 }, { 1.6, 2 }, { d - 0.55, 0 }, { d - 0.36, 44 } }),
      track(part "lid", "scale", { { 0, 1, 1, 1 }, { d - 0.55, 1, 1, 1 }, { d - 0.36, 1.06, 0.12, 1 } }),
      track(part "lid", "active", { { 0, 1 }, { d - 0.36, 1 }, { d - 0.35, 0 } }),
      track(part "inside", "scale", { { 0, 1.06, 0.1, 1 }, { d - 0.36, 1.06, 0.1, 1 }, { d - 0.16, 0.98, 1.12, 1 }, { d, 1, 1, 1 } }),
      track(part "light", "scale", { { 0, 0.1, 0.1, 1 }, { 0.95, 0.3, 0.2, 1 }, { d - 0.5, 0.8, 0.5, 1 }, { d, 1.9, 1.9, 1 } }),
      shows("inside", d - 0.36), shows("light", 0.95), shows("pearl", d - 0.4),
    } },
  }
end

return shells
