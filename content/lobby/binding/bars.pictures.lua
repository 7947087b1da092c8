-- They fill while the gains of a binding are counted up.

local art = require "art"

local function bar(colours)
  return art.svg(196, 22, art.down("fill", colours) .. art.box(196, 22, 0, 11, 'fill="url(#fill)"') .. '<rect x="8" y="4" width="180" height="5" rx="2.5" fill="#fff" opacity="0.55"/>')
end

return { bind_bet_bar = bar { "#d6ff8a", "#4fc62e", "#23901c" }, bind_vip_bar = bar { "#fff3b0", "#ffc928", "#e0761c" } }
