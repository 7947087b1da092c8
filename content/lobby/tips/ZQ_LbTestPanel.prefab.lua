return panel { depth = 100,
  backdrop {},
  dialog { size = { 760, 480 }, title = "测 试", close = "btnClose", well "content" { size = { 680, 360 }, at = { 0, -18 } } },
}
