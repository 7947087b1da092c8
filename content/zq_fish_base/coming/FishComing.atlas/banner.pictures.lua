local art = require "art"

local BAND = { { "#071a44", 0 }, { "#0a2558", 0.85 }, { "#12479a", 0.9 }, { "#0a2558", 0.85 }, { "#071a44", 0 } }
local RIM = { { "#ffd24a", 0 }, "#ffd24a", "#fff8d6", "#ffd24a", { "#ffd24a", 0 } }

local pictures = {
  band = art.svg(980, 140, art.across("band", BAND) .. art.across("rim", RIM) .. [[
    <rect y="4" width="980" height="132" fill="url(#band)"/>
    <path d="M0 2H980V6H0ZM0 134H980V138H0Z" fill="url(#rim)"/>
    <path d="M0 11H980V12H0ZM0 128H980V129H0Z" fill="url(#rim)" opacity="0.5"/>]]),
}

local function golden(text, width, height, fontSize)
  local function layer(colour, rim)
    return art.text(width / 2, height / 2 + fontSize * 0.365, fontSize, text, ('fill="%s" stroke="%s" stroke-width="%g" stroke-linejoin="round"'):format(colour, colour, rim))
  end
  return art.svg(width, height, art.goldGradient .. layer("$bronze", fontSize // 8) .. layer("url(#gold)", fontSize / 33))
end

for digit = 0, 9 do pictures[tostring(digit)] = golden(digit, 46, 68, 66) end
-- The fish that a room may call special.
for id, name in pairs { [28] = "大白鲨", [49] = "黄金鲨", [50] = "虎鲸", [51] = "金龙" } do
  pictures[("spefish_%d_name"):format(id)] = golden(name, 110, 44, 32)
end
return pictures
