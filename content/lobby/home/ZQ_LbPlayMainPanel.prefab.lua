local tile = require "tile_art"

local function amount(name, addName, picture, x, width)
  return sprite(name .. "_bg") { picture = "pill", size = { width, 42 }, at = { x, -40 },
    sprite "icon" { picture = picture, size = { 52, 52 }, at = { 8 - width / 2, 0 } },
    label(name) { style = "gold", fontSize = 24, text = "0", size = { width - 68, 38 }, maxLines = 1, at = { 2, 0 },
      component "ScaleTween" { to = { 1.3, 1.3, 1 }, duration = 0.35, enabled = false, curve = { keys = { { 0, 0 }, { 0.4, 1 }, { 1, 0 } } } } },
    iconButton(addName) { icon = "plus", look = "green", size = 46, at = { width / 2 - 10, 0 } },
  }
end

local function feature(name, picture, text, size, more)
  return pictureButton(name) { atlas = "Home", picture = "home_" .. picture, size = { size, size }, at = { 0, 8 }, hit = { size + 20, size + 30 },
    label "caption" { style = "caption", text = text, fontSize = 22, at = { 0, -size / 2 - 8 } },
    more,
  }
end

-- Without the achievements the others close up by 78 on either side. Props then fly to where the backpack is.
local function menuEntry(entry)
  return sprite("share_btn_bg_" .. entry.place) { picture = "glow", size = { 120, 110 }, color = palette.lagoon, at = { entry.x, 60 },
    feature(entry[1], entry[2], entry[3], 76, { badge "hong_spr" { at = { 32, 30 }, active = false }, entry.more }),
  }
end

local propTip = sprite "propTip" { picture = "tip", size = { 190, 44 }, at = { 0, 70 }, hit = true, active = false, label "text" { text = "有宝箱可以打开", fontSize = 20 } }

-- The panel stands at the bottom of the screen.
return panel { depth = 10,
  component "ClipPlayer" { clips = { { name = "eff_LbPlayMain_cx", tracks = {
    { path = "menu_part/bar", property = "position.y", ease = "OutCubic", keys = { { 0, -130 }, { 0.35, 0 } } } } } } },

  anchor "playerInfo_part" { side = "TopLeft",
    node "top_part" {
      sprite "name_bg" { picture = "pill", size = { 190, 36 }, at = { 288, -86 } },
      label "nickname_lab" { style = "caption", fontSize = 20, size = { 170, 30 }, maxLines = 1, tags = false, at = { 288, -86 } },
      sprite "ring" { picture = "disc_blue", size = { 104, 104 }, at = { 60, -57 } },
      sprite "player_spr" { atlas = "Portraits", picture = "lw_icon_man01", size = { 82, 82 }, at = { 60, -56 }, hit = true },
      sprite "vip_spr" { atlas = "Portraits", picture = "lw_com_VIPicon0", mode = "Simple", at = { 146, -86 } },
      -- Code lets gold and gems fly to where the icons of these two are.
      amount("money_num_lab", "money_add_btn", "coin", 247, 210),
      amount("gem_num_lab", "gem_add_btn", "gem", 486, 184),
      amount("quibPoint_lab", "bp_add_btn", "icon_pearl", 704, 170),
    },
  },

  anchor "menu_part" { side = "Bottom",
    node "bar" {
      sprite "dock" { atlas = "Home", picture = "home_dock", size = { 1240, 76 }, at = { 0, 36 } },
      node "shop" { at = { -530, 70 },
        sprite "light" { picture = "glow", size = { 170, 150 }, color = palette.gold, alpha = 0.7, pulsing(1.15, 1.2) },
        feature("shop_btn", "shop", "商 城", 96, { badge "sale_spr" { text = "惠", at = { 44, 38 } }, badge "gift_spr" { text = "礼", at = { -44, 38 }, active = false } }),
      },
      each({ { "pack_btn", "bag", "背 包", place = 1, x = -365, more = propTip }, { "forge_btn", "cannon", "炮 台", place = 2, x = -148 },
             { "guild_btn", "trophy", "成 就", place = 3, x = 38 }, { "letter_btn", "mail", "邮 件", place = 5, x = 225 } }, menuEntry),
      node "start" { at = { 474, 58 },
        sprite "light" { picture = "glow", size = { 380, 170 }, color = palette.gold, alpha = 0.7, pulsing(1.12) },
        button "start_btn" { text = "快速开始", look = "orange", icon = "aim", size = { 264, 86 }, fontSize = 36 },
        node "glitter" { tile.glitter(240, 60, { rate = 3 }) },
      },
    },
  },
}
