local WIDTH = 680

return panel { depth = 60,
  backdrop {},
  dialog { size = { 820, 560 }, at = { 0, -10 }, title = "游戏公告", close = "close_btn",
    well "paper" { size = { 750, 460 }, at = { 0, -12 } },
    node "page" { at = { 0, -12 },
      list "noticeShowPanel" { size = { 730, 440 }, contentPivot = "Top",
        node "noticeTable" { at = { -WIDTH / 2, 218 }, component "UITable" { columns = 1, padding = { 0, 4 } },
          node "noticeInfo" {
            label "title_lab" { style = "gold" },
            sprite "split_spr" { picture = "rule", size = { WIDTH, 4 }, at = { 0, 26 } },
            label "content_lab" { wrap = WIDTH - 40, fontSize = 22, spacingY = 8, pivot = "TopLeft", at = { 20 - WIDTH / 2, -30 } },
            label "time_lab" { style = "dim", fontSize = 18, pivot = "TopRight", at = { WIDTH / 2 - 20, -80 } },
          },
        },
      },
    },
  },
}
