-- The portraits of the players, and the badges of the VIP levels.

local art = require "art"

local pictures = {}
for name, portrait in pairs(require "portraits") do
  pictures["lw_icon_" .. name] = art.svg(96, 96, art.down("sky", portrait.sky) .. '<clipPath id="disc"><circle cx="48" cy="48" r="47"/></clipPath><g clip-path="url(#disc)">'
    .. '<circle cx="48" cy="48" r="48" fill="url(#sky)"/>' .. portrait.figure .. "</g>")
end
return merge(pictures, require("lettering").vipBadges())
