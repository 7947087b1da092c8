-- The shows of a merge: the three items whirl together, and give a new one or nothing. And its sound.

local FROM, TO = { { -300, 130 }, { -130, 130 }, { -215, -34 } }, { 226, 56 }

local function flight(i)
  local at = FROM[i]
  return { path = "orb_" .. i, property = "position", ease = "InOutCubic", keys = { { 0, at[1], at[2], 0 }, { 0.35, at[1], at[2] + 26, 0 }, { 1.15, TO[1], TO[2], 0 } } }
end

local function burst(at, colour, count)
  return node "sparks" { at = at, component "ParticleChange" {}, component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = colour,
    bursts = { { 0, count } }, speed = { 100, 520 }, drag = 1.8, life = { 0.5, 1.1 }, size = { 20, 64 }, sizeOverLife = { 1, 0.7, 0 } } }
end

local function flash(name, colour, more)
  return node { layer = 5, component "ClipPlayer" { playOnEnable = true, clips = { { name = name, tracks = {
      { path = "flash", property = "scale", ease = "OutCubic", keys = { { 0, 0.3 }, { 0.5, 1.5 } } }, { path = "flash", property = "alpha", keys = { { 0, 1 }, { 0.7, 0 } } } } } } },
    sprite "flash" { picture = "glow", size = { 420, 420 }, color = colour, at = TO }, more }
end

local notes = { { 0, "synth 1.3 sawtooth 110-440 lowpass 1100 fade q 0.2 1.3 0.1", 0.14 }, { 0, "synth 1.3 whitenoise bandpass 1200 900 fade q 0.6 1.3 0.1", 0.14 } }
for i = 0, 9 do notes[#notes + 1] = { i * 0.12, ("synth 0.16 triangle %g fade l 0.002 0.16 0.15"):format(330 * 2 ^ (i / 8)), 0.18 } end

return {
  ["merge_sound.ogg.sound"] = { notes = notes, length = 1.6, effects = "reverb 30" },
  ["eff_hecheng_KS.prefab"] = node { layer = 5,
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "gather", wrap = "Hold", tracks = { flight(1), flight(2), flight(3) } } } },
    each(3, function(i)
      return sprite("orb_" .. i) { picture = "glow", size = { 150, 150 }, color = ({ palette.lagoon, palette.gold, palette.coral })[i], at = FROM[i], pulsing(1.25, 0.12) }
    end) },
  ["eff_hecheng_CG.prefab"] = flash("success", palette.cream, burst(TO, palette.gold, 70)),
  ["eff_hecheng_SB.prefab"] = flash("failure", palette.coral, burst(TO, "#8d9db3", 24)),
}
