-- Gold and gems where an award shows them large.

local art = require "art"
local shop = require "shop_kit"

local function pile(piece, width, height)
  local scale = height / 170
  return art.svg(width, height, ('<g transform="translate(%g 0) scale(%g)">%s</g>'):format((width - 200 * scale) / 2, scale, shop.treasure(piece, 2)))
end

return { prop_0_new = pile(art.coin, 260, 178), prop_1_new = pile(art.gem, 161, 109) }
