-- The page of the exchange panel. It looks like the frame of every dialog, as a picture of its own whose height code changes.

local art = require "art"
local box = art.box

return {
  exchange_page = art.svg(192, 192, art.goldGradient .. art.down("water", { "#1d66c6", art.palette.sea, art.palette.deep })
    .. box(192, 192, 1, 34, 'fill="$bronze"') .. box(192, 192, 3, 34, 'fill="url(#gold)"')
    .. box(192, 192, 9, 34, 'fill="$bronze"') .. box(192, 192, 10, 34, 'fill="url(#water)"')
    .. box(192, 192, 12, 34, 'fill="none" stroke="$foam" stroke-opacity="0.45" stroke-width="1.5"')),
}
