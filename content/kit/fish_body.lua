-- The usual body of a fish: a sheet of its frames, and the template that plays them. A template of its own can be put
-- together from the same parts. Each takes what a file "X.fish.lua" returns.

local art = require "art"
local draw = require "fish_art"

local body = { CLIP_SPEED = 0.5 } -- at which fish play their clips

local PIXELS_PER_UNIT = 72
local SHARPNESS = 1.4 -- pixels of the picture for one of the screen
local COLUMNS = 4
local DEATH_SECONDS = 0.9
local USUAL = { frames = 8, beat = 1, wave = 0.1, hit = { 92, -88, 42 } }

local function get(fish, member) return fish[member] or USUAL[member] end

-- The world's length of one step of the grid that the fish is drawn on.
function body.unit(fish) return fish.length / draw.LENGTH / PIXELS_PER_UNIT end

-- The frames of one beat. `picture` is another than the fish's own.
function body.sheet(fish, picture)
  local frames, scale = get(fish, "frames"), fish.length * SHARPNESS / draw.LENGTH
  local width, height = math.ceil(draw.LENGTH * scale), math.ceil(fish.height * scale)
  local text = ([[<filter id="lift" x="-20%%" y="-30%%" width="140%%" height="160%%"><feGaussianBlur in="SourceAlpha" stdDeviation="2.5"/>
    <feColorMatrix values="0 0 0 0 %g  0 0 0 0 %g  0 0 0 0 %g  0 0 0 0.6 0"/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>]])
    :format(table.unpack(fish.glitters and { 1, 0.85, 0.3 } or { 0, 0.03, 0.12 }))
  for frame = 0, frames - 1 do
    local turn = 2 * math.pi * frame / frames
    text = text .. ('<svg x="%d" y="%d" width="%d" height="%d"><g transform="translate(%g %g) scale(%g)"><g filter="url(#lift)">%s</g></g></svg>'):format(
      frame % COLUMNS * width, frame // COLUMNS * height, width, height, width / 2, height / 2, scale * 0.97, (picture or fish.picture)(math.sin(turn), turn))
  end
  return art.svg(width * COLUMNS, height * frames // COLUMNS, text)
end

-- The component that shows the sheet.
function body.picture(fish)
  return component "SpriteRenderer" { texture = "fish_" .. fish.id .. "_png", columns = COLUMNS, rows = get(fish, "frames") // COLUMNS,
    size = { draw.LENGTH * body.unit(fish), 0 }, plane = "XZ", turn = 90, wave = get(fish, "wave"), waveSpeed = 0,
    material = { floats = { _CLIP_HIDE = 0 } } }
end

-- A clip of so many beats, to which more `tracks` may be added.
function body.strokes(fish, name, length, count, tracks)
  local keys = {}
  for stroke = 0, count - 1 do
    keys[#keys + 1] = { length * stroke / count, 0 }
    keys[#keys + 1] = { length * (stroke + 0.999) / count, get(fish, "frames") - 0.01 }
  end
  return { name = name, length = length, tracks = merge({
    { property = "SpriteRenderer.frame", keys = keys },
    { property = "SpriteRenderer.wavePhase", keys = { { 0, 0 }, { length, count } } },
  }, tracks) }
end

function body.swimming(fish)
  return merge(body.strokes(fish, "swim0", get(fish, "beat") * body.CLIP_SPEED, 1, {
    { property = "SpriteRenderer.turn", keys = { { 0, 90 } } },
    { property = "scale", keys = { { 0, 1 } } },
    { property = "alpha", keys = { { 0, 1 } } },
  }), { wrap = "Loop" })
end

function body.dying(fish)
  local length = DEATH_SECONDS * body.CLIP_SPEED
  return body.strokes(fish, "dead0", length, 5, {
    { property = "SpriteRenderer.turn", keys = each(9, function(i) return { length * (i - 1) / 8, 90 + (i % 2 * 2 - 1) * 16 } end) },
    { property = "alpha", keys = { { 0, 1 }, { length * 0.7, 1 }, { length, 0 } } },
  })
end

-- The node that plays "swim0", "dead0" and further `clips`, which may have a "dead0" of their own. The game spins the parent of the picture when a fish that
-- `spins` dies, so there the picture gets a node of its own.
function body.model(fish, clips)
  if not fish.spins then
    local diesAsUsual = true
    for _, clip in ipairs(clips or {}) do diesAsUsual = diesAsUsual and clip.name ~= "dead0" end
    return node(fish.id) { body.picture(fish), component "ClipPlayer" { clips = merge({ body.swimming(fish), diesAsUsual and body.dying(fish) or nil }, clips) } }
  end
  local swim = body.swimming(fish)
  for _, track in ipairs(swim.tracks) do track.path = tostring(fish.id) end
  return node(fish.id) { component "ClipPlayer" { clips = { swim } }, node(fish.id) { body.picture(fish) } }
end

-- In the world's units: the middle, the length and the half width of what bullets can hit.
local function extent(fish)
  local front, back, half = table.unpack(get(fish, "hit"))
  local unit = body.unit(fish)
  return (front + back) / 2 * unit, (front - back) * unit, half * unit
end

-- What bullets hit, and where guns aim.
function body.outline(fish)
  local middle, length, half = extent(fish)
  local points = { { 0, 0.5 }, { 1, 0.25 }, { 0.8, -0.15 }, { 0, -0.5 }, { -0.8, -0.15 }, { -1, 0.25 } }
  return {
    node "autofire" { at = { 0, 0, middle } },
    each(points, function(point, i) return node("Collsion" .. i - 1) { at = { point[1] * half, 0, middle + point[2] * length } } end),
  }
end

-- What shows while it is slowed or frozen, and a golden fish's glitter.
function body.effects(fish)
  local middle, length, half = extent(fish)
  return {
    node "eff_jiansu" { at = { 0, 0.2, 0 }, active = false,
      component "ParticleSystem" { texture = "fish_snowflake_png", plane = "XZ", blend = "Additive", startColor = "#8fdcff", loop = true, rate = 5,
        area = { half * 2, length }, life = { 0.6, 1 }, speed = { 0.1, 0.3 }, size = { 0.15, 0.3 }, alphaOverLife = { 0, 1, 0 } } },
    node "ice_body" { at = { 0, 0.1, middle }, active = false,
      component "SpriteRenderer" { texture = "fish_ice_png", size = { length * 1.25, half * 2.9 }, plane = "XZ", turn = 90 } },
    fish.glitters and node "eff_fish" { at = { 0, 0.2, 0 },
      each(3, function(i)
        return node("glitter_" .. i) { at = { 0, 0, (i - 2) * length / 3 },
          component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", plane = "XZ", blend = "Additive", startColor = "#ffe98f", loop = true, rate = 4,
            life = { 0.5, 0.9 }, speed = { 0.4, 1 }, size = { 0.2, 0.45 }, alphaOverLife = { 0, 1, 0 } } }
      end) },
  }
end

function body.template(fish, clips) return node { body.model(fish, clips), body.effects(fish), body.outline(fish) } end

return body
