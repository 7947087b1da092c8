local title = require "title"

return panel { depth = 1, component "LuaWidgetPanel" { code = "ZQ_LoginBgPanel_bytes" },
  title.view "view" { fish = true },
  sprite "shade" { picture = "glow", color = palette.night, alpha = 0.8, size = { 1300, 260 }, at = { 0, -330 } },
  label "publication" { fontSize = 15, color = palette.mist, at = { 0, -324 }, size = { 1000, 62 }, spacingY = 1 },
  label "version" { fontSize = 18, pivot = "TopRight", at = { 626, 350 } },
}
