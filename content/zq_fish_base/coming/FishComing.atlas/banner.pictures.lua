local art = require "art"

local BAND = { { "#071a44", 0 }, { "#0a2558", 0.85 }, { "#12479a", 0.9 }, { "#0a2558", 0.85 }, { "#071a44", 0 } }
local RIM = { { "#ffd24a", 0 }, "#ffd24a", "#fff8d6", "#ffd24a", { "#ffd24a", 0 } }

local pictures = {
  band = art.svg(980, 140, art.across("band", BAND) .. art.across("rim", RIM) .. [[
    <rect y="4" width="980" height="132" fill="url(#band)"/>
    <path d="M0 2H980V6H0ZM0 134H980V138H0Z" fill="url(#rim)"/>
    <path d="M0 11H980V12H0ZM0 128H980V129H0Z" fill="url(#rim)" opacity="0.5"/>]]),
}
for digit = 0, 9 do
  local function figure(paint)
    return ('<text x="23" y="58" text-anchor="middle" font-family="Noto Sans CJK SC, WenQuanYi Micro Hei, sans-serif" font-weight="bold" font-size="66" stroke-linejoin="round" %s>%d</text>'):format(paint, digit)
  end
  pictures[tostring(digit)] = art.svg(46, 68, art.goldGradient .. figure(art.fill 'fill="$bronze" stroke="$bronze" stroke-width="8"')
    .. figure 'fill="url(#gold)" stroke="url(#gold)" stroke-width="2"')
end
return pictures
