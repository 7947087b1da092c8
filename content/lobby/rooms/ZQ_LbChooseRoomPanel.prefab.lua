local SERVER, TABLE, GAP = { 236, 86 }, { 180, 150 }, 3
local SERVERS, TABLES = { 244, 468 }, { 4 * (TABLE[1] + 2 * GAP), 468 }
local SEATS = { { -66, 34 }, { 66, 34 }, { -66, -8 }, { 66, -8 } }

local function own(name, picture, spec) return sprite(name, merge({ atlas = "RoomChoice", picture = picture, mode = "Simple" }, spec)) end

-- The server's number stands in the gap of its name, so the three share one place.
local function wording(nameLabel, suffix, style)
  local left = 16 - SERVER[1] / 2
  return label(nameLabel) { style = style, text = "碧波雅座  区", fontSize = 26, spacingX = 4, pivot = "Left", at = { left, 17 },
    label("server_lab" .. suffix) { style = style, text = "1", fontSize = 26, at = { 128, 0 } },
    label(suffix == 0 and "mingun_lab" or "mingun_lab1") { fontSize = 19, pivot = "Left", at = { 0, -36 } },
  }
end

local serverRow = card "serverInfo" { size = SERVER, hit = true, component "UIButton" { hoverScale = 1.02 },
  wording("server_no_choose_spr", 0, "caption"),
  sprite "server_choose_spr" { picture = "card_lit", size = SERVER, wording("server_lab", 1, "gold") },
  own("state_spr", "lw_chooseroom_busy01", { size = { 60, 28 }, at = { 74, -19 } }),
}

local tableCard = card "roomInfo" { size = TABLE, hit = true, component "UIButton" { hoverScale = 1.02 },
  own("table", "table", { size = { 96, 72 }, at = { 0, 12 } }),
  label "room_lab" { style = "title", text = "1", fontSize = 32, at = { 0, 14 } },
  node "bar_spr" { each(SEATS, function(place, seat) return own("spr" .. seat, "lw_chooseroom_bar01", { size = { 36, 36 }, at = place }) end) },
  each(SEATS, function(place, seat) return own("bar_spr" .. seat, "lw_chooseroom_bar02", { size = { 36, 36 }, at = place }) end),
  label "person_num_lab" { style = "dim", text = "人数", at = { -24, -50 } },
  label "person_lab" { style = "gold", text = "0/4", fontSize = 22, at = { 24, -50 } },
  node "vipObj" { at = { 0, 58 },
    node "vip_logo" {
      sprite "tag" { picture = "button_violet", size = { 152, 60 }, scale = 0.5 },
      label "vip" { style = "gold", text = "VIP", fontSize = 18, at = { -9, 2 } },
      label "vip_lv_num" { style = "gold", text = "1", fontSize = 18, pivot = "Left", at = { 8, 2 } },
    },
  },
}

return panel { depth = 40,
  backdrop {},
  dialog { size = { 1090, 600 }, at = { 0, -14 }, title = "选择座位", close = "close_btn" },
  well "servers" { size = { SERVERS[1] + 12, SERVERS[2] + 12 }, at = { -386, -32 },
    list "serverShowPanel" { size = SERVERS, contentPivot = "Top",
      grid "serverGrid" { cell = { SERVER[1], SERVER[2] + 6 }, sorting = "Alphabetic", at = { 0, (SERVERS[2] - SERVER[2]) / 2 }, serverRow },
    },
  },
  well "tables" { size = { TABLES[1] + 12, TABLES[2] + 12 }, at = { 136, -32 },
    list "roomShowPanel" { size = TABLES,
      node "roomTable" { at = { -TABLES[1] / 2, TABLES[2] / 2 }, component "UITable" { columns = 4, padding = { GAP, GAP } }, tableCard },
    },
  },
}
