-- What befalls a fish: frost, a net of stone, and the blast of the bomb fish.

local art = require "art"
local draw = require "fish_art"
local fx = require "fx"

local BLAST_AT = 2.05 -- seconds after the bomb's effect has appeared

local function around(count, make)
  return table.concat(each(count, function(i) return draw.placed(0, 0, 360 * i / count, make) end))
end
local function centred(size, body) return art.centred(size, size, body) end
local function particles(name, fields)
  return node(name) { component "ParticleSystem"(merge({ plane = "XZ", blend = "Additive" }, fields)) }
end

local flake = around(6, draw.line("M0 0H26M12 0l7 -7M12 0l7 7M20 0l4 -4M20 0l4 4", "#fff", 3))
local web = around(12, draw.line("M0 0H120" .. table.concat(each(4, function(i)
  local radius = 28 * i
  return ("M%g 0Q%g %g %g %g"):format(radius, radius * 0.84, radius * 0.22, radius * 0.866, radius * 0.5)
end)), "#c9c4b4", 4))

return {
  ["fish_snowflake.svg"] = centred(64, flake),
  ["fish_stone_net.svg"] = centred(256, draw.spot(0, 0, 108, 108, "#6d6a60", 0.45) .. web),
  ["fish_shock_ring.svg"] = centred(512, art.radial("ring", { { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0.1 }, { "#fff", 0.35 }, "#fff", { "#fff", 0 } })
    .. draw.spot(0, 0, 256, 256, "url(#ring)")),

  ["eff_627_net.prefab"] = node {
    node "net" { at = { 0, 0.3, 0 }, component "SpriteRenderer" { texture = "fish_stone_net_png", size = { 2, 2 }, plane = "XZ" } },
    particles("dust", { blend = "Alpha", startColor = "#b9b4a4", bursts = { { 0, 16 } }, radius = { 0.2, 0.8 }, speed = { 0.4, 1.2 }, drag = 2,
      life = { 0.5, 0.9 }, size = { 0.3, 0.7 }, alphaOverLife = { 0.8, 0 } }),
  },

  ["eff_dead_29.prefab"] = node {
    particles("core", { startColor = "#ffb347", bursts = { { 0, 2 } }, speed = { 0, 0 }, life = { BLAST_AT, BLAST_AT }, size = { 5, 5 },
      sizeOverLife = { 0.1, 0.5, 0.35, 0.75, 0.55, 1, 0.3 } }),
    particles("intake", { startColor = "#ffe98f", duration = BLAST_AT - 0.5, rate = 50, radius = { 2.5, 3 }, speed = { -5.5, -4.5 }, life = { 0.5, 0.5 },
      size = { 0.12, 0.25 }, alignToMotion = true, stretch = 4, alphaOverLife = { 0, 1, 1 } }),
    particles("flash", { startColor = "#ff9a3a", startDelay = BLAST_AT, bursts = { { 0, 1 } }, speed = { 0, 0 }, life = { 0.6, 0.6 }, size = { 26, 26 },
      sizeOverLife = { 0.3, 1, 1 }, alphaOverLife = { 1, 0.4, 0 } }),
    particles("waves", { texture = "fish_shock_ring_png", startColor = "#e0560f", startDelay = BLAST_AT, bursts = { { 0, 1 }, { 0.2, 1 }, { 0.4, 1 } },
      speed = { 0, 0 }, life = { 1.2, 1.2 }, size = { 30, 30 }, sizeOverLife = { 0.02, 0.55, 0.85, 1 }, alphaOverLife = { 1, 0.7, 0 } }),
    particles("embers", { palette = { "#ffd24a", "#ff8a2a", "#ff4d1f" }, startDelay = BLAST_AT, bursts = { { 0, 140 } }, speed = { 4, 20 }, drag = 2,
      life = { 0.9, 2.2 }, size = { 0.25, 0.8 }, alphaOverLife = { 1, 1, 0 } }),
    fx.after(BLAST_AT, node "quake" { component "CameraShakeTrigger" { ShakeData = { duration = 0.9, Magnitude = 4 } } }),
  },
}
