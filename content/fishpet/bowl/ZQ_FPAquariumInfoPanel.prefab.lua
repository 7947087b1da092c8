-- The guide's spotlight falls on the button that expands.
local pet = require "pet_widgets"
local tool, part = pet.tool, pet.part

local function pager() return pet.pager({ 0, -44 }, 520, { 0, -284 }) end

-- The code has money in the first slot, a material in the second and experience in the third.
local YIELD_X = { -70, 70, 0 }

local function petCard(i)
  return card("pet_info_" .. i - 1) { size = { 226, 430 }, at = { 236 * (i - 2.5), -44 },
    label "pet_name" { style = "gold", fontSize = 26, at = { 0, 186 } },
    label "grow_level_lab" { fontSize = 18, at = { 0, 156 } },
    part "bowl" { picture = "bowl", size = { 186, 150 }, at = { 0, 68 } },
    pet.fish "fish_spr" { size = { 136, 109 }, at = { 0, 62 } },
    tool "debuff_spr" { picture = "crowded", size = { 44, 44 }, at = { 84, 128 } },
    tool "clock" { picture = "clock", size = { 24, 24 }, at = { -90, -30 } },
    label "status_time_lab" { fontSize = 20, pivot = "Left", at = { -73, -30 } },
    tool "charm_spr" { picture = "charm", size = { 28, 28 }, at = { 46, -30 } },
    label "charm_lab" { fontSize = 20, pivot = "Left", at = { 63, -30 } },
    well "yield" { size = { 210, 84 }, at = { 0, -94 } },
    each(YIELD_X, function(x, slot)
      return tool("harvest_spr_" .. slot - 1) { picture = "prop_431", size = { 40, 40 }, at = { x, -80 },
        label("harvest_num_" .. slot - 1) { style = "caption", fontSize = 20, at = { 0, -36 } } }
    end),
    button "store_btn" { text = "放入仓库", look = "orange", size = { 170, 54 }, at = { 0, -175 } },
    button "sell_btn" { look = "red", size = { 104, 60 }, at = { -54, -175 },
      label "Label" { style = "caption", text = "出售", fontSize = 18, at = { 0, 14 } },
      tool "coin" { picture = "prop_431", size = { 20, 20 }, at = { -28, -9 } },
      label "sell_price_lab" { style = "caption", fontSize = 17, at = { 10, -9 } } },
    button "take_out_btn" { text = "取出", size = { 104, 60 }, at = { 54, -175 } },
  }
end

local function petList(name, emptyText)
  return node(name) { each(4, petCard), pager(), label "none_lab" { text = emptyText, at = { 0, -44 } } }
end

local function capacity(name)
  return { label "caption" { text = "容量", fontSize = 26, at = { -30, -150 } }, label(name) { style = "gold", fontSize = 40, pivot = "Left", at = { 8, -148 } } }
end

local expansion = node "expand_part" {
  well "stage" { size = { 940, 336 }, at = { 0, 4 } },
  part "cur_aquarium_spr" { picture = "bowl_small", size = { 240, 200 }, at = { -240, 24 }, capacity "cur_capacity_lab" },
  part "arrow" { picture = "pointer", size = { 96, 80 }, at = { -16, 20 }, pulsing(1.12) },
  part "next_aquarium_spr" { picture = "bowl_large", size = { 300, 250 }, at = { 232, 24 }, capacity "next_capacity_lab",
    sprite "lock_spr" { picture = "glow", size = { 220, 220 }, color = palette.deep,
      component "ClipPlayer" { clips = { { name = "open", tracks = {
        { path = "suo", property = "rotation.z", ease = "InOutSine", keys = { { 0, 0 }, { 0.12, 18 }, { 0.3, -18 }, { 0.48, 18 }, { 0.66, -18 }, { 0.8, 0 } } },
        { path = "suo", property = "scale", ease = "OutQuad", keys = { { 0, 1 }, { 0.8, 1.1 }, { 1.2, 2.2 } } },
        { path = "suo", property = "alpha", keys = { { 0, 1 }, { 0.8, 1 }, { 1.2, 0 } } } } } } },
      part "suo" { picture = "padlock", size = { 78, 91 } } },
    label "unlock_lab" { style = "caption", at = { 0, -76 } },
  },
  sprite "expand_spr" { picture = "pill", size = { 190, 50 }, at = { -110, -210 },
    tool "coin" { picture = "prop_431", size = { 52, 52 }, at = { -76, 0 } },
    label "expand_price_lab" { style = "gold", at = { 14, 0 } },
    button "expand_confirm_btn" { text = "扩 容", at = { 205, 0 } },
  },
  pet.purse { -340, -210 },
}

local function member(i)
  local function way(name, text, look) return button(name) { text = text, look = look, size = { 92, 38 }, fontSize = 19, at = { 0, -44 } } end
  return part("fetters_pet_info_" .. i - 1) { picture = "fp_fb_bg12", size = { 146, 122 }, at = { 180 * i - 336, 0 },
    area "FishObj" { at = { 0, 10 }, scale = 0.9 },
    part "unknown_spr" { picture = "question", size = { 56, 56 }, at = { 0, 10 } },
    label "unlock_lab" { style = "gold", fontSize = 20, at = { 0, -42 } },
    i > 1 and part "plus_spr" { picture = "fp_fb_pic01 ", size = { 28, 28 }, at = { -90, 0 } },
    way("feed_btn", "饲养", "green"), way("buy_btn", "购买", "orange"), way("exchange_btn", "兑换", "violet"),
  }
end

local function bond(i)
  return node("fetters_info_" .. i - 1) { at = { 0, 248 - 146 * i },
    part "collect_bg_spr" { picture = "bond_open", size = { 940, 140 } },
    part "finish_bg_spr" { picture = "bond_complete", size = { 940, 140 } },
    label "name_lab" { style = "caption", fontSize = 32, gradient = false, effectDistance = { 3, 3 }, at = { -352, 34 } },
    pet.ink "effect_lab" { fontSize = 22, at = { -352, -24 } },
    each(4, member),
  }
end

return panel { depth = 40,
  backdrop {},
  dialog { size = { 1040, 640 }, at = { 0, -6 }, title = "我的水族箱", close = "closed_btn" },
  each({ { "aquarium", "鱼 缸" }, { "store", "仓 库" }, { "expand", "扩 容" }, { "fetters", "羁 绊" } }, function(tab, i)
    return pet.tab(tab[1] .. "_tab_btn") { text = tab[2], at = { 186 * (i - 2.5), 218 } }
  end),
  petList("aquarium_part", "鱼缸里还没有鱼，去商店看看吧！"),
  petList("store_part", "仓库里还没有鱼"),
  expansion,
  node "fetters_part" { each(3, bond), pager() },
}
