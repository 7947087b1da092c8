-- What was in the shell: a pearl that multiplies the price, or foam. Also the small panel and the rules.

local art = require "art"
local fx = require "fx"
local ink = require "ink"
local lettering = require "lettering"
local mermaid = require "mermaid"
local seatGold = require "seat_gold"
local shell = require "shell"
local shells = require "shells"

local SHELL, OPEN, PEARL = { 0, 10 }, { 430, 430 }, 150
local PEARL_AT, MULTIPLE_AT, MONEY_AT = { 0, 62 }, { 320, 80 }, { 0, -236 }

-- Seconds, as the class has them
local VERDICT, SECOND_PEARL, MULTIPLE, FLIES, ARRIVES, FOAM = 0.8, 1.3, 1.55, 3.75, 4, 1.3

local own = spritesOf "MermaidTreasure"
local function effect(name, depth, spec) return node(name)(merge({ component "UIWidget" { depth = depth } }, spec)) end

-- The class gives it the picture of the award.
local function pearl(size) return node "zz" { component "SpriteRenderer" { texture = "eff_zhenzhu_bet_3_png", size = { size, size }, sortingOrder = 1 } } end

local appears = { name = "eff_ZQ_MermaidsTreasurePanel_cx_new", length = 6.5, tracks = {
  track("", "alpha", { { 0, 0 }, { 0.3, 1 } }),
  track("", "scale", { { 0, 1.25, 1.25, 1 }, { 0.35, 1, 1, 1 } }, "OutSine"),
  track("sprTittle", "scale", { { 0, 0, 0, 1 }, { VERDICT, 0, 0, 1 }, { VERDICT + 0.18, 1.3, 1.3, 1 }, { VERDICT + 0.32, 1, 1, 1 } }),
  track("SprNum0", "scale", { { 0, 0, 0, 1 }, { MULTIPLE, 0, 0, 1 }, { MULTIPLE + 0.16, 1.5, 1.5, 1 }, { MULTIPLE + 0.3, 1, 1, 1 }, { FLIES - 0.2, 1, 1, 1 }, { FLIES, 1.25, 1.25, 1 }, { ARRIVES, 0.6, 0.6, 1 } }),
  track("SprNum0", "position", { { 0, MULTIPLE_AT[1], MULTIPLE_AT[2], 0 }, { FLIES, MULTIPLE_AT[1], MULTIPLE_AT[2], 0 }, { ARRIVES, MONEY_AT[1], MONEY_AT[2], 0 } }, "InSine"),
  track("SprNum0", "alpha", { { 0, 1 }, { ARRIVES, 1 }, { ARRIVES + 0.08, 0 } }),
  track("sprNum0/eff_zt", "scale", { { 0, 0, 0, 1 }, { SECOND_PEARL - 0.05, 0, 0, 1 }, { SECOND_PEARL + 0.12, 1.3, 1.3, 1 }, { SECOND_PEARL + 0.3, 1, 1, 1 } }),
  track("money", "scale", { { 0, 1, 1, 1 }, { ARRIVES, 1, 1, 1 }, { ARRIVES + 0.12, 1.25, 1.25, 1 }, { ARRIVES + 0.35, 1, 1, 1 } }),
} }
local goes = { name = "eff_ZQ_MermaidsTreasurePanel_xs_new", tracks = { track("", "alpha", { { 0, 1 }, { 0.4, 0 } }), track("", "scale", { { 0, 1, 1, 1 }, { 0.4, 0.7, 0.7, 1 } }, "InBack") } }

-- It rises out of the shell in a veil of light. If nothing follows, it turns into foam.
local firstPearl = area "eff_zt" { size = { 10, 10 }, at = PEARL_AT, depth = 12,
  playing({ track("zz", "position", { { 0, 0, -60, 0 }, { 0.6, 0, 12, 0 }, { 0.9, 0, 0, 0 } }, "OutSine"), track("zz", "scale", { { 0, 0.3, 0.3, 1 }, { 0.6, 1, 1, 1 }, { FOAM, 1, 1, 1 }, { FOAM + 0.7, 0.2, 0.2, 1 } }),
    track("zz", "alpha", { { 0, 1 }, { FOAM, 1 }, { FOAM + 0.7, 0 } }), track("veil", "alpha", { { 0, 0.4 }, { 0.5, 1 }, { FOAM, 1 }, { FOAM + 0.3, 0 } }) }, "Hold"),
  pearl(PEARL), sprite "veil" { picture = "glow", size = { 330, 330 }, color = "#fff4ff", depth = 14, pulsing(1.2, 0.25) } }

local secondPearl = node "sprNum0" {
  area "eff_zt" { size = { 10, 10 }, at = PEARL_AT, depth = 12, pearl(PEARL * 1.14),
    effect("shine", 11, { fx.after(SECOND_PEARL, fx.sunburst("#ffe9b0", 760)) }), effect("stars", 16, { fx.after(SECOND_PEARL, fx.burst("#ffd6f4", 620)), fx.after(SECOND_PEARL, fx.glitter("#ffe9b0", 220, 200, 12)) }) },
  effect("eff_betNum0", 16, { at = PEARL_AT, fx.after(FOAM, fx.splash("#bfe8ff", 480)), fx.after(FOAM, fx.bubbles(150, 120)), fx.after(FOAM + 0.2, fx.bubbles(190, 90)) }) }

local treasure = panel { depth = 44,
  component "ClipPlayer" { clips = { appears, goes } },
  backdrop {},
  sprite "sea" { picture = "glow", size = { 1700, 1100 }, color = "#2a8ae8", alpha = 0.55, depth = 1 },
  texture "beams" { picture = "level_rays", size = { 1000, 1000 }, at = PEARL_AT, alpha = 0.35, depth = 2, spinning(26) },
  own("sprTittle", "rymj_font_3", { 470, 126 }, { at = { 0, 296 }, depth = 20, keepAspect = true }),
  own("back", "shell_back_0", OPEN, { at = SHELL, depth = 8 }), own("front", "shell_front_0", OPEN, { at = SHELL, depth = 18 }),
  node "leftNode" { firstPearl }, secondPearl,
  area "SprNum0" { size = { 10, 10 }, at = MULTIPLE_AT, depth = 24, node "SprNum1" { own("num_2", "times_2", { 190, 150 }, { depth = 24 }), own("num_3", "times_3", { 190, 150 }, { depth = 24 }) } },
  area "money" { size = { 10, 10 }, at = MONEY_AT, depth = 20, own("plaque", "plaque", { 520, 96 }, { depth = 20 }), own("sign", "sign", { 84, 84 }, { at = { -206, 2 }, depth = 21 }),
    label "labMoney" { style = "gold", text = "0", fontSize = 52, size = { 350, 72 }, maxLines = 1, at = { 34, 1 }, depth = 22 } },
  node "ratioNode" { at = MONEY_AT, sprite "halo" { picture = "glow", size = { 760, 260 }, color = palette.gold, alpha = 0.45, depth = 19, pulsing(1.1, 0.5) },
    effect("eff_ratioNode", 26, { active = false, fx.goldBurst(760), fx.glitter("#ffe08a", 520, 100, 16) }) },
}

local RULES = [[[ffd24a]怎样进店[-]
捉到美人鱼，等她跳完舞、奖金到账，她就会打开贝壳店。店门只开一分钟，最多买一枚贝壳；不买直接关店，不花一分钱。

[ffd24a]贝壳里有什么[-]
每枚贝壳都藏着一颗珍珠，打开才知道成色：
绝世珍珠，得到贝壳价钱的三倍；
稀世珍珠，得到贝壳价钱的两倍；
普通珍珠，十枚里有六枚，遇水化作泡沫，什么也不留下。

[ffd24a]三枚贝壳有什么不同[-]
只有价钱不同，珍珠的成色与价钱无关。价钱按捉到美人鱼时的炮倍计算：珊瑚贝 20 炮，月光贝 60 炮，龙宫贝 150 炮。]]

local rules = panel { depth = 108,
  backdrop {},
  dialog { size = { 840, 620 }, title = "贝壳店规则",
    well "page" { size = { 760, 500 }, at = { 0, -20 } },
    list "ShowView" { size = { 730, 470 }, at = { 0, -20 }, label "rule_text" { text = RULES, fontSize = 23, wrap = 700, pivot = "TopLeft", spacingY = 9, at = { -350, 228 } } },
    closeButton "close_btn" { at = { 402, 292 } },
  },
}

-- Pictures

local framed = ink.framed

local function jewel(colour, extra) return framed(shell.pearl(92, colour, extra), 200, 200) end
local function times(number, gloss) return lettering.word("×" .. number, 100, gloss) end

local back, front = shells.open(merge(shells.KINDS[2], { colour = "#f4c6de", band = "#ffffff", rim = "#fff6fb" })) -- no shell of the shop
local function half(drawing) return framed(ink.at(0, 62, 0, drawing, 1.92), table.unpack(OPEN)) end
local pictures = {
  times_2 = times(2, "violet"), times_3 = times(3, "orange"),
  rymj_font_1 = lettering.word("珍珠化作泡沫", 74, "blue"), rymj_font_2 = lettering.word("稀世珍珠", 84, "violet"), rymj_font_3 = lettering.word("绝世珍珠", 84, "orange"),
  plaque = framed(ink.metal(ink.even "0,-46! 226,-46! 254,-18 254,18 226,46! 0,46!", ink.GOLD) .. ink.solid(ink.even "0,-35! 222,-35! 242,-12 242,12 222,35! 0,35!", "#0f4a86"), 520, 96),
  sign = framed(ink.at(0, 14, 0, back .. ink.at(0, -16, 0, shell.pearl(27, "#fff4ff")) .. front, 0.37), 84, 84),
}
for i, kind in ipairs(shells.KINDS) do -- code shows the one that was bought
  local behind, before = shells.open(kind)
  pictures["shell_back_" .. i - 1], pictures["shell_front_" .. i - 1] = half(behind), half(before)
end

local star = ink.fill(art.starPath(4, 6, 56, 24, 5), "#ffffff", 0.4)

local BADGE_SECONDS = 3.4 -- for which the badge of the catch stands where the sign will

-- The class sets the seats' places in each group; those of a single row are for a wider screen, so they are drawn together.
local function group(y) return { at = { -280, y }, scale = { 0.9, 1 } } end

return {
  ["ZQ_MermaidsTreasurePanel.prefab"] = treasure,
  ["ZQ_MermaidsRulePanel.prefab"] = rules,
  ["ZQ_MakoMermaidsSmallPanel.prefab"] = seatGold(own("shell", "sign", { 84, 84 }), "挑贝壳中…", "part", { signs = group(-220), gold = group(-160), late = BADGE_SECONDS }),
  ["eff_zhenzhu_bet_0.svg"] = jewel("#a9bccb"),
  ["eff_zhenzhu_bet_2.svg"] = jewel("#d9a8ff", star),
  ["eff_zhenzhu_bet_3.svg"] = jewel("#ffcf4a", star),
  ["MermaidTreasure.atlas"] = pictures,
}
