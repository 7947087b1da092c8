-- Words as pictures, for where code picks a sprite by its name.

local art = require "art"

local lettering = {}

-- Bold letters with a rim, in one of the glosses. The picture is as large as they need.
function lettering.word(text, size, gloss)
  local light, middle, _, edge = table.unpack(art.glosses[gloss])
  local width = size // 2
  for _, letter in utf8.codes(text) do width = width + (letter < 0x2000 and size * 2 // 3 or size) end
  local function layer(paint, thickness, drop)
    return art.text(width / 2, size * 1.08 + drop, size, text, ('fill="%s" stroke="%s" stroke-width="%g" stroke-linejoin="round"'):format(paint, paint, thickness))
  end
  return art.svg(width, size * 3 // 2, art.down("face", { "#fff", light, middle })
    .. layer(edge, size / 5, size / 16) .. layer(edge, size / 5, 0) .. layer("url(#face)", size / 40, 0))
end

-- "lw_com_VIPicon0" to "lw_com_VIPicon15".
function lettering.vipBadges()
  local badges = {}
  for level = 0, 15 do
    local gloss = art.glosses[level == 0 and "grey" or level < 4 and "blue" or level < 7 and "violet" or "red"]
    badges["lw_com_VIPicon" .. level] = art.svg(104, 40, art.goldGradient .. art.down("body", { gloss[2], gloss[3] })
      .. art.box(104, 40, 2, 20, 'fill="url(#body)" stroke="url(#gold)" stroke-width="4"')
      .. ('<text x="52" y="29" text-anchor="middle" font-family="sans-serif" font-size="24" font-weight="bold" fill="#fff8d6">VIP%d</text>'):format(level))
  end
  return badges
end

return lettering
