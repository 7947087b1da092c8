-- Effects for figures and shows. Each is a node in the plane of the screen, a pixel to a step and y upward, that plays
-- when it is switched on. Those that last go on until they are switched off. The pictures are in "Effects.atlas".

local fx = {}

local function particles(name, sprite, fields)
  return node(name) { component("ParticleSystem", merge({ atlas = "Effects_atlas", sprite = sprite, blend = "Additive" }, fields)) }
end

-- One picture that lives for so many seconds.
local function single(name, sprite, colour, size, seconds, fields)
  return particles(name, sprite, merge({ startColor = colour, bursts = { { 0, 1 } }, speed = { 0, 0 }, size = { size, size }, life = { seconds, seconds } }, fields))
end

local function picture(name, sprite, size, colour, fields)
  return node(name) { component("SpriteRenderer", merge({ atlas = "Effects_atlas", sprite = sprite, size = size, color = colour, blend = "Additive" }, fields)) }
end

-- Several effects as one, the later in front.
local function group(name, effects, more)
  return node(name) { more or false, each(effects, function(effect, i) return with(effect, { name = effect.name .. i, at = offset(effect.position or { 0, 0 }, { 0, 0, -0.01 * i }) }) end) }
end

fx.particles, fx.picture, fx.group = particles, picture, group

-- The same, switched off until a fish's class wants it.
function fx.waiting(name, effects) return with(group(name, effects), { active = false }) end

-- One effect by the name that the class looks for, likewise switched off.
function fx.moment(name, effect, place) return with(effect, { name = name, at = place, active = false }) end

-- For a group that a class switches off after so many seconds: its light fades instead of going from one frame to the next.
function fx.fading(seconds) return { component "GroupRenderer" {}, playing { track("", "alpha", { { 0, 1 }, { seconds - 0.4, 1 }, { seconds - 0.05, 0 } }) } } end

-- The effect, so many seconds later. One that lasts can be switched off again after so many.
function fx.after(seconds, effect, ends)
  return node("after_" .. seconds) { at = effect.position, with(effect, { name = "late", at = { 0, 0 }, active = false }),
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "start", wrap = "Hold", tracks = { { path = "late", property = "active", keys = { { 0, 0 }, { seconds, 1 }, ends and { ends, 0 } } } } } } } }
end

-- Moments

function fx.flash(colour, size) return single("flash", "glow", colour, size, 0.45, { sizeOverLife = { 0.5, 1, 1 }, alphaOverLife = { 1, 0.6, 0 } }) end

function fx.ring(colour, size, count)
  return single("ring", "ring", colour, size, 0.75, { bursts = each(count or 1, function(i) return { (i - 1) * 0.14, 1 } end),
    sizeOverLife = { 0.05, 0.6, 0.87, 1 }, alphaOverLife = { 1, 0.9, 0.5, 0 } })
end

function fx.rays(colour, size) return single("rays", "rays", colour, size, 0.8, { spin = { 50, 50 }, rotation = { 0, 30 }, sizeOverLife = { 0.2, 0.9, 1, 1 }, alphaOverLife = { 1, 1, 0.5, 0 } }) end

function fx.sparks(colour, reach, count)
  return particles("sparks", "streak", { palette = { "#ffffff", colour, colour }, bursts = { { 0, count or 36 } }, speed = { reach, reach * 3.4 }, drag = 3.5,
    life = { 0.4, 0.9 }, size = { 22, 64 }, alignToMotion = true, sizeOverLife = { 1, 0.8, 0.2 }, alphaOverLife = { 1, 1, 0 } })
end

function fx.smoke(colour, reach)
  return particles("smoke", "smoke", { blend = "Alpha", startColor = colour, bursts = { { 0, 14 } }, radius = { 0, reach * 0.2 }, speed = { reach * 0.8, reach * 2.2 }, drag = 3,
    life = { 0.7, 1.1 }, size = { reach * 0.5, reach * 0.9 }, rotation = { 0, 360 }, spin = { -50, 50 }, sizeOverLife = { 0.4, 1, 1.15 }, alphaOverLife = { 0.9, 0.7, 0 } })
end

local function money(name, fields)
  return node(name) { component("MoneyParticles", merge({ atlas = "Drops_atlas", blend = "Alpha", rotation = { -60, 60 }, randomFrame = true }, fields)) }
end

function fx.coins(count, reach)
  return money("coins", { bursts = { { 0, count - count // 3 }, { 0.12, count // 3 } }, life = { 0.8, 1.1 }, speed = { reach * 0.8, reach * 3 }, drag = 2.6, gravity = { 0, -520 },
    size = { 30, 54 }, framesPerSecond = 24, sizeOverLife = { 0.4, 1, 1, 1, 0.8 }, alphaOverLife = { 1, 1, 1, 1, 0 } })
end

-- Light, a ring and sparks, about `size` across.
function fx.burst(colour, size) return group("burst", { fx.rays(colour, size * 1.2), fx.flash(colour, size), fx.ring(colour, size * 1.1), fx.sparks(colour, size * 0.55) }) end

function fx.goldBurst(size) return group("gold", { fx.burst("#ffb52e", size), fx.coins(size // 14, size * 0.6) }) end

function fx.explosion(size)
  local fire = particles("fire", "smoke", { blend = "Alpha", bursts = { { 0, 16 } }, speed = { size * 0.1, size * 0.9 }, drag = 4, life = { 0.45, 0.8 }, size = { size * 0.2, size * 0.36 },
    rotation = { 0, 360 }, colorOverLife = { "#fffbd0", "#ffc533", "#ff6a1a", "#8a1a10" }, sizeOverLife = { 0.5, 1, 1.1 }, alphaOverLife = { 1, 1, 0.8, 0 } })
  return group("explosion", { fx.smoke("#3a2c3c", size * 0.4), fx.ring("#ff8a2a", size * 1.7, 2), fire, fx.flash("#ff9a3a", size * 1.3), fx.sparks("#ffc533", size * 0.8, 50) })
end

function fx.splash(colour, size)
  local drops = particles("drops", "drop", { blend = "Alpha", palette = { "#ffffff", colour, colour }, bursts = { { 0, 46 } }, direction = 90, spread = 150,
    speed = { size * 0.6, size * 1.9 }, gravity = { 0, -size * 3 }, life = { 0.6, 1 }, size = { 18, 46 }, alignToMotion = true, alphaOverLife = { 1, 1, 1, 0 } })
  return group("splash", { with(fx.ring(colour, size * 1.2, 3), { scale = { 1, 0.45 } }), fx.smoke("#e4f8ff", size * 0.26), fx.flash(colour, size * 0.9), drops })
end

-- A bolt from the sky that strikes the origin.
function fx.lightning(colour, height)
  local function bolt(name, width, tint) return picture(name, "bolt_", { width, height }, tint, { pivot = { 0.5, 0.02 }, framesPerSecond = 16 }) end
  local bolts = node "bolts" { bolt("sheath", height * 0.34, colour), with(bolt("core", height * 0.3, "#ffffff"), { at = { 0, 0, -0.005 } }),
    playing({ { property = "alpha", keys = { { 0, 1 }, { 0.1, 0.5 }, { 0.16, 1 }, { 0.3, 0.9 }, { 0.5, 0 } } } }, "Hold") }
  return group("lightning", { fx.flash(colour, height * 0.8), with(fx.ring(colour, height * 0.7, 2), { scale = { 1, 0.45 } }), bolts, fx.sparks(colour, height * 0.3) })
end

function fx.slash(colour, size)
  return group("slash", { single("arc", "slash", colour, size, 0.4, { spin = { -260, -260 }, sizeOverLife = { 0.7, 1, 1.05 }, alphaOverLife = { 1, 1, 0 } }), fx.sparks(colour, size * 0.4, 20) })
end

-- Things that last

function fx.glow(colour, size) return with(picture("glow", "glow", { size, size }, colour), { playing({ { property = "scale", ease = "InOutSine", keys = { { 0, 0.9, 0.9, 1 }, { 0.5, 1.1, 1.1, 1 } } } }, "PingPong") }) end

local function turning(name, sprite, colour, size, seconds)
  return node(name) { playing({ { property = "scale", ease = "OutBack", keys = { { 0, 0, 0, 1 }, { 0.45, 1, 1, 1 } } } }, "Hold"),
    with(picture("wheel", sprite, { size, size }, colour), { playing({ { property = "rotation.z", keys = { { 0, 0 }, { seconds, -360 } } } }, "Loop") }) }
end

function fx.sunburst(colour, size) return turning("sunburst", "rays", colour, size, 14) end

-- Magic circles: with the eight trigrams, and, for those who come from elsewhere, with runes.
function fx.seal(colour, size) return turning("seal", "seal", colour, size, 9) end
function fx.runes(colour, size) return turning("seal", "runes", colour, size, 9) end

function fx.glitter(colour, width, height, rate)
  return particles("glitter", "star", { palette = { "#ffffff", colour }, loop = true, rate = rate or 10, area = { width, height }, speed = { 6, 30 },
    life = { 0.5, 0.9 }, size = { 16, 38 }, spin = { -90, 90 }, sizeOverLife = { 0, 1, 0.7, 0 } })
end

-- Sparks that are drawn to the origin.
function fx.gather(colour, reach)
  return particles("gather", "streak", { palette = { "#ffffff", colour }, loop = true, rate = 50, radius = { reach * 0.9, reach }, speed = { -reach * 2, -reach * 1.8 },
    life = { 0.45, 0.45 }, size = { 30, 70 }, alignToMotion = true, alphaOverLife = { 0, 1, 1 } })
end

-- Flames that rise from a line.
function fx.fire(colour, width, height)
  return particles("fire", "flame", { startColor = colour, loop = true, rate = math.max(width / 6, 14), area = { width, 8 }, direction = 90, spread = 20, speed = { height * 0.6, height },
    life = { 0.5, 0.8 }, size = { height * 0.35, height * 0.6 }, sizeOverLife = { 0.4, 1, 0.7, 0.2 }, alphaOverLife = { 0, 1, 0.8, 0 } })
end

function fx.crackle(colour, width, height)
  return particles("crackle", "bolt_", { palette = { "#ffffff", colour, colour }, loop = true, rate = 9, area = { width, height }, speed = { 0, 0 }, life = { 0.12, 0.2 },
    size = { 20, 36 }, rotation = { 0, 360 }, randomFrame = true })
end

function fx.bubbles(width, height)
  return particles("bubbles", "bubble", { atlas = "Common_atlas", blend = "Alpha", loop = true, rate = 6, area = { width, height }, direction = 90, spread = 30, speed = { 30, 70 },
    life = { 0.9, 1.5 }, size = { 8, 22 }, alphaOverLife = { 0, 0.9, 0.9, 0 } })
end

function fx.coinRain(rate)
  return with(money("rain", { loop = true, rate = rate or 40, area = { 1280, 20 }, direction = -90, spread = 10, speed = { 420, 700 }, gravity = { 0, -500 },
    life = { 1.3, 1.3 }, size = { 30, 56 }, framesPerSecond = 22 }), { at = { 0, 400 } })
end

-- From the origin to the right.
function fx.beam(colour, length, width)
  local function band(name, thickness, tint) return picture(name, "beam", { length, thickness }, tint, { pivot = { 0, 0.5 } }) end
  local rays = group("rays", { band("sheath", width * 2, colour), band("body", width, colour), band("core", width * 0.45, "#ffffff") },
    playing({ { property = "scale.y", keys = { { 0, 0.82 }, { 0.06, 1.08 } } } }, "PingPong"))
  return group("beam", { rays, fx.glow(colour, width * 3.2), fx.glow("#ffffff", width * 1.5) })
end

-- Dims the room behind a show, which may fade it out.
function fx.veil(colour)
  return with(picture("veil", "veil", { 1500, 900 }, colour or palette.night, { blend = "Alpha" }), { playing { { property = "alpha", keys = { { 0, 0 }, { 0.4, 1 } } } } })
end

-- A picture of the content, such as words, that is stamped down.
function fx.stamp(texture, width)
  return node "stamp" { component "SpriteRenderer" { texture = texture .. "_png", size = { width, 0 } }, playing({
    { property = "scale", ease = "OutBack", keys = { { 0, 2.6, 2.6, 1 }, { 0.3, 1, 1, 1 } } }, { property = "alpha", keys = { { 0, 0 }, { 0.15, 1 } } } }, "Hold") }
end

return fx
