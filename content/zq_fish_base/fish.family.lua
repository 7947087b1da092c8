-- The picture and the template of every kind of fish.

local art = require "art"
local draw = require "fish_art"

local PIXELS_PER_UNIT = 72
local DRAWN_LENGTH = 220
local SHARPNESS = 1.4 -- pixels of the picture for one of the screen
local COLUMNS = 4
local CLIP_SPEED = 0.5 -- at which fish play their clips
local DEATH_SECONDS = 0.9

local function sheetOf(kind)
  local scale = kind.length * SHARPNESS / DRAWN_LENGTH
  local width, height = math.ceil(DRAWN_LENGTH * scale), math.ceil(kind.height * scale)
  local text = ([[<filter id="lift" x="-20%%" y="-30%%" width="140%%" height="160%%"><feGaussianBlur in="SourceAlpha" stdDeviation="2.5"/>
    <feColorMatrix values="0 0 0 0 %g  0 0 0 0 %g  0 0 0 0 %g  0 0 0 0.6 0"/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>]])
    :format(table.unpack(kind.glitters and { 1, 0.85, 0.3 } or { 0, 0.03, 0.12 }))
  for frame = 0, kind.frames - 1 do
    local turn = 2 * math.pi * frame / kind.frames
    text = text .. ('<svg x="%d" y="%d" width="%d" height="%d"><g transform="translate(%g %g) scale(%g)"><g filter="url(#lift)">%s</g></g></svg>'):format(
      frame % COLUMNS * width, frame // COLUMNS * height, width, height, width / 2, height / 2, scale * 0.97, kind.picture(math.sin(turn), turn))
  end
  return art.svg(width * COLUMNS, height * kind.frames // COLUMNS, text)
end

local function strokes(kind, name, length, count)
  local keys = {}
  for stroke = 0, count - 1 do
    keys[#keys + 1] = { length * stroke / count, 0 }
    keys[#keys + 1] = { length * (stroke + 0.999) / count, kind.frames - 0.01 }
  end
  return { name = name, length = length, tracks = {
    { property = "SpriteRenderer.frame", keys = keys },
    { property = "SpriteRenderer.wavePhase", keys = { { 0, 0 }, { length, count } } },
  } }
end

local function clipsOf(kind)
  local dying = DEATH_SECONDS * CLIP_SPEED
  local swim, dead = strokes(kind, "swim0", kind.beat * CLIP_SPEED, 1), strokes(kind, "dead0", dying, 5)
  swim.wrap = "Loop"
  table.insert(swim.tracks, { property = "SpriteRenderer.turn", keys = { { 0, 90 } } })
  table.insert(swim.tracks, { property = "alpha", keys = { { 0, 1 } } })
  table.insert(dead.tracks, { property = "SpriteRenderer.turn", keys = each(9, function(i) return { dying * (i - 1) / 8, 90 + (i % 2 * 2 - 1) * 16 } end) })
  table.insert(dead.tracks, { property = "alpha", keys = { { 0, 1 }, { dying * 0.7, 1 }, { dying, 0 } } })
  return { swim, dead }
end

-- The game spins the parent of the picture when such a fish dies, so the picture gets a node of its own.
local function modelOf(id, kind, picture)
  if not kind.spins then return node(id) { picture, component "ClipPlayer" { clips = clipsOf(kind) } } end
  local swim = clipsOf(kind)[1]
  for _, track in ipairs(swim.tracks) do track.path = tostring(id) end
  return node(id) { component "ClipPlayer" { clips = { swim } }, node(id) { picture } }
end

local function templateOf(id, kind)
  local unit = kind.length / DRAWN_LENGTH / PIXELS_PER_UNIT
  local front, back, half = table.unpack(kind.hit)
  local length = front - back
  local outline = { { 0, front }, { half, front - length * 0.25 }, { half * 0.8, back + length * 0.35 }, { 0, back },
                    { -half * 0.8, back + length * 0.35 }, { -half, front - length * 0.25 } }
  return node {
    modelOf(id, kind, component "SpriteRenderer" { texture = "fish_" .. id .. "_png", columns = COLUMNS, rows = kind.frames // COLUMNS,
      size = { DRAWN_LENGTH * unit, 0 }, plane = "XZ", turn = 90, wave = kind.wave, waveSpeed = 0, material = { floats = { _CLIP_HIDE = 0 } } }),
    node "eff_jiansu" { at = { 0, 0.2, 0 }, active = false,
      component "ParticleSystem" { texture = "fish_snowflake_png", plane = "XZ", blend = "Additive", startColor = "#8fdcff", loop = true, rate = 5,
        area = { half * 2 * unit, length * unit }, life = { 0.6, 1 }, speed = { 0.1, 0.3 }, size = { 0.15, 0.3 }, alphaOverLife = { 0, 1, 0 } } },
    node "ice_body" { at = { 0, 0.1, (front + back) / 2 * unit }, active = false,
      component "SpriteRenderer" { texture = "fish_ice_png", size = { length * 1.25 * unit, half * 2.9 * unit }, plane = "XZ", turn = 90 } },
    kind.glitters and node "eff_fish" { at = { 0, 0.2, 0 },
      each(3, function(i)
        return node("glitter_" .. i) { at = { 0, 0, (i - 2) * length / 3 * unit },
          component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", plane = "XZ", blend = "Additive", startColor = "#ffe98f", loop = true, rate = 4,
            life = { 0.5, 0.9 }, speed = { 0.4, 1 }, size = { 0.2, 0.45 }, alphaOverLife = { 0, 1, 0 } } }
      end) },
    node "autofire" { at = { 0, 0, (front + back) / 2 * unit } },
    each(outline, function(point, i) return node("Collsion" .. i - 1) { at = { point[1] * unit, 0, point[2] * unit } } end),
  }
end

local files = {
  ["fish_ice.svg"] = art.svg(256, 128, art.down("ice", { { "#eafcff", 0.75 }, { "#7fd8ff", 0.45 }, { "#bdf0ff", 0.7 } })
    .. draw.shape("M4 66L38 18L110 4L196 14L252 58L214 112L128 124L44 110Z", "url(#ice)", 'stroke="#f2fdff" stroke-width="3" stroke-linejoin="round"')
    .. draw.line("M38 18L70 46L110 4M70 46L58 84L44 110M70 46L176 40L196 14M176 40L204 76L252 58M204 76L214 112M58 84L140 94L204 76M140 94L128 124", "#fff", 1.5, 0.6)),
}
for id, given in pairs(require "fish_kinds") do
  local kind = merge({ frames = 8, wave = 0.1, hit = { 92, -88, 42 } }, given)
  files["fish_" .. id .. ".svg"] = sheetOf(kind)
  files[id .. ".prefab"] = templateOf(id, kind)
end
return files
