local holdem = require "holdem"

local WHITE = "#ffffff"

-- "BtnRule" shows the chart of the hands, and "BtnHelp" the rules.
local ITEMS = { { "BtnMusic", "设 置", "music" }, { "BtnRule", "牌 型", "list" }, { "BtnHelp", "规 则", "help" }, { "BtnQuit", "退 出", "exit", "red" } }

-- The one that folds away is only a picture of the menu.
local function menu(name, unfolds)
  local small, whole = { 1, 0.1, 1 }, { 1, 1, 1 }
  return area(name) { size = { 2, 2 }, at = { -58, -48 }, alpha = 0, active = not unfolds,
    component "ScaleTween" { from = unfolds and small or whole, to = unfolds and whole or small, duration = 0.2, method = "EaseOut", enabled = false },
    component "AlphaTween" { from = unfolds and 0 or 1, to = unfolds and 1 or 0, duration = 0.2, enabled = false },
    sprite "Bg" { picture = "tip", size = { 192, 256 }, pivot = "Top", hit = unfolds },
    each(ITEMS, function(item, i)
      local made = button(item[1]) { text = item[2], icon = item[3], look = item[4] or "blue", size = { 168, 56 }, at = { 0, 22 - 60 * i } }
      for _, part in ipairs(made.components) do
        if part.type == "UIButton" then part.disabledColor = WHITE end
        if part.type == "BoxCollider" then part.enabled = unfolds end
      end
      return made
    end),
  }
end

-- The two lie on each other. Neither changes its look under the pointer, since its menu would too.
local function switch(name, menuName, open)
  return area(name) { size = { 72, 72 }, at = { -48, -48 }, hit = true,
    component "UIButton" { hoverScale = 1, pressedScale = 1, pressedColor = WHITE },
    component "TweenGroup" { target = menuName, resetOnPlay = true }, component "UISingleClick" {},
    sprite "Background" { picture = open and "disc_orange" or "disc_blue", size = { 72, 72 }, active = not open },
    icon "Foreground" { icon = open and "up" or "menu", size = { 42, 42 }, active = not open },
    menu(menuName, open),
  }
end

local CORNER = { 640, 360 }

return panel { depth = holdem.depths.top,
  node "WgtTopBtn" { at = CORNER,
    iconButton "BtnPeipai" { icon = "gear", look = "violet", text = "配牌", size = 64, at = { -212, -44 } },
    iconButton "BtnBBBY" { icon = "shop", look = "orange", text = "充值", size = 64, at = { -132, -44 } },
    switch("BtnSet1", "MenuObj_Ret", false),
    switch("BtnSet", "MenuObj", true),
    texture "HelpTex" { picture = "dzpk_chart", size = { 800, 490 }, at = { -640, -300 }, depth = 40, hit = true, active = false,
      component "UICloseButton" {},
    },
  },
}
