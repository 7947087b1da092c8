local art = require "art"

-- A path, and for one that is a line, its weight.
local icons = {
  phone = { "M20 8h24a5 5 0 0 1 5 5v38a5 5 0 0 1-5 5H20a5 5 0 0 1-5-5V13a5 5 0 0 1 5-5ZM21 15v28h22V15ZM28 48v3h8v-3Z" },
  key = { "M43 8a14 14 0 1 1-7 26l-5 5v6h-6v6h-6v5H8V45l18-18A14 14 0 0 1 43 8ZM46 16a4.5 4.5 0 1 0 .1 0Z" },
  identity = { "M12 14h40a5 5 0 0 1 5 5v26a5 5 0 0 1-5 5H12a5 5 0 0 1-5-5V19a5 5 0 0 1 5-5ZM22 21a6 6 0 1 0 .1 0ZM13 42h18c0-11-18-11-18 0ZM37 24v4h14v-4ZM37 33v4h14v-4Z" },
}

local pictures = {}
for name, icon in pairs(icons) do pictures["icon_" .. name] = art.icon(table.unpack(icon)) end
return pictures
