-- The aquarium's props, each on a grid of 64.
local art = require "art"
local fill = art.fill

local function prop(body) return art.svg(96, 96, '<g transform="scale(1.5)" stroke-linejoin="round" stroke-linecap="round">' .. body .. "</g>") end
local function twinkle(x, y, size) return ('<path d="%s" fill="#fff"/>'):format(art.starPath(x, y, size, size / 4, 4)) end

local FISH = "M45 32C40 22 29 23 24 29L17 24Q20 32 17 40L24 35C29 41 40 42 45 32Z"

local function foodBag(gloss, open)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  local top = open and '<ellipse cx="32" cy="13" rx="17" ry="6" fill="#5e2408" stroke="$edge" stroke-width="2"/><g fill="#f09a48" stroke="#5e2408"><circle cx="24" cy="11" r="3.6"/><circle cx="40" cy="11" r="3.6"/><circle cx="32" cy="9" r="4"/></g>'
    or '<path d="M14 14V6l4.5 2l4.5 -2l4.5 2l4.5 -2l4.5 2l4.5 -2l4.5 2l4.5 -2V14Z" fill="$light" stroke="$edge" stroke-width="2"/>'
  return prop(art.across("bag", { light, middle, middle, dark }) .. fill([[
    <path d="M15 13H49Q56 36 53 55Q32 62 11 55Q8 36 15 13Z" fill="url(#bag)" stroke="$edge" stroke-width="2"/>]] .. top .. [[
    <circle cx="32" cy="37" r="14.5" fill="$cream" stroke="$edge" stroke-width="1.5"/>
    <g transform="translate(7.5 12.5) scale(0.78)"><path d="$fish" fill="$lagoon" stroke="$sea" stroke-width="1.5"/><circle cx="38" cy="30.5" r="1.8" fill="$night"/></g>
    <path d="M17 20Q14 32 14 44" fill="none" stroke="#fff" stroke-width="2.5" opacity="0.5"/>]], { light = light, edge = edge, fish = FISH }))
end

local function jewel(outline, facets, light, middle, dark, edge)
  return prop(art.down("stone", { light, middle, dark }) .. fill([[
    <path d="$outline" fill="url(#stone)" stroke="$edge" stroke-width="2.5"/>
    <path d="$facets" fill="#fff" fill-opacity="0.22" stroke="#fff" stroke-opacity="0.65" stroke-width="1.2"/>]],
    { outline = outline, facets = facets, edge = edge }) .. twinkle(47, 14, 9) .. twinkle(17, 44, 4.5))
end

local pictures = {
  prop_386 = foodBag "orange",
  prop_387 = foodBag "violet",

  prop_431 = prop(art.goldGradient .. art.down("face", { "#17b6c9", "#7ff0e6" }) .. fill([[
    <circle cx="32" cy="34" r="28" fill="#9a5408"/><circle cx="32" cy="31" r="28" fill="url(#gold)" stroke="#a85f0a" stroke-width="1.5"/>
    <circle cx="32" cy="31" r="20.5" fill="url(#face)" stroke="#c27410" stroke-width="1.5"/>
    <g transform="translate(-2 -4) scale(1.1)"><path d="$fish" fill="$cream" stroke="#0b6a7c" stroke-width="1.4"/><circle cx="38" cy="30.5" r="1.7" fill="#0b6a7c"/></g>
    <path d="M9 24A24 24 0 0 1 26 7" fill="none" stroke="#fff" stroke-width="3" opacity="0.8"/>]], { fish = FISH })),
  prop_432 = prop(art.down("star", { "#eaffb0", "#6fe03c", "#23a01c" }) .. fill([[
    <path d="$star" fill="#0c4d12" stroke="#0c4d12" stroke-width="9"/><path d="$star" fill="url(#star)" stroke="url(#star)" stroke-width="5"/>
    <path d="M22 29h-6v12h6m-6 -6h5M27 29l9 12m0 -12l-9 12M42 41V29h3a3.6 3.6 0 0 1 0 7.2h-3" fill="none" stroke="#0c4d12" stroke-width="5.5"/>
    <path d="M22 29h-6v12h6m-6 -6h5M27 29l9 12m0 -12l-9 12M42 41V29h3a3.6 3.6 0 0 1 0 7.2h-3" fill="none" stroke="#fff" stroke-width="2.6"/>]],
    { star = art.starPath(32, 34, 27, 15, 5) })),
  prop_291 = prop(art.down("heart", { "#ffb0c4", "#ff4f7d", "#d81f56" }) .. [[
    <path d="M32 57C6 39 2 24 9 15C16 6 28 9 32 18C36 9 48 6 55 15C62 24 58 39 32 57Z" fill="url(#heart)" stroke="#7a0c30" stroke-width="2.5"/>
    <path d="M12 24Q13 15 21 15" fill="none" stroke="#fff" stroke-width="3.5" opacity="0.8"/>]]),

  prop_411 = prop(art.down("shell", { "#fff0e6", "#ffb0a0", "#f07f86" }) .. [[
    <path d="M22 50L19 58H45L42 50Z" fill="#f5928c" stroke="#8a3040" stroke-width="2"/>
    <path d="M26 53C4 42 0 26 10 22C10 12 20 8 25 11C28 5 36 5 39 11C44 8 54 12 54 22C64 26 60 42 38 53Z" fill="url(#shell)" stroke="#8a3040" stroke-width="2.2"/>
    <path d="M28 50L11 23M30 50L25 12M34 50L39 12M36 50L53 23" stroke="#c9566a" stroke-width="1.8" opacity="0.7"/>]]),
  prop_412 = prop('<radialGradient id="pearl" cx="0.38" cy="0.32" r="0.75"><stop stop-color="#fff"/><stop offset="0.55" stop-color="#f6e6f6"/><stop offset="1" stop-color="#a99ad8"/></radialGradient>' .. [[
    <path d="M5 42Q32 34 59 42Q54 59 32 59Q10 59 5 42Z" fill="#a66fe0" stroke="#4a2488" stroke-width="2"/>
    <circle cx="32" cy="29" r="21" fill="url(#pearl)" stroke="#6a5aa8" stroke-width="2"/><ellipse cx="25" cy="20" rx="6" ry="4.5" fill="#fff"/>]] .. twinkle(52, 12, 8)),
  prop_413 = prop(art.down("arms", { "#ffc05c", "#f5622a" }) .. fill([[
    <g transform="rotate(12 32 34)"><path d="$star" fill="#8a2a08" stroke="#8a2a08" stroke-width="11"/><path d="$star" fill="url(#arms)" stroke="url(#arms)" stroke-width="7"/>
    <path d="M32 14V34M13 28L32 34L51 28M20 50L32 34L44 50" fill="none" stroke="#fff3c9" stroke-width="3" stroke-dasharray="0.1 6"/></g>]],
    { star = art.starPath(32, 34, 25, 10, 5) })),
  prop_414 = prop([[<g fill="none"><path d="M32 58V40Q32 32 20 28Q13 24 13 14M20 28Q25 22 24 9M32 42Q44 38 46 28Q53 24 54 16M46 28Q39 22 40 10M32 50Q20 50 12 40" stroke="#7a1024" stroke-width="10"/>
    <path d="M32 58V40Q32 32 20 28Q13 24 13 14M20 28Q25 22 24 9M32 42Q44 38 46 28Q53 24 54 16M46 28Q39 22 40 10M32 50Q20 50 12 40" stroke="#f5485a" stroke-width="6"/>
    <path d="M31 56V41M12 20V14M23 18V9M39 16V10M53 20V16" stroke="#ffb0a8" stroke-width="2"/></g>]]),
  prop_415 = prop(art.across("conch", { "#fff6e0", "#f0c488" }) .. [[
    <path d="M57 7L52 24Q60 36 46 48Q30 58 6 58Q10 44 12 32Q20 12 38 14Z" fill="url(#conch)" stroke="#7a4a1c" stroke-width="2.2"/>
    <path d="M38 14Q48 16 52 24M46 11Q52 13 54 17M26 17Q46 22 53 38" fill="none" stroke="#b8783a" stroke-width="2"/>
    <path d="M9 55Q14 32 28 31Q42 34 42 46Q28 55 9 55Z" fill="#ff9aa8" stroke="#a8485a" stroke-width="1.8"/><path d="M17 50Q22 38 30 38Q35 41 34 45Z" fill="#c2506e"/>]]),

  prop_433 = jewel("M32 5C48 5 55 20 55 33S46 59 32 59S9 46 9 33S16 5 32 5Z", "M38 15A18 18 0 1 0 46 42A15 15 0 0 1 38 15Z", "#ffffff", "#c9d6ff", "#8f8fe6", "#46468f"),
  prop_434 = jewel("M32 4L56 18V46L32 60L8 46V18Z", "M32 17L45 25V39L32 47L19 39V25ZM32 4V17M56 18L45 25M56 46L45 39M32 60V47M8 46L19 39M8 18L19 25", "#8fd8ff", "#2470f0", "#1436b0", "#0a1a5e"),
  prop_435 = jewel("M21 5H43L53 15V49L43 59H21L11 49V15Z", "M22 17H42V47H22ZM21 5L22 17L11 15M43 5L42 17L53 15M53 49L42 47L43 59M11 49L22 47L21 59", "#b0ffc9", "#1fcf72", "#0a8a4c", "#064428"),
  prop_436 = jewel(art.starPath(32, 33, 30, 17, 6), art.starPath(32, 33, 16, 9, 6), "#c9ffff", "#9a6bff", "#ff5fc4", "#3a1478"),
}

-- The bag that is shaken over the water, closed and open.
for id, gloss in pairs { [386] = "orange", [387] = "violet" } do
  pictures["prop_" .. id .. "_c"] = foodBag(gloss)
  pictures["prop_" .. id .. "_o"] = foodBag(gloss, true)
end
return pictures
