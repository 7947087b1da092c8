-- How each gun's bullets and nets look: a light, a middle and a dark colour, and the names of their shapes.

local art = require "art"
local gloss = art.glosses

return {
  { id = 501, colours = { "#fbeaff", "#c27bff", "#6f2fc9" }, bullet = "star", net = "crystal" },
  { id = 1000, colours = { "#fff3b0", "#ffb22b", "#c2560c" }, bullet = "shell", net = "web" },
  { id = 1101, colours = gloss.green, bullet = "arrow", net = "web" },
  { id = 1102, colours = gloss.blue, bullet = "comet", net = "web" },
  { id = 1103, colours = { "#f4faff", "#a9bdd6", "#556b8f" }, bullet = "shell", net = "web" },
  { id = 1104, colours = gloss.orange, bullet = "comet", net = "sun" },
  { id = 1105, colours = { "#ffd3ea", "#ff6fb5", "#c21f72" }, bullet = "star", net = "flower" },
  { id = 1201, colours = gloss.violet, bullet = "crescent", net = "flower" },
  { id = 1202, colours = gloss.red, bullet = "comet", net = "sun" },
  { id = 1203, colours = { "#f0fdff", "#7fe3ff", "#2b8fd8" }, bullet = "arrow", net = "crystal" },
  { id = 1204, colours = { "#fffbe0", "#ffd24a", "#d07a10" }, bullet = "star", net = "sun" },
  { id = 1205, colours = { "#e3b8ff", "#7a3fe0", "#2a1060" }, bullet = "crescent", net = "web" },
  { id = 1206, colours = { "#f4ffc0", "#9cc63a", "#6b5a14" }, bullet = "shell", net = "crystal" },
  { id = 1207, colours = { "#ffc0b0", "#e0202a", "#700a14" }, bullet = "bolt", net = "sun" },
  { id = 1208, colours = { "#d8fff8", "#7a8cff", "#6f2fc9" }, bullet = "comet", net = "flower" },
  { id = 1209, colours = { "#ffffff", "#ffe98f", "#58aee8" }, bullet = "arrow", net = "sun" },
  { id = 1210, colours = { "#fff3b0", "#ff7a2b", "#c21f2a" }, bullet = "star", net = "flower" },
  { id = 1301, colours = { "#e8fbff", "#4cc4ff", "#3a3fe0" }, bullet = "bolt", net = "crystal" },
  { id = 1302, colours = { "#e2fff0", "#3fe8a8", "#0c8f6a" }, bullet = "crescent", net = "flower" },
  { id = 1420, colours = { "#fffbe0", "#ffc62b", "#c21f2a" }, bullet = "comet", net = "sun" },
}
