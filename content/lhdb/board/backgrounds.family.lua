-- The backgrounds of the three levels. The last holds the stage of the treasure box.

local gems = require "gem_art"
local tile = require "tile_art"

local UI_LAYER = 5
local CARDS, CARD_SIZE, CARD_Y = 5, { 150, 210 }, 85
local CHEST_Y = -150

local function hall(number)
  return texture "hall" { picture = "lhdb_hall_" .. number, size = gems.SCREEN, depth = -20,
    gems.particles("bubbles", { atlas = "Common_atlas", sprite = "bubble", startColor = "#ffffff70", loop = true, prewarm = true, rate = 2.5,
      area = { 1100, 560 }, spread = 16, speed = { 18, 46 }, life = { 3, 6 }, size = { 8, 24 }, alphaOverLife = { 0, 1, 1, 0 } }),
    node "glitter" { at = { 0, -230 }, tile.glitter(1100, 160) },
  }
end

-- The stones drop in from behind the lintel.
local function shrine(number)
  local level = gems.levels[number]
  return {
    texture "shrine" { picture = "lhdb_shrine_" .. number, size = { 560, 640 }, depth = -10 },
    texture "lintel" { picture = "lhdb_lintel_" .. number, size = { 560, 60 }, at = { 0, 291 }, depth = 25 },
    label "level" { style = "gold", text = level.number .. " · " .. level.name, fontSize = 25, at = { 0, 294 }, depth = 26 },
    sprite "hint" { picture = "tip", size = { 250, 76 }, at = { 418, 268 }, depth = -9,
      label "text" { text = ("[ffd24a]%d 颗[-]相同宝石相连即可消除\n[ffd24a]矿镐[-]敲碎全部矿石即过关"):format(level.group), fontSize = 18, depth = -8 } },
  }
end

local function guardian(number)
  return node "guardian" { at = { 418, 85 },
    texture "figure" { picture = "lhdb_guardian_" .. number, size = { 252, 234 }, depth = -9,
      tile.looping { tile.swaying("position.y", -7, 7, 3.4), tile.swaying("rotation.z", 2, -2, 3.4) } },
  }
end

local function slotX(slot) return (slot - 3) * 180 end

local function prizeCard(slot)
  return area("baohe_card" .. slot) { size = CARD_SIZE, hit = true, at = { slotX(slot), CARD_Y }, component "UIButton" {},
    component "LHDB_BaoHeCard" { baohe_card_bk = "sheet/back", baohe_card_face = "sheet/face" },
    component "ClipPlayer" { clips = { { name = "eff_baohe_card" .. slot, tracks = {
      { path = "sheet", property = "scale", keys = { { 0, 1 }, { 0.15, 0, 1.12, 1 }, { 0.32, 1.12 }, { 0.42, 1 } } },
      { path = "sheet/back", property = "active", keys = { { 0, 1 }, { 0.149, 1 }, { 0.15, 0 } } },
    } } } },
    sprite "card_glow" { picture = "glow", size = { 290, 370 }, color = palette.gold, depth = -1, active = false, pulsing(1.1) },
    node "sheet" {
      gems.sprite "face" { picture = "card_face", size = CARD_SIZE,
        gems.sprite "prop_name" { picture = "lhdb_baohe_prop_n_2", size = { 108, 36 }, mode = "Simple", keepAspect = true, at = { 0, 70 } },
        gems.sprite "prop_icon" { picture = "lhdb_money_icon_big", size = { 104, 104 }, at = { 0, 4 } },
        label "prop_num" { style = "gold", size = { 112, 36 }, maxLines = 1, at = { 0, -64 } },
      },
      gems.sprite "back" { picture = "card_back", size = CARD_SIZE },
      gems.sprite "black_bg" { picture = "card_shade", size = CARD_SIZE, alpha = 0.55, active = false },
    },
  }
end

local function cardTracks(tracksOf) return merge(table.unpack(each(CARDS, function(slot) return tracksOf(slot, "bg_04/baohe_card" .. slot) end))) end

-- The chest shakes and springs open, and the cards rise out of it.
local opening = { name = "eff_bg_03_1", tracks = merge({
  { path = "chest", property = "scale", ease = "OutBack", keys = { { 0, 0 }, { 0.5, 1 } } },
  { path = "chest", property = "rotation.z", keys = { { 0.7, 0 }, { 0.82, 5 }, { 0.94, -5 }, { 1.06, 7 }, { 1.18, -7 }, { 1.3, 8 }, { 1.42, 0 } } },
  { path = "chest/shut", property = "active", keys = { { 0, 1 }, { 1.449, 1 }, { 1.45, 0 } } },
  { path = "chest/open", property = "active", keys = { { 0, 0 }, { 1.449, 0 }, { 1.45, 1 } } },
}, cardTracks(function(slot, path)
  local start = 1.4 + slot * 0.13
  return {
    { path = path, property = "position", ease = "OutCubic", keys = { { start, 0, CHEST_Y, 0 }, { start + 0.6, slotX(slot), CARD_Y, 0 } } },
    { path = path, property = "scale", ease = "OutCubic", keys = { { start, 0 }, { start + 0.6, 1 } } },
  }
end)) }

-- They gather, cross twice, and spread again.
local shuffling = { name = "eff_bg_03_2", tracks = cardTracks(function(slot, path)
  local swing = (slot % 2 * 2 - 1) * (60 + 22 * slot)
  return { { path = path, property = "position.x", ease = "InOutSine",
    keys = { { 0.1, slotX(slot) }, { 0.5, 0 }, { 0.72, swing }, { 1, -swing }, { 1.24, swing / 2 }, { 1.45, 0 }, { 1.9, slotX(slot) } } } }
end) }

local stage = node "bg_03" { active = false, component "ClipPlayer" { playOnEnable = true, clips = { opening, shuffling } },
  sprite "shade" { picture = "white", color = "#14040e", alpha = 0.5, size = { 1200, 700 }, depth = -15 },
  node "chest" { at = { 0, CHEST_Y },
    texture "shut" { picture = "lhdb_chest_shut", size = { 300, 270 }, depth = -5 },
    node "open" {
      texture "rays" { picture = "lhdb_rays", size = { 760, 760 }, depth = -6, spinning(20) },
      texture "picture" { picture = "lhdb_chest_open", size = { 300, 270 }, depth = -5, tile.glitter(240, 120, { rate = 14 }) },
    },
  },
  node "bg_04" { each(CARDS, prizeCard) },
  sprite "clock" { picture = "pill", size = { 300, 52 }, at = { 10, 256 }, active = false,
    label "hint" { style = "caption", text = "请选择一张宝牌", fontSize = 26, at = { 22, 0 } },
    sprite "dial" { picture = "disc_red", size = { 80, 80 }, at = { -130, 0 }, label "seconds" { style = "gold", fontSize = 34, at = { 0, 2 } } },
  },
  button "btn_continue" { text = "继 续", look = "orange", size = { 200, 58 }, at = { 0, -243 }, active = false },
}

local function background(number) return node { layer = UI_LAYER, hall(number), shrine(number), guardian(number) } end

return {
  ["game_bg01.prefab"] = background(1),
  ["game_bg02.prefab"] = background(2),
  ["game_bg03.prefab"] = node { layer = UI_LAYER, hall(3), node "bg_03_normal" { shrine(3) }, guardian(3), stage,
    component "LHDB_BaoHe" { bg_03_normal = "bg_03_normal", bg_03 = "bg_03", m_objPerson = "guardian", m_objClock = "bg_03/clock",
      m_lbClock = "bg_03/clock/dial/seconds", m_btnContine = "bg_03/btn_continue" },
  },
}
