local RULES = [[[ffd24a]怎样攒进度[-]
在有财神转盘的房间里，每一炮花掉的金币都会计入抽奖进度。花掉的金币达到所解锁最高炮倍的 2000 倍，进度就到 100%，可以抽奖一次；多出的进度留到下一次，离开房间也不会清零。

[ffd24a]能抽到什么[-]
转盘上有六份金币和三个奖池：小奖、大奖与巨奖。六份金币是所解锁最高炮倍的 10 至 80 倍，3000 倍以上的炮按 3000 倍计算。抽中奖池，就把那个奖池里的金币全部带走。

[ffd24a]奖池从哪里来[-]
所有玩家开炮时，都有一小部分流入三个奖池。奖池被抽走后，从保底数额重新开始累积。]]

return panel { depth = 108, component "UIGivesWay" {},
  backdrop {},
  dialog { size = { 820, 540 }, title = "转盘规则", close = "btn_close",
    well "page" { size = { 740, 420 }, at = { 0, -24 } },
    label "rules" { text = RULES, fontSize = 23, wrap = 690, pivot = "TopLeft", spacingY = 7, at = { -345, 170 } },
  },
}
