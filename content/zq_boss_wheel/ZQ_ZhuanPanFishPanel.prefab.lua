-- The wheel of base scores on the left, the ring of multipliers on the right, and below the ring their product.

local SLOTS, CELLS = 16, 6
local WHEEL_AT, RING_AT = { -290, -10 }, { 300, 20 }
local CELL_RADIUS, CHASE_STEP, CHASE_LAPS = 128, 0.09, 3
local RESULT_Y, BASE_X, FACTOR_X, PRODUCT_X = -262, 120, 290, 470

local function own(name, picture, size, spec) return sprite(name, merge({ atlas = "WheelGame", picture = picture, size = size }, spec)) end
local function clockwise(radius, degrees) return { radius * math.sin(math.rad(degrees)), radius * math.cos(math.rad(degrees)) } end
local function plays(tracks, spec) return component("ClipPlayer", merge({ clips = { { name = "play", tracks = tracks } } }, spec)) end
local function popsIn() return playing { track("", "scale", { { 0, 2.6 }, { 0.35, 1 } }, "OutBack") } end

local function flash(name, size)
  return node(name) { active = false,
    sprite "light" { picture = "glow", size = { size, size }, color = palette.cream,
      playing { track("", "scale", { { 0, 0.3 }, { 0.5, 1.2 } }, "OutCubic"), track("", "alpha", { { 0, 1 }, { 0.5, 0 } }) } },
    particles("sparks", 0, { duration = 0.1, bursts = { { 0, 18 } }, speed = { size * 0.5, size * 1.2 }, drag = 2, life = { 0.4, 0.7 }, size = { 26, 52 }, sizeOverLife = { 1, 1, 0 } }),
  }
end

local function rays(name, size, colour)
  return node(name) { active = false, own("rays", "rays", { size, size }, { color = colour, spinning(16) }) }
end

local function slot(i)
  local degrees = (i - 1) * 360 / SLOTS
  return label("score_" .. i - 1) { style = "caption", text = "0", fontSize = 32, at = clockwise(172, degrees), rotation = -degrees }
end

local bigWheel = node "big_zhaunpan" { at = WHEEL_AT,
  node "zp_ypdk" {
    rays("eff_ui_glow", 960, palette.gold),
    own("frame", "wheel_frame", { 590, 590 }),
    node "zp_zhizhen" {
      own("zp_dp", "wheel_disk", { 452, 452 }, { each(SLOTS, slot),
        component "RotationTween" { duration = 7, enabled = false, ignoreTimeScale = false,
          curve = { keys = { { 0, 0, 0, 0 }, { 0.25, 0.3, 2.1, 2.1 }, { 1, 1, 0, 0 } } } } }),
      own("eff_tx_zp_cx", "wheel_choice", { 472, 472 }, { component "AlphaTween" { to = 0.3, duration = 0.35, style = "PingPong" } }),
      own("pointer", "wheel_pointer", { 72, 88 }, { at = { 0, 240 } }),
    },
    own("zp_zx", "hub_violet", { 170, 170 }, { own("coin", "coin", { 92, 92 }, { pulsing(1.08, 0.6) }), flash("baodian", 420) }),
    with(particles("Eff_baobi", 0, { atlas = "WheelGame_atlas", sprite = "coin", blend = "Alpha", duration = 0.5, rate = 50, spread = 150, speed = { 320, 640 },
      gravity = { 0, -1100 }, spin = { -300, 300 }, life = { 1, 1.4 }, size = { 28, 46 }, alphaOverLife = { 1, 1, 1, 0 } }), { at = { 0, 170 } }),
  },
}

local function cellAt(cell) return clockwise(CELL_RADIUS, (cell - 1) * 360 / CELLS) end

-- Each lamp flares as the light passes, and fades behind it.
local function chase()
  return each(CELLS, function(cell)
    local keys = { { 0, 0 } }
    for lap = 0, CHASE_LAPS - 1 do
      local time = (lap * CELLS + cell) * CHASE_STEP
      table.move({ { time - 0.02, 0 }, { time, 1 }, { time + 2.5 * CHASE_STEP, 0 } }, 1, 3, #keys + 1, keys)
    end
    return track("lamp_" .. cell, "alpha", keys)
  end)
end

local function cell(number)
  local name, at = "bet_0" .. number, cellAt(number)
  local flight = {
    track("", "position", { { 0, 0, 0, 0 }, { 0.55, -at[1], -at[2], 0 } }, "InBack"),
    track("", "scale", { { 0, 1 }, { 0.25, 1.7 }, { 0.55, 1.2 } }, "OutCubic"),
    track("shuzi", "alpha", { { 0, 1 }, { 0.5, 1 }, { 0.55, 0 } }),
  }
  return label(name) { style = "caption", text = "X0.0", fontSize = 28, at = at,
    node "Eff_xuanzhong" { own("halo", "cell_choice", { 160, 160 }, { pulsing(1.12, 0.12) }) },
    node(name) { active = false, plays(flight), label "shuzi" { style = "gold", text = "X0.0", fontSize = 32, depth = 1 } },
  }
end

local sumFlight = {
  track("eff_bet_lab", "position", { { 0, 0, 0, 0 }, { 0.7, FACTOR_X - RING_AT[1], RESULT_Y - RING_AT[2], 0 } }, "InBack"),
  track("eff_bet_lab", "alpha", { { 0, 1 }, { 0.65, 1 }, { 0.7, 0 } }),
}

local ring = node "small_zhuanpan" { at = RING_AT,
  rays("eff_ui_glow", 680, palette.violet),
  own("zp_frame_di", "ring", { 420, 420 }, { plays(chase()),
    each(CELLS, function(i)
      return {
        sprite("cell_" .. i) { picture = "disc_blue", size = { 108, 108 }, at = cellAt(i) },
        sprite("lamp_" .. i) { picture = "disc_orange", size = { 120, 120 }, at = cellAt(i), alpha = 0 },
      }
    end),
    each(CELLS, cell),
  }),
  own("zp_frame_zx", "hub_red", { 150, 150 }, { plays(sumFlight),
    flash("baodian", 260),
    label "bet_lab" { style = "gold", text = "X0.0", fontSize = 40, size = { 116, 56 }, maxLines = 1 },
    label "eff_bet_lab" { style = "gold", text = "X0.0", fontSize = 44, depth = 1 },
  }),
}

local function figure(name, caption, x, width, fontSize)
  return {
    well(name .. "_well") { size = { width, 62 }, at = { x, RESULT_Y } },
    label(name .. "_caption") { style = "dim", text = caption, at = { x, RESULT_Y - 46 } },
    label(name) { style = "gold", text = "0", fontSize = fontSize, size = { width - 12, 60 }, maxLines = 1, at = { x, RESULT_Y }, popsIn() },
  }
end

local result = area "result" {
  sprite "plate" { picture = "frame", size = { 580, 136 }, at = { 310, RESULT_Y - 12 } },
  figure("baseScoreLab", "底分", BASE_X, 124, 40),
  label "times" { style = "caption", text = "×", fontSize = 36, at = { (BASE_X + FACTOR_X) / 2, RESULT_Y } },
  figure("multiplierLab", "倍数", FACTOR_X, 124, 40),
  label "equals" { style = "caption", text = "=", fontSize = 36, at = { FACTOR_X + 82, RESULT_Y } },
  figure("finalScoreLab", "总倍数", PRODUCT_X + 4, 164, 50),
}

local opening = {
  track("", "alpha", { { 0, 0 }, { 0.25, 1 } }),
  track("big_zhaunpan", "scale", { { 0, 0.2 }, { 0.6, 1 } }, "OutBack"),
  track("small_zhuanpan", "scale", { { 0, 0.01 }, { 0.25, 0.01 }, { 0.85, 1 } }, "OutBack"),
  track("result", "position.y", { { 0, -200 }, { 0.4, -200 }, { 0.9, 0 } }, "OutCubic"),
}
local closing = {
  track("", "alpha", { { 0, 1 }, { 0.4, 0 } }),
  track("big_zhaunpan", "scale", { { 0, 1 }, { 0.4, 0.5 } }, "InBack"),
  track("small_zhuanpan", "scale", { { 0, 1 }, { 0.4, 0.5 } }, "InBack"),
}

return panel { depth = 40,
  component "ClipPlayer" { clips = { { name = "eff_ZQ_ZhuanPanFishPanel_CX", tracks = opening }, { name = "eff_ZQ_ZhuanPanFishPanel_XS", tracks = closing } } },
  backdrop {},
  bigWheel,
  ring,
  own("title", "title", { 288, 96 }, { at = { RING_AT[1], 286 }, pulsing(1.04, 0.7) }),
  result,
  particles("eff_kuang", 0, { loop = true, rate = 14, area = { 1200, 660 }, speed = { 0, 20 }, life = { 0.5, 0.9 }, size = { 24, 56 }, sizeOverLife = { 0, 1, 0 } }),
}
