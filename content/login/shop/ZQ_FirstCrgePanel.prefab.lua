return panel { depth = 60,
  backdrop "mask" {},
  dialog "popup" { size = { 600, 420 }, title = "首充礼包", close = "close_btn",
    button "confirm_btn" { text = "1元购买", captionName = "btn_lab", look = "orange", size = { 230, 68 }, at = { 0, -134 } } },
  each({ 0, 1 }, function(i)
    return propSlot("singleGoods" .. i) { size = 150, iconName = ("goods%d_spr"):format(i), countName = ("goods_num%d_lab"):format(i), at = { i * 200 - 100, 30 } }
  end),
}
