-- The operation bar, whose places count from the middle of the screen's lower edge. Buttons are drawn 96 across.

local LOCK, FREEZE, GOURD, VIOLENT, CLONE, NUKE, LIGHTNING, LASER, MAP, STORM = 0, 1, 2, 3, 4, 5, 11, 12, 13, 15
local SIZE, SCALE = { 96, 96 }, 0.8
local FOLDED_PROPS, FOLDED_STEP = { 368, 606, 607, 608, 605, 602 }, 78

local function own(name, picture, spec) return sprite(name, merge({ atlas = "Bar", picture = picture, mode = "Simple" }, spec)) end
local function prop(name, id, size, spec)
  return sprite(name, merge({ atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_" .. id, size = { size, size } }, spec))
end
local function caption(name, text, spec) return label(name, merge({ style = "caption", text = text, fontSize = 22 }, spec)) end

local function mask(name, shape)
  return own(name, "shade_" .. shape, { size = SIZE, mode = "Filled", fillDirection = "Radial", hit = true })
end

-- Its plate is shown and hidden with it.
local function count(name)
  return label(name) { style = "gold", fontSize = 24, text = "0", size = { 44, 28 }, maxLines = 1, at = { 24, 40 }, depth = 1, own("plate", "price", { size = { 54, 28 } }) }
end

local function price()
  return own("prop_price", "price", { size = { 70, 28 }, at = { 14, 40 },
    icon "price_icon" { icon = "gem", size = { 26, 26 }, at = { -20, 0 } },
    caption("price_lab", "0", { size = { 42, 28 }, maxLines = 1, fontSize = 20, at = { 10, 0 } }),
  })
end

-- Nukes aren't for sale, so theirs reads as a count of none. The bar hides its picture and its icon, and puts the label 22 to the left.
local function nukePrice()
  return own("prop_price", "price", { size = { 70, 28 }, at = { 46, 40 }, icon "price_icon" { icon = "gem", size = { 26, 26 } }, count "price_lab" })
end

local function padlock() return icon "skill_lock" { icon = "lock", size = { 42, 42 }, at = { -32, 32 } } end
local function freeMark() return own("free_spr", "free", { size = { 50, 28 }, at = { -26, 40 } }) end

local function autoFrame(slot)
  return node("eff_kuang_" .. slot) {
    own("frame", "auto_frame", { size = { 120, 120 },
      component "AlphaTween" { from = 0.45, duration = 0.5, style = "PingPong", method = "EaseInOut" } }),
    own("word", "auto", { size = { 60, 34 } }),
  }
end

local function skillMarks(slot)
  return { autoFrame(slot), padlock(), freeMark(),
    each(3, function(level) return own("skill_lv" .. level, "level_" .. level, { size = { 26, 26 }, at = { -38, -14 } }) end) }
end

-- `face` lies under the cool-down's mask, and the items of `spec` over it.
local function slotButton(slot, shape, name, face, spec)
  return node("prop_btn_" .. slot, merge({ scale = SCALE, component "UIButton" {}, hitArea(SIZE),
    face, mask("prop_mask_" .. slot, shape),
    name and caption("name", name, { at = { 0, -42 } }),
    slot ~= STORM and { slot == NUKE and nukePrice() or price(), count "prop_num" },
  }, spec))
end

local function disc(look) return sprite "disc" { picture = "disc_" .. look, size = SIZE } end
local function card(slot, id, name, spec) return slotButton(slot, "card", name, prop("prop_prop", id, 96), spec) end
local function round(slot, id, name, look, spec) return slotButton(slot, "disc", name, { disc(look), prop("prop_prop", id, 72) }, spec) end

local function energySkill(slot, picture, name, look)
  local face = {
    own("bar_back", "energy_ring", { size = { 112, 112 }, color = palette.night }),
    own("bar_spr", "energy_ring", { size = { 112, 112 }, mode = "Filled", fillDirection = "Radial", invert = true }),
    disc(look), own("prop_prop", picture, { size = { 62, 62 } }),
  }
  return slotButton(slot, "disc", name, face, { scale = 0.7, at = { 517, 165 }, slot ~= STORM and freeMark() })
end

-- The bar mirrors this part, so it is written as if it unfolded to the right.
local function warheads()
  local length = #FOLDED_PROPS * FOLDED_STEP + 92
  local names = { "核弹", "铜斧", "画戟", "神剑", "宝刀", "药水" }
  return node "nuclear_part" {
    node "nuclear_button_part" {
      sprite "bg" { picture = "tip", size = { length + 38, 90 }, pivot = "Left", at = { -38, -2 }, hit = true,
        component "ScaleTween" { from = { 0.2, 1, 1 }, duration = 0.15, method = "EaseOut" } },
      each(FOLDED_PROPS, function(id, i)
        return round(NUKE + i - 1, id, names[i], "blue", { scale = 0.72, at = { 4 + i * FOLDED_STEP, 2 }, i == 1 and padlock() })
      end),
      icon "arrow_spr" { icon = "left", size = { 36, 36 }, hit = { 46, 90 }, component "UICloseButton" {},
        component "PositionTween" { from = { 90, 0, 0 }, to = { length - 26, 0, 0 }, duration = 0.15, method = "EaseOut" } },
    },
    pictureButton "nuclear_spr" { picture = "disc_red", size = { 68, 68 }, component "UISingleClick" {}, prop("icon", 608, 50) },
    caption("dantou_lable", "神器", { fontSize = 17, at = { 0, -30 } }),
    label "dantou_guild" { style = "gold", fontSize = 22, text = "使用神器可以获得大量金币 »", pivot = "Right", at = { 44, 0 }, rotation = { 0, 180, 0 },
      component "AlphaTween" { from = 0.5, duration = 0.4, style = "PingPong" } },
  }
end

-- `placeOf` gives the regular row's places. In a row, the bar passes the gourd's and the next one on to the skills.
local function bar(placeOf, shelf)
  return panel { depth = 14,
    shelf,
    card(LOCK, 310, "锁定", { at = placeOf(LOCK), autoFrame(LOCK) }),
    card(FREEZE, 309, "冰冻", { at = placeOf(FREEZE) }),
    round(GOURD, 364, "葫芦", "violet", { at = placeOf(GOURD) }),
    card(VIOLENT, 318, "狂暴", { at = placeOf(VIOLENT), skillMarks(VIOLENT) }),
    card(CLONE, 319, "分身", { at = placeOf(CLONE), skillMarks(CLONE) }),
    energySkill(LIGHTNING, "lightning", "闪电", "blue"),
    energySkill(LASER, "laser", "激光", "green"),
    energySkill(STORM, "storm", "风暴", "violet"),
    round(MAP, 604, "藏宝图", "orange", { at = { 592, 330 }, scale = 0.65 }),
    node "magic_lamp_btn" { at = { 592, 400 }, scale = 0.65, component "UIButton" {}, hitArea(SIZE),
      disc "violet", own("lamp", "lamp", { size = { 62, 62 } }), mask("magic_lamp_mask", "disc"), count "magic_lamp_num" },
    warheads(),
    sprite "prop_des_spr" { picture = "tip", size = { 190, 70 },
      icon "arrow" { icon = "down", size = { 24, 24 } },
      label "prop_des_lab" { fontSize = 18, size = { 170, 60 } },
    },
  }
end

local function sparks(name, fields)
  return node(name) { component("ParticleSystem", merge({ atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", sizeOverLife = { 0.3, 1, 0 } }, fields)) }
end

local function readyGlow(colour)
  return node { layer = 5,
    sprite "halo" { picture = "glow", size = { 120, 120 }, color = colour, alpha = 0.25, pulsing(1.35, 0.5) },
    sparks("sparks", { loop = true, rate = 9, radius = { 40, 52 }, speed = { 6, 24 }, life = { 0.5, 0.8 }, size = { 20, 36 }, startColor = colour }),
  }
end

return {
  ["ZQ_OperationPanel.prefab"] = bar(function(slot) return { -126 + 84 * slot, 48 } end, own("shelf", "shelf", { mode = "Sliced", size = { 360, 62 }, pivot = "Bottom" })),
  ["ZQ_OperationPanel_Super.prefab"] = bar(function(slot) return { 584, 200 + 84 * slot } end),
  ["eff_btn_11.prefab"] = readyGlow "#9fe8ff",
  ["eff_btn_12.prefab"] = readyGlow "#c8ff8a",
  ["eff_gunSkill_power.prefab"] = node { layer = 5,
    sparks("eff_fly", { loop = true, worldSpace = true, rate = 40, speed = { 0, 0 }, life = { 0.3, 0.4 }, size = { 26, 40 }, startColor = palette.gold }),
    sparks("glow", { bursts = { { 0, 16 } }, radius = { 46, 50 }, speed = { 20, 60 }, life = { 0.2, 0.5 }, size = { 24, 40 }, startColor = "#b8ffe8" }),
  },
  ["game_use_lock_M.ogg.sound"] = { length = 0.4, effects = "reverb 20", notes = {
    { 0, "synth 0.06 triangle 1320 fade l 0.002 0.06 0.04", 0.25 }, { 0.08, "synth 0.16 triangle 1760 fade l 0.002 0.16 0.14", 0.25 } } },
  ["bullet_show.ogg.sound"] = { length = 0.2, notes = { { 0, "synth 0.16 triangle 260/780 fade q 0.01 0.16 0.08", 0.3 } } },
  ["bullet_hide.ogg.sound"] = { length = 0.2, notes = { { 0, "synth 0.14 triangle 700/240 fade q 0.01 0.14 0.08", 0.3 } } },
}
