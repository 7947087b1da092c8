return panel { depth = 16,
  sprite "changeBtn" { picture = "disc_blue", size = { 52, 52 }, at = { 204, 322 }, hit = true, icon "icon" { icon = "refresh", size = { 32, 32 } } },
}
