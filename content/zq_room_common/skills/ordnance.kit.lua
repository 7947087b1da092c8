-- What can be thrown: the colour of its blast, how far that reaches, and the seconds from throw to blast.

local ordnance = { NUKE = 368 }

ordnance.warheads = {
  { id = 606, colour = "#ff9a3d", reach = 4.5, flight = 1.2 },
  { id = 607, colour = "#9fd0ff", reach = 5.5, flight = 1.2 },
  { id = 608, colour = "#ffd24a", reach = 7, flight = 1.9 },
  { id = 605, colour = "#d79bff", reach = 8, flight = 1.2 },
}
ordnance.nuke = { id = ordnance.NUKE, colour = "#ff6a3a", reach = 12, flight = 1.4 }
ordnance.all = { ordnance.nuke, table.unpack(ordnance.warheads) }

return ordnance
