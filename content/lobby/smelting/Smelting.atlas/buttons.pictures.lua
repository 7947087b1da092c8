-- The round buttons of the amount to melt with their spent look, and the frame of a chosen row.

local art = require "art"

local function round(gloss, path)
  local light, _, _, edge = table.unpack(art.glosses[gloss])
  return (art.disc(gloss):gsub("</svg>", ('<path d="%s" fill="none" stroke="%s" stroke-width="15" stroke-linecap="round"/><path d="%s" fill="none" stroke="%s" stroke-width="9" stroke-linecap="round"/></svg>'):format(
    path, edge, path, gloss == "grey" and light or "#fff")))
end

local PLUS, MINUS = "M48 30V64M31 47H65", "M31 47H65"
return {
  chosen = art.svg(64, 64, art.goldGradient .. art.box(64, 64, 3, 18, 'fill="$gold" fill-opacity="0.12" stroke="url(#gold)" stroke-width="5"'), 20),
  ["rlzb_btn_+"] = round("green", PLUS), ["rlzb_btn_+_gray"] = round("grey", PLUS),
  ["rlzb_btn_-"] = round("orange", MINUS), ["rlzb_btn_-_gray"] = round("grey", MINUS),
}
