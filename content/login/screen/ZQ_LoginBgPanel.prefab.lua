local title = require "title"

return panel { depth = 1, component "LuaWidgetPanel" { code = "ZQ_LoginBgPanel_bytes" },
  title.view "view" { fish = true },
  title.smallPrint "publication",
  label "version" { fontSize = 18, pivot = "TopRight", at = { 626, 350 } },
}
