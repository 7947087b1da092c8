local PORTRAITS = { "woman01", "woman02", "woman03", "man01", "man02", "man03" }

local function slot(portrait, number)
  local column, row = (number - 1) % 3, (number - 1) // 3
  return well("icon" .. number) { size = { 164, 150 }, at = { (column - 1) * 180, 116 - row * 162 },
    sprite "ring" { picture = "disc_blue", size = { 136, 136 }, at = { 0, -2 } },
    sprite "light_spr" { picture = "card_lit", size = { 164, 150 },
      sprite "ring" { picture = "disc_orange", size = { 136, 136 }, at = { 0, -2 } },
      sprite "tick" { picture = "tick", size = { 44, 44 }, at = { 62, -54 } },
    },
    sprite("ChooseImageSpr" .. number) { atlas = "Portraits", picture = "lw_icon_" .. portrait, size = { 106, 106 }, hit = { 164, 150 } },
  }
end

return panel { depth = 52,
  backdrop {},
  dialog "download_panel" { size = { 640, 510 }, title = "选择头像", close = "exit_go",
    each(PORTRAITS, slot),
    button "btn_confirm" { text = "确 认", at = { 0, -182 } },
  },
}
