-- The cave: a crust of basalt on a lake of fire, its falls, the crater and the chains over it.
local art, s, v = require "art", require "seabed", require "vista"
local around, at, chance, disc, line, pick, shape, times = s.around, s.at, s.chance, s.disc, s.line, s.pick, s.shape, s.times
s.seed(19)

local BASALT, FIRE = { "#6a4048", "#3a222c", "#1a0c14" }, { "#fff0a0", "#ffa82a", "#f0481a" }
local ground = v.ground(20)

-- Lit along one edge by the fire.
local function spire(width, height)
  local outline = ("M%g 0L%g %gL%g %gL%g %gL%g %gL%g 0Q0 %g %g 0Z"):format(-width, -width * 0.55, -height * 0.4, -width * 0.4, -height * 0.7, chance(-0.2, 0.2) * width, -height,
    width * 0.45, -height * 0.5, width, width * 0.3, -width)
  return shape(outline, BASALT[2]) .. shape(outline, "url(#column)") .. line(("M%g %gL%g 0Q0 %g %g 0"):format(width * 0.45, -height * 0.5, width, width * 0.3, -width), "#ff7a2a", 3, 0.7)
end

-- Six-sided plates, which drift apart toward the sides and the back.
local function crust()
  local WIDTH, LENGTH = 230, 0.135
  return times(18, function(row)
    local far = 3.3 - row * LENGTH
    return times(31, function(column)
      local x = (column - 16 + row % 2 / 2) * WIDTH
      local outward = math.abs(x / far) / 800
      if outward > 1.2 or chance(0, 1) < (far - 2.35) * 0.9 + math.max(outward - 0.6, 0) * 0.5 then return "" end
      local size = 0.985 - 0.13 * outward ^ 2
      local plate = "M" .. times(6, function(i)
        local across, along = s.polar((i + 0.5) * math.pi / 3, size * chance(0.95, 1.04))
        return ("%.1f %.1f "):format(ground.point(x + across * WIDTH * 0.577, far + along * LENGTH * 0.667))
      end) .. "Z"
      return at(0, 7 / far, shape(plate, "#701808")) .. shape(plate, pick { "#34202a", "#3c242e", "#2c1a26", "#42282e" }) .. shape(plate, "url(#round)", 0.4)
    end)
  end)
end

local function fall(x, width)
  return v.light(x, 190, width * 3.4, 250, "#ff6a1a", 0.8) .. shape(("M%g 40h%gl14 262h%gZ"):format(x - width / 2, width, -width - 28), "url(#fall)")
    .. times(9, function() return line(("M%.0f %.0fv%.0f"):format(x + chance(-0.45, 0.45) * width, chance(50, 190), chance(50, 110)), pick(FIRE), 4, 0.8) end) .. v.light(x, 300, width * 2, 34, FIRE[1])
end

local CAVE = {
  art.down("fall", { FIRE[3], FIRE[2], FIRE[1] }), v.band("wall", 0, 300, { "#14060e", "#401018", "#a02c14" }),
  v.ridge(150, 70, 90, 300, "#3c1218"), fall(800, 110), v.ridge(262, 26, 60, 310, "#2a0e16"),
  v.band("lake", 286, 900, { "#ffc83a", "#f8701a", "#d8400e", "#d8400e", "#e85010" }), fall(360, 56), fall(1270, 70),
  times(40, function() return v.light(chance(0, 1600), chance(296, 880), chance(60, 160), chance(8, 26), FIRE[1], 0.6) end), crust(),
  v.band("glare", 210, 430, { { "#ff8a2a", 0 }, { "#ff8a2a", 0.4 }, { "#ff8a2a", 0 } }),
  ground.strew(26, 3, 600, function() return spire(chance(44, 80), chance(130, 340)) end),
  times(26, function(i) return at(i * 64 - 40, -6, spire(chance(26, 50), chance(60, 170)), 180) end), v.vignette("#14040a"),
}

local function chain(length)
  return times(length // 26, function(i)
    return i % 2 == 0 and line(v.oval(i * 26, 0, 18, 9), "#14080c", 9) .. line(v.oval(i * 26, 0, 18, 9), "#8c7478", 5) or ""
  end) .. times(length // 26, function(i) return i % 2 == 1 and line(("M%d 0h28"):format(i * 26 - 14), "#14080c", 10) .. line(("M%d 0h28"):format(i * 26 - 14), "#b89890", 5) or "" end)
end

return {
  lava_cave = v.picture(CAVE),
  lava_haze = v.picture(CAVE, { 0, 130, 1600, 270 }, 0.75),
  lava_crater = v.picture({ v.light(0, 0, 300, 130, "#ff5a1a", 0.7), shape(v.oval(0, 0, 170, 62), FIRE[3]), v.light(0, 4, 170, 60, FIRE[2]), v.light(0, 4, 80, 28, FIRE[1]),
    times(22, function(i)
      local x, y = s.polar(-math.pi / 2 + (i % 2 * 2 - 1) * (i // 2) * math.pi / 10.5, 180)
      return at(x, y * 0.38 + 8, v.rock(chance(26, 36), BASALT))
    end) }, { -300, -130, 600, 260 }),
  lava_chains = v.picture({ v.mirrored(at(800, 500, at(0, 0, chain(860), 203) .. at(0, 0, chain(880), 166))),
    at(800, 500, disc(0, 0, 34, "#14080c") .. disc(0, 0, 29, "#8c7478") .. disc(0, 0, 29, "url(#round)") .. around(8, function() return disc(22, 0, 3, "#14080c") end) .. v.light(0, 0, 20, 20, FIRE[2])),
  }, { 0, 140, 1600, 600 }),
  lava_crag = v.picture({ at(10, 920, spire(120, 640)), at(130, 930, spire(84, 300)), at(30, -10, spire(110, 330), 180), at(170, -10, spire(60, 170), 180),
    at(96, 800, times(5, function(i) return at(0, 0, shape("M0 0L-14 -70L0 -100Z", "#ffd070") .. shape("M0 0L14 -70L0 -100Z", "#ff6a20"), i * 24 - 56, chance(0.6, 1)) end) .. v.light(0, -40, 100, 100, "#ff7a1a", 0.6)),
  }, { 0, 0, 260, 900 }),
}
