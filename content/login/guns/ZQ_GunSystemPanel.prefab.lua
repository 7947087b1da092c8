-- The collection. The guns' and the wings' half are laid out alike, and the stage between the columns serves both. What
-- code drives on the stage counts from its middle: a gun stands 70 below it, and its shots burst 300 above.

local art = require "art"

local BACK, WINGS, SHOTS, GUNS, NETS, FRONT = 44, 45, 46, 47, 48, 50 -- depths
local COLUMN, LIST_X, TEXT_X = 296, -484, 484
local TILE = 138
local LARGE = { at = { 0, 37 }, scale = 1.5 } -- gun and wings fill the stage, while the shots keep their way

local function own(name, picture, spec) return sprite(name)(merge({ atlas = "GunSystem", picture = picture }, spec)) end

-- The current tab's marker covers its plain look, which goes with its label in rooms without that tab.
local TAB, PITCH, TAB_SCALE = { 104, 42 }, 106, 1.4
local function tabOf(name, text, i)
  return node(name) { at = { (i - 0.5) * PITCH + 1, 0 },
    node "unselected" { label "Label" { style = "caption", text = text, fontSize = 20, hit = TAB, depth = 2, sprite "back" { picture = "tab", size = TAB, depth = 1 } } },
    node "selected" { sprite "back" { picture = "tab_lit", size = TAB, depth = 3 },
      label "caption" { style = "caption", text = text, fontSize = 20, effectColor = "#7a3404", depth = 4 } },
    name == "btnRongZhu" and badge "spr_RedDot" { at = { 46, 15 }, size = { 16, 16 }, depth = 5, active = false } }
end

local function tile(name, iconName)
  return own(name, "gear_tile", { size = { TILE - 8, TILE - 8 }, hit = true, component "UIButton" { hoverScale = 1.02 },
    sprite(iconName) { atlas = "Atlas_ZQ_A_GunIcons", picture = "qp_gunicon_1000", mode = "Simple", size = { 116, 116 }, at = { 0, 4 } },
    own("sprLock", "gear_lock", { size = { TILE - 8, TILE - 8 } }),
    own("pt_frame_pao_yzb", "gear_equipped", { size = { 82, 32 }, at = { -22, 50 } }),
    own("sprChoosed", "gear_chosen", { size = { TILE + 2, TILE + 2 } }) })
end

local ENTRY = { 250, 46 }
local function filterMenu(name, entryName)
  return panel(name .. "_layer") { depth = FRONT,
    sprite(name) { picture = "tip", size = { COLUMN - 8, 8 * ENTRY[2] + 24 }, at = { LIST_X, -34 }, hit = true, component "UICloseButton" {},
      panel "dragPanel" { depth = FRONT + 1,
        grid "grid" { cell = ENTRY, at = { 0, 3.5 * ENTRY[2] },
          label(entryName) { style = "caption", text = "全部", fontSize = 23, hit = ENTRY, depth = 1,
            sprite "chosen" { picture = "tab_lit", size = ENTRY, active = false },
            sprite "dot" { picture = "sparkle", size = { 26, 26 }, at = { -104, 0 }, active = false } } } } } }
end

-- names: what code calls the parts of this half.
local function half(name, names)
  local function title(i)
    return label(names.skill .. "Title_" .. i) { text = "", fontSize = 24, at = { TEXT_X, 80 - 34 * i }, hit = { 260, 33 } }
  end
  local function button_(key, text, look, spec)
    return names[key] and button(names[key])(merge({ text = text, look = look, size = { 186, 66 }, at = { 0, -300 } }, spec))
  end
  local function state(key, text, x)
    return label(names[key]) { style = "caption", text = text, fontSize = 22, at = { x, 0 }, depth = 2, hit = { 54, 44 },
      key == "now" and own("knob", "switch_knob", { size = { 54, 36 }, depth = 1 }) }
  end
  return node(name) {
    well "column" { size = { COLUMN, 560 }, at = { LIST_X, -52 },
      label "nothing" { style = "caption", fontSize = 24, text = names.nothing, active = false } },
    list(names.view) { size = { COLUMN - 14, 480 }, at = { LIST_X, -84 }, depth = BACK + 1,
      grid(names.grid) { cell = { TILE, TILE }, columns = 2, at = { -TILE / 2, 170 }, tile(names.item, names.icon) } },
    button(names.opener) { look = "blue", size = { COLUMN - 16, 56 }, at = { LIST_X, 192 }, component "UISingleClick" {},
      label(names.title) { style = "caption", text = "全部", fontSize = 26, at = { -12, 3 } },
      own("arrow", "menu_arrow", { size = { 26, 20 }, at = { 104, 1 } }) },
    filterMenu(names.menu, names.entry),

    well "text" { size = { COLUMN, 560 }, at = { TEXT_X, -52 } },
    sprite(names.name) { atlas = "Atlas_ZQ_A_GunNames", picture = "gun_name_1000", mode = "Simple", size = { 180, 52 }, at = { TEXT_X, 196 } },
    label(names.text) { style = "dim", text = "", fontSize = 19, size = { 264, 50 }, alignment = "Center", at = { TEXT_X, 146 } },
    sprite "rule" { picture = "rule", size = { 250, 3 }, at = { TEXT_X, 114 } },
    label "caption" { style = "gold", text = "技能", fontSize = 22, pivot = "Left", at = { TEXT_X - 128, 86 } },
    own(names.switch, "switch_track", { size = { 112, 42 }, at = { TEXT_X + 74, 84 }, component "UIButton" {}, state("other", "开", -25), state("now", "关", 25) }),
    each(3, title),
    label(names.skill .. "Detail") { text = "无", fontSize = 22, size = { 260, 70 }, alignment = "Center", at = { TEXT_X, 30 } },
    sprite "ribbon" { picture = "ribbon", size = { 250, 32 }, at = { 0, -248 } },
    label(names.time) { style = "gold", text = "永久", fontSize = 22, at = { 0, -248 } },
    button_("equip", "装 备", "green"), button_("unequip", "卸 下", "blue"),
    button_("renew", nil, "orange", { label(names.renewLab) { style = "caption", text = "购买", fontSize = 28, effectColor = art.glosses.orange[4], at = { 0, 3 } },
      label(names.terms) { text = "", fontSize = 18, at = { 0, -45 } } }),
  }
end

local function starOf(i)
  return node("star_" .. i) { at = { (i - 3) * 50, 0 }, own("back", "star_dark", { size = { 46, 46 } }), own("level_spr_" .. i, "star_lit", { size = { 50, 50 } }) }
end

local function burst(name, at, size, count)
  return node(name) { at = at,
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "play", wrap = "Hold", tracks = {
      { path = "rays", property = "scale", ease = "OutQuad", keys = { { 0, 0.2 }, { 0.4, 1.1 }, { 2.4, 1.3 } } },
      { path = "rays", property = "alpha", keys = { { 0, 0 }, { 0.3, 0.9 }, { 1.6, 0.7 }, { 2.4, 0 } } },
      { path = "flash", property = "scale", ease = "OutCubic", keys = { { 0, 0.3 }, { 0.5, 1.4 } } },
      { path = "flash", property = "alpha", keys = { { 0, 1 }, { 0.6, 0 } } } } } } },
    texture "rays" { picture = "award_rays", size = { size, size }, spinning(12) },
    sprite "flash" { picture = "glow", size = { size, size }, color = palette.cream },
    node "sparks" { component "ParticleChange" {}, component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive",
      startColor = palette.gold, duration = 0.4, bursts = { { 0, count } }, speed = { size * 0.4, size * 1.1 }, drag = 2, life = { 0.6, 1.4 },
      size = { size * 0.06, size * 0.16 }, sizeOverLife = { 1, 0.8, 0 } } } }
end

return panel { depth = BACK,
  texture "hall" { picture = "gun_hall", size = { 1280, 720 }, stretch = "Cover", hit = { 6000, 3000 }, component "UIBackdrop" {} },
  node "root" {
    node "tabNode" { at = { -626, 316 }, scale = TAB_SCALE,
      sprite "tabNodeBg" { picture = "pill", size = { 532, 46 }, pivot = "Left" },
      tabOf("btnGun", "炮台", 1), tabOf("btnWings", "翅膀", 2), tabOf("btnGunForging", "炮台锻造", 3), tabOf("btnRobesForging", "法袍锻造", 4),
      tabOf("btnRongZhu", "熔铸", 5) },
    closeButton "btnReturn" { at = { 594, 314 } },

    node "stage" { at = { 0, -62 }, scale = 0.86,
      panel "texWing" { depth = WINGS, at = LARGE.at, scale = LARGE.scale },
      panel "shotPanel" { depth = SHOTS },
      panel "guns" { depth = GUNS, at = LARGE.at, scale = LARGE.scale, node "texGun" { component "UITexture" { width = 10, height = 10 } } },
      panel "netPanel" { depth = NETS } },

    half("gunPanel", { nothing = "没有符合条件的炮台", view = "GunScrollView", grid = "gunGrid", item = "gunItem", icon = "sprGun", opener = "btn_filterGunBox", title = "lab_filterGunTitle",
      menu = "filterGunPanel", entry = "filterGunItem", name = "sprGunName", text = "labGunDes", skill = "labGunSkill", switch = "gunState",
      now = "nowGunState", other = "otherGunState", time = "gunLeftDay", equip = "btnGunEquip", renew = "btnGunRenew", renewLab = "btnGunRenewLab", terms = "gunTerms" }),
    half("wingsPanel", { nothing = "没有符合条件的翅膀", view = "wingsScrollView", grid = "wingsGrid", item = "wingItem", icon = "sprWing", opener = "btn_filterWingsBox",
      title = "lab_filterWingsTitle", menu = "filterWingsPanel", entry = "filterWingsItem", name = "sprWingName", text = "labWingDes", skill = "labWingSkill",
      switch = "wingState", now = "nowWingState", other = "otherWingState", time = "wingLeftDay", equip = "btnWingEquip", unequip = "btnWingUnEquip",
      renew = "btnWingRenew", renewLab = "btnWingRenewLab", terms = "wingTerms" }),

    node "upgradeContent" { at = { TEXT_X, -190 },
      node "level" { at = { 0, 122 }, each(5, starOf), burst("eff_star", { 0, 0 }, 130, 14) },
      sprite "upgrade_bg" { picture = "well", size = { 272, 208 }, at = { 0, -14 },
        sprite "upgrade_prop_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 70, 70 }, at = { -90, 50 } },
        label "upgrade_prop_name" { text = "", fontSize = 20, size = { 160, 26 }, maxLines = 1, alignment = "Left", at = { 42, 70 } },
        label "upgrade_prop_now_lab" { style = "gold", text = "0", fontSize = 26, pivot = "Right", at = { 36, 38 } },
        label "upgrade_prop_need_lab" { style = "caption", text = "/0", fontSize = 24, pivot = "Left", at = { 38, 38 } },
        sprite "upgrade_slider_bg" { picture = "bar_back", size = { 240, 22 }, at = { 0, 0 } },
        sprite "upgrade_slider_spr" { picture = "bar", size = { 240, 16 }, pivot = "Left", at = { -120, 0 } },
        node "btnUpgrade" { at = { 0, -58 }, component "UIButton" {}, hitArea { 190, 62 },
          component "UISprite_shader" { atlas = "Common_atlas", spriteName = "button_orange", mode = "Sliced", width = 190, height = 62 },
          label "Label" { style = "caption", text = "升 星", fontSize = 27, effectColor = art.glosses.orange[4], at = { 0, 3 } } },
      },
      burst("eff_qh_cg", { -TEXT_X, 170 }, 420, 40),
    },

    panel "SkillInfo" { depth = FRONT + 2, at = { 158, 96 },
      own("skill_info_bg", "frame_xq", { mode = "Simple", size = { 340, 300 }, pivot = "Top", at = { 0, 0 } }),
      label "property_describe" { style = "gold", text = "", fontSize = 22, size = { 300, 62 }, pivot = "Top", alignment = "Left", at = { 0, -26 } },
      label "upgrade_describe" { text = "", fontSize = 19, wrap = 300, pivot = "Top", alignment = "Left", spacingY = 8, at = { 0, -96 } } },
  },
}
