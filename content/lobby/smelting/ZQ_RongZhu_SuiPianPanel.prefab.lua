local ui = require "smelting_ui"

return panel { depth = 125,
  backdrop {},
  dialog { size = { 1000, 600 }, title = "碎片兑换", close = "btn_Close" },
  well "guns" { size = { 924, 480 }, at = { 0, -20 } },
  ui.cells("Content", { at = { 0, -20 }, size = { 900, 462 }, cell = { 299, 268 }, columns = 3 }),
}
