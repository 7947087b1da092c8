local CELL = { 270, 54 }

return panel { depth = 30,
  component "DebugOptionsPanel" { handle = "top/debug_handle", close = "window/dialog/debug_close", window = "window",
    rows = "window/rows", row = "patterns/row", action = "patterns/action", reading = "patterns/reading" },
  anchor "top" { side = "TopLeft", container = "/", iconButton "debug_handle" { icon = "gear", look = "violet", size = 30, at = { 16, -16 } } },
  node "window" { active = false,
    dialog { size = { 940, 560 }, at = { 0, -10 }, title = "调试选项", close = "debug_close" },
    grid "rows" { cell = { 860, 116 }, at = { 0, 160 } },
  },
  node "patterns" { active = false,
    well "row" { size = { 870, 108 },
      label "category" { style = "gold", fontSize = 22, pivot = "Left", at = { -416, 32 } },
      grid "cells" { cell = { CELL[1] + 12, CELL[2] }, columns = 0, at = { -CELL[1] - 12, -18 } },
    },
    button "action" { text = "", look = "blue", size = CELL, fontSize = 21 },
    label "reading" { size = CELL },
  },
}
