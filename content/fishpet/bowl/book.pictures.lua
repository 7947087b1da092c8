-- The open book, and its cards: one for what hasn't been collected, and one for each quality.
local art = require "art"

local pictures = {
  fp_book = art.svg(960, 640, art.goldGradient .. art.down("cover", { "#1d66c6", palette.deep })
    .. art.across("pages", { "#f7e6bd", "#fffaf0", "#fff6df", "#fff6df", "#f7e6bd", "#d9b97f", "#f7e6bd", "#fff6df", "#fff6df", "#fffaf0", "#f7e6bd" })
    .. art.box(960, 640, 2, 30, 'fill="url(#gold)" stroke="$bronze" stroke-width="3"') .. art.box(960, 640, 9, 30, 'fill="url(#cover)" stroke="$bronze" stroke-width="1.5"') .. [[
    <path d="M24 36H936V618Q700 604 480 622Q260 604 24 618Z" fill="#d9bf8c" stroke="#8a6a34" stroke-width="2"/>
    <path d="M32 26Q280 10 480 34Q680 10 928 26V608Q690 592 480 614Q270 592 32 608Z" fill="url(#pages)" stroke="#b8945a" stroke-width="2"/>
    <path d="M480 34V614" stroke="#a8844a" stroke-width="2"/>]]),
}

local CARDS = { [0] = { "#ecd9b0", "#dcbf8c", "#b8945a" }, { "#c9f7e0", "#5fd0a8", "#2a9a70" }, { "#c9ecff", "#5fb0f5", "#2470d0" },
                { "#ecd6ff", "#b58af5", "#7a3fc9" }, { "#fff3b8", "#ffb347", "#e06a14" } }
for quality, colours in pairs(CARDS) do
  local light, middle, rim = table.unpack(colours)
  pictures["fp_fishtype_tex" .. quality] = art.svg(196, 226, art.down("water", { light, middle }) .. art.fill([[
    <rect x="2" y="2" width="192" height="222" rx="16" fill="url(#water)" stroke="$rim" stroke-width="4"/>
    <g fill="none" stroke="#fff" stroke-width="2" opacity="0.6"><circle cx="168" cy="28" r="9"/><circle cx="152" cy="46" r="5"/><circle cx="26" cy="128" r="6"/></g>
    <path d="M4 160Q52 146 98 158T192 154V208Q192 222 178 222H18Q4 222 4 208Z" fill="#fffaf0" opacity="0.92"/>]], { rim = rim }))
end
return pictures
