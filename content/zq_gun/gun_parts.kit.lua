-- What the models of guns and wings are put together from. They lie flat, with their muzzle at +z.

local art = require "art"

local parts = { LAYER = 13, PIXELS_PER_UNIT = 72 }

local SHARPNESS = 1.5 -- pixels of a picture for one of the screen

-- A picture about an origin in the middle of its width and so far below its top.
function parts.canvas(width, height, originY, drawing)
  return art.svg(math.floor(width * SHARPNESS), math.floor(height * SHARPNESS),
    ('<g transform="scale(%g) translate(%g %g)">%s</g>'):format(SHARPNESS, width / 2, originY, drawing))
end

function parts.flat(key, fields) return component("SpriteRenderer", merge({ texture = key .. "_png", plane = "XZ" }, fields)) end
function parts.glowing(key, size, colour, fields)
  return parts.flat(key, merge({ size = { size, 0 }, blend = "Additive", color = colour }, fields))
end
function parts.moving(clip) return component "ClipPlayer" { playOnEnable = true, clips = { merge({ name = "play" }, clip) } } end

return parts
