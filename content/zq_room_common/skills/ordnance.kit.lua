-- What can be thrown: its metal, the colour of its blast, how far that reaches, and the seconds from throw to blast.

local ordnance = { NUKE = 368 }

ordnance.warheads = {
  { id = 606, metal = { "#ffd9a8", "#d98a3d", "#8a4a18", "#3a1a05" }, colour = "#ff9a3d", reach = 4.5, flight = 1.2 },
  { id = 607, metal = { "#ffffff", "#c3d2e6", "#6c7f9f", "#1b2742" }, colour = "#9fd0ff", reach = 5.5, flight = 1.2 },
  { id = 608, metal = { "#fff6c4", "#f7c440", "#b8700f", "#4d2503" }, colour = "#ffd24a", reach = 7, flight = 1.9 },
  { id = 605, metal = { "#ffffff", "#bdefff", "#58aee8", "#17508f" }, colour = "#d79bff", reach = 8, flight = 1.2 },
}
ordnance.nuke = { id = ordnance.NUKE, metal = { "#a9bcd4", "#4a5d7c", "#1b2540", "#04122e" }, colour = "#ff6a3a", reach = 12, flight = 1.4 }
ordnance.all = { ordnance.nuke, table.unpack(ordnance.warheads) }

return ordnance
