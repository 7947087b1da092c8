-- What the pages of the welfare centre are laid out with.

local welfare = {}

-- The room for a page beside the column of tabs.
welfare.PAGE = { x = 92, y = -18, width = 972, height = 560 }

-- What the piggy bank says on its page and on its own panel.
welfare.PIGGY_TIPS = { [0] = "今天已经敲过储蓄罐了，明天再来吧！", "多多捕鱼，储蓄罐会越来越满哦！", "储蓄罐已经沉甸甸的了，快敲碎它吧！" }

-- The root of a page that is a panel of its own, over the centre's.
function welfare.page(depth)
  return function(content)
    return panel { depth = depth, clipRegion = { 0, 0, welfare.PAGE.width, welfare.PAGE.height }, at = { welfare.PAGE.x, welfare.PAGE.y }, content }
  end
end

-- The parts of a tab in the centre's column. `dot` names its red dot, which the centre hides by itself.
function welfare.tab(picture, text, dot, isDotHidden)
  return {
    component "UIButton" {},
    sprite "no_touch_spr" { atlas = "Welfare", picture = "hd_anniu2", mode = "Simple", size = { 190, 80 } },
    sprite "touch_spr" { atlas = "Welfare", picture = "hd_anniu_p", mode = "Simple", size = { 210, 84 }, at = { 6, 0 }, active = false },
    sprite "picture" { atlas = "Welfare", picture = "welfare_tab_" .. picture, mode = "Simple", size = { 52, 52 }, at = { -64, 1 } },
    label "text" { style = "caption", text = text, fontSize = 26, pivot = "Left", at = { -34, 1 } },
    badge(dot) { size = { 24, 24 }, at = { 84, 30 }, active = not isDotHidden },
  }
end

-- The button of a row, which claims an award or leads to where it is earned, and the mark that takes its place.
function welfare.claim(x)
  return {
    area "receive_btn" { size = { 148, 58 }, hit = true, at = { x, 0 },
      component "UIButton" {},
      sprite "receive_spr" { picture = "lw_login_btn_02", size = { 148, 58 } },
      label "receive_text_spr" { style = "caption", text = "去完成", fontSize = 24, at = { 0, 3 } },
    },
    sprite "finish_spr" { atlas = "Welfare", picture = "welfare_done", mode = "Simple", size = { 112, 78 }, at = { x, 0 }, active = false },
    sprite "light" { picture = "glow", size = { 180, 90 }, at = { x, 0 }, active = false },
  }
end

-- An award's picture and its count, with the arrow of a bonus.
function welfare.award(icon, count, arrow, x, more)
  return {
    sprite("slot_" .. icon) { picture = "well", size = { 74, 74 }, at = { x, 0 } },
    sprite(icon) { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 50, 50 }, at = { x, 8 } },
    more,
    label(count) { style = "gold", text = "0", fontSize = 18, at = { x, -24 } },
    sprite(arrow) { atlas = "Welfare", picture = "welfare_up", mode = "Simple", size = { 22, 24 }, at = { x + 30, 24 } },
  }
end

-- A bar whose length is its sprite's width, with its text.
function welfare.bar(name, text, back, width, x, y)
  return {
    sprite(back) { picture = "bar_back", size = { width + 6, 24 }, at = { x, y } },
    sprite(name) { picture = "bar", size = { width, 18 }, pivot = "Left", at = { x - width / 2, y } },
    label(text) { text = "0/0", fontSize = 18, bold = true, effect = "Outline", effectColor = palette.night, effectDistance = { 2, 2 }, at = { x, y } },
  }
end

return welfare
