-- The strategist of fire. A burning ship carries him to battle: each of its turns throws two fires, and a great win ends
-- with a phoenix.

local creatures = require "creatures"
local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local layers = require "layers"
local lettering = require "lettering"
local person = require "person"
local rig = require "rig"
local show = require "show"
local cue = show.cue

local ID, FIRE, GLOW = 1588, "#ff7a1a", "#ffd24a"
local TURN = 3 -- seconds of the ship; it throws its fires where its class counts them
local FIRST_FIRE, SECOND_FIRE = 0.8, 2
local SHIP_STATE = "1588_eff_tx_huochuan"

local WOUND, THROWN = { armR = -104, forearmR = 10, heldR = 120, body = 10, head = 6 }, { armR = 46, forearmR = 96, heldR = -200, armL = -34, body = -13 }

local sage = person { cloth = "#e0302a", trim = ink.GOLD, sash = "#ffb52e", under = "#7a1420", accent = FIRE, right = gear.fan(FIRE), left = gear.orb(FIRE),
  head = { hair = "long", hat = "scholar", hatColour = "#a3181e", beard = "goatee", eyes = "fierce", iris = "#ff8a1a" },
  gear.halo("flames", FIRE), gear.cape("#a3181e", FIRE), gear.cloud "#ff9a4a", gear.aura "#ff5a1a", gear.wisps(FIRE, { { -96, -70 }, { 100, -40 } }),
}

-- The ship

local hull = ink.solid(ink.blob "-206,-34! -150,0 -40,8 60,8 150,-2 204,-40! 190,30 146,64 -130,64 -178,34!", "#9a4e22",
    ink.line("M-190 6Q0 44 190 2M-176 28Q0 62 176 24", "#5c2812", 3) .. ink.all(9, function(i) return ink.line(("M%g 0v60"):format(i * 40 - 200), "#5c2812", 1.6, 0.6) end))
  .. ink.line("M-206 -34Q-150 0 -40 8Q60 12 150 -2L204 -40", ink.GOLD, 8) .. ink.both(ink.metal(ink.blob "186,-26! 214,-72 200,-104 240,-98 262,-66! 240,-70 232,-34 204,-12!", ink.GOLD) .. ink.gem(226, -80, 5, FIRE))
  .. ink.all(5, function(i) return ink.metal(ink.oval(i * 64 - 192, 22, 17), ink.GOLD) .. ink.solid(ink.oval(i * 64 - 192, 22, 11), ink.RUBY) end)
local straw = ink.solid(ink.even "0,-46 20,-42 15,-20 27,6! 0,10", "#eeb84e", ink.all(5, function(i) return ink.line(("M%g -44L%g 8"):format(i * 7 - 21, i * 10 - 30), "#a8722a", 1.5) end)) .. ink.cord("M-16 -19H16", ink.RUBY, 4)
local sail = ink.cord("M0 -300V90", ink.WOOD, 10) .. ink.solid(ink.even "0,-292 128,-280! 116,-170 134,-40! 0,-28", "#d8282e",
    ink.all(4, function(i) return ink.line(("M-134 %gQ0 %g 134 %g"):format(i * 52 - 298, i * 52 - 310, i * 52 - 298), "#8a1018", 4) end) .. ink.text(0, -226, 92, "火", GLOW))

local function burning(name, x, z, width)
  return { name = name, on = "mount", at = { x, -6 }, z = z, art = straw, carries = fx.fire(FIRE, width, 130) }
end

local crew = rig.figure { sage,
  { name = "mount", at = { 0, 128 }, z = 2, art = hull }, { name = "sail", on = "mount", at = { 0, -30 }, z = -7, art = sail, sway = { 0.015, channel = "stretch" } },
  burning("strawR", 116, 1.5, 50), burning("strawL", -116, 1.5, 50), burning("sternR", 164, 1.4, 40), burning("sternL", -164, 1.4, 40),
  motions = { sail = { seconds = TURN, loops = true, rig.sway("whole", 2.5), rig.sway("whole", 7, { channel = "y", pace = 2 }),
    rig.poses { { 0, {} }, { 0.18, WOUND }, { FIRST_FIRE / TURN, THROWN }, { 0.36, THROWN }, { 0.46, {} }, { 0.58, WOUND }, { SECOND_FIRE / TURN, THROWN }, { 0.76, THROWN }, { 0.9, {} }, { 1, {} } } } },
}

-- Flames fall on one side of the screen, with gold among them.
local function barrage(name, side)
  local places = { { 470, -130 }, { 330, 150 }, { 500, 60 } }
  return node(name) { at = { 0, 0, -1 }, active = false, each(places, function(place, i) return with(i == 1 and fx.explosion(560) or fx.goldBurst(420 + i * 40), { name = "fire" .. i, at = { side * place[1], place[2], -0.1 * i } }) end) }
end

local function switched(path, from, to) return { path = "stage/world/" .. path, property = "active", keys = { { 0, 0 }, { from - 0.02, 0 }, { from, 1 }, { to, 1 }, { to + 0.02, 0 }, { TURN, 0 } } } end

-- Words that are stamped down once, and fade.
local function heading(texture)
  return node "title" { at = { 0, 215, -2 }, component "SpriteRenderer" { texture = texture, size = { 480, 0 } }, component "ClipPlayer" { playOnEnable = true, clips = { { name = "play", wrap = "Hold", tracks = {
    { property = "scale", ease = "OutBack", keys = { { 0, 2.6, 2.6, 1 }, { 0.3, 1, 1, 1 } } }, { property = "alpha", keys = { { 0, 0 }, { 0.15, 1 }, { 1.5, 1 }, { 1.9, 0 } } } } } } } }
end

local function ship()
  local clip = rig.clips(crew, { [SHIP_STATE] = "sail" }, "stage/world/boat/whole")[1]
  clip.tracks = merge(clip.tracks, { switched("fireR", FIRST_FIRE, 1.9), switched("fireL", SECOND_FIRE, 2.9) })
  return node { layer = layers.StoryBoard,
    component "StateAnimator" { clips = { clip }, states = { { name = SHIP_STATE } } }, component "AnimatorEventBus" {},
    show.stage { with(fx.seal(FIRE, 700), { at = { 0, 50, 1 } }), with(fx.glitter(GLOW, 1200, 660, 24), { at = { 0, 0, 0.5 } }),
      node "boat" { at = { 0, 52 }, scale = { 0.95, 0.95 }, (rig.nodes(crew, { atlas = "fire_ship" })) }, barrage("fireR", 1), barrage("fireL", -1), heading "fire_title_png" },
  }
end

-- The last wave of a great win

local phoenix = creatures.bird { skin = "#ff6a1a", belly = "#ffe27a", mane = GLOW, iris = "#35e0ff",
  { name = "blaze", on = "body", at = { 0, 0 }, z = -6, light = true, art = ink.glow(0, 0, 170, FIRE, 0.8), sway = { 0.12, channel = "grow", pace = 2 }, carries = fx.fire(FIRE, 150, 150) } }

local function transition(time, edge) return cue.event(time, "ZQ_FireZhuGeLiang::TimeLineTransitionPerform" .. edge .. "Event") end

local function blast(time, size, at) return { cue.blast(time), cue.sound(time, "show_boom"), cue.shake(time, 0.9, size / 180), cue.effect(time, fx.explosion(size), { at = at }), cue.effect(time + 0.1, fx.goldBurst(size), { at = at }) } end

local function finale()
  local function bird(...) return figure.actor("phoenix", "phoenix", phoenix, { "swim0", "standby0" }, ...) end
  return show.timeline {
    cast = { with(fx.sunburst(FIRE, 1400), { at = { 0, 20 } }), bird { at = { -900, 0 } } },
    { "phoenix", 6.6, transition(0, "Start"), transition(0.6, "End"), cue.sound(0, "show_gong"), cue.effect(0, fx.gather(GLOW, 620), { seconds = 1.6 }), cue.play(0, "phoenix", "swim0"), cue.sound(1.2, "phoenix_cry"),
      cue.animate(0, "phoenix", "scale", { { 0, 1.7, 1.7, 1 }, { 2.8, 1.7, 1.7, 1 }, { 2.85, -1.5, 1.5, 1 }, { 3.7, -2.5, 2.5, 1 }, { 4.9, -2.6, 2.6, 1 }, { 5.7, -3.6, 3.6, 1 } }, "Linear"),
      cue.move(0, "phoenix", { { 0, -900, -160 }, { 1.2, -860, -160 }, { 2, 120, 60 }, { 2.8, 1000, 200 }, { 2.9, 1000, 220 }, { 3.8, 0, 0 }, { 4.9, 0, 20 }, { 5.7, -200, 800 } }),
      blast(2.2, 620, { 160, -60 }), cue.effect(2.5, fx.goldBurst(520), { at = { -380, 110 } }),
      cue.sound(3, "phoenix_cry"), cue.sound(3, "show_charge"), cue.last(3.7), blast(3.9, 1000, { 0, -40 }), each({ { -460, 170 }, { 470, 160 }, { -430, -190 }, { 440, -190 } }, function(place, i) return cue.effect(4 + i * 0.1, fx.explosion(420), { at = place }) end),
      cue.effect(4.1, fx.coinRain(90), { seconds = 2.2 }), cue.sound(4.3, "show_coins"), cue.sound(5.1, "show_coins"),
      cue.effect(0.9, fx.stamp("phoenix_title", 480), { at = { 0, 215 }, seconds = 1.5 }), -- between the coins of two blasts
      cue.animate(5.6, "sunburst", "alpha", { { 0, 1 }, { 0.7, 0 } }), cue.finish(6.5) },
  }
end

local function words(seconds, low) return { length = seconds + 0.3, notes = { { 0, ("synth %g pinknoise lowpass 900 tremolo 9 60 fade q 0.1 %g %g"):format(seconds, seconds, seconds * 0.5), 0.5 },
  { 0.1, ("synth %g triangle %d-%d fade q 0.1 %g %g"):format(seconds * 0.8, low, low * 2, seconds * 0.8, seconds * 0.5), 0.18 } } } end

return figure.fish {
  id = ID, name = "御火诸葛", about = "执火扇的军师。捕获后驾火船出战，一浪接一浪的火攻烧出金币，大奖更有火凤降临。",
  score = 200, maxScore = 1600, row = { IsUIFish = true, LocalTrackFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100 },
  rooms = { 28 }, comes = "sent", announced = "banner", tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 45 } } },
  -- His class stands him far up the table, for a camera that looks at a slant.
  figure = sage, size = 1.05, offset = { 0, 0, -18.3 }, clips = { "appear0", "swim0", "dead0", "standby0", standby1 = "cast", "leave0" },
  effects = {
    with(fx.burst(FIRE, 520), { name = "appear", active = false }), with(fx.fire(FIRE, 150, 60), { name = "swim", at = { 0, -116, -0.4 } }),
    with(fx.gather(GLOW, 260), { name = "standby0", active = false }), with(fx.ring(FIRE, 520, 3), { name = "standby1", active = false }), with(fx.smoke("#5a1a14", 190), { name = "leave", active = false }),
  },
  template = function(body)
    return with(body, { component "ZQ_FishEffControl" { lisAppearEff = { "root/appear" }, lisSwimEff = { "root/swim" }, lisStandbyEff = { "root/standby0", "root/standby1" }, lisLeaveEff = { "root/leave" } } })
  end,
  files = function()
    return {
      ["eff_tx_huochuan 1.prefab"] = ship(), ["eff_dead_1588_timeline.prefab"] = finale(),
      ["fire_ship.atlas"] = rig.atlas(crew, 1.5), ["figure_phoenix.atlas"] = rig.atlas(phoenix, 2.4),
      ["fire_title.svg"] = lettering.word("火烧赤壁", 100, "orange"), ["phoenix_title.svg"] = lettering.word("火凤燎原", 100, "red"),
      ["1588_appear.ogg.sound"] = words(1.6, 160), ["1588_standby0.ogg.sound"] = words(1.2, 200), ["1588_standby1.ogg.sound"] = words(1.8, 130),
      ["1588_dead_1.ogg.sound"] = { length = 3, notes = merge({ { 0, "synth 2.8 brownnoise lowpass 600 tremolo 11 50 fade t 0.1 2.8 0.6", 0.4 } },
        each({ FIRST_FIRE, SECOND_FIRE }, function(start) return { start, "synth 0.9 brownnoise lowpass 900 fade t 0.004 0.9 0.86", 0.5 } end)) },
      ["phoenix_cry.ogg.sound"] = { length = 1.3, effects = "reverb 40", notes = { { 0, "synth 0.35 sine 1300/2300 fade q 0.03 0.35 0.1", 0.2 }, { 0.3, "synth 0.7 sine 2300/1500 tremolo 14 40 fade q 0.03 0.7 0.5", 0.2 } } },
    }
  end,
}
