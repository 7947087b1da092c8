local WIDTH = 660

local entry = node "noticeInfo" {
  sprite "split_spr" { picture = "rule", size = { WIDTH, 4 }, pivot = "TopLeft" },
  label "title_lab" { style = "gold", size = { WIDTH, 54 }, maxLines = 1, pivot = "TopLeft", at = { 0, -8 } },
  label "content_lab" { wrap = WIDTH, spacingY = 8, pivot = "TopLeft" },
}

return panel { depth = 50,
  backdrop {},
  dialog { size = { 800, 600 }, title = "公 告", close = "close_btn" },
  well "notices" { size = { 720, 490 }, at = { 0, -16 },
    list "noticeShowPanel" { size = { 700, 470 }, at = { 0, -3 },
      node "noticeTable" { at = { -WIDTH / 2, 235 }, component "UITable" { columns = 1, padding = { 0, 9 } }, entry } },
  },
}
