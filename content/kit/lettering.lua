-- Words as pictures, for where code picks a sprite by its name.

local art = require "art"

local lettering = {}

-- Bold letters with a rim of that thickness. The picture is as large as they need.
local function drawn(text, size, face, edge, rim)
  local width = size // 2 + art.textWidth(size, text)
  local function layer(paint, thickness, drop)
    return art.text(width / 2, size * 1.08 + drop, size, text, ('fill="%s" stroke="%s" stroke-width="%g" stroke-linejoin="round"'):format(paint, paint, thickness))
  end
  return art.svg(width, size * 3 // 2, art.down("face", face)
    .. layer(edge, rim, size / 16) .. layer(edge, rim, 0) .. layer("url(#face)", size / 40, 0))
end

-- In one of the glosses, for titles and cheers.
function lettering.word(text, size, gloss)
  local light, middle, _, edge = table.unpack(art.glosses[gloss])
  return drawn(text, size, { "#fff", light, middle }, edge, size / 5)
end

-- As on a button of that look.
function lettering.caption(text, size, look) return drawn(text, size, { "#fff", palette.foam }, art.glosses[look][4], size / 7) end

-- "lw_com_VIPicon0" to "lw_com_VIPicon15". The margin to either side keeps them clear of a text around them.
function lettering.vipBadges(margin)
  margin = margin or 0
  local badges = {}
  for level = 0, 15 do
    local gloss = art.glosses[level == 0 and "grey" or level < 4 and "blue" or level < 7 and "violet" or "red"]
    badges["lw_com_VIPicon" .. level] = art.svg(104 + 2 * margin, 40, art.goldGradient .. art.down("body", { gloss[2], gloss[3] })
      .. ('<g transform="translate(%d)">'):format(margin) .. art.box(104, 40, 2, 20, 'fill="url(#body)" stroke="url(#gold)" stroke-width="4"')
      .. art.text(52, 29, 25, "VIP" .. level, 'fill="#fff8d6"') .. "</g>")
  end
  return badges
end

return lettering
