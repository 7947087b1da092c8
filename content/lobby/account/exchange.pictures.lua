-- The page of the exchange panel: the frame of every dialog, in a picture whose height code may change.

local art = require "art"
local palette = art.palette

return {
  exchange_page = art.svg(160, 160, art.down("water", { "#2a86d8", "#155aa8", "#0b3a7c" })
    .. art.box(160, 160, 2, 30, 'fill="#04152e"')
    .. art.box(160, 160, 5, 27, ('fill="%s"'):format(palette.gold))
    .. art.box(160, 160, 9, 23, 'fill="#7a4a10"')
    .. art.box(160, 160, 11, 21, 'fill="url(#water)"')),
}
