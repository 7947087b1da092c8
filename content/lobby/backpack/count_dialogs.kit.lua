-- What the small dialogs about a number of props are made of.

local parts = {}

-- A prop on a sunken tile, with its name below. `picture` is the name of the sprite, `text` that of the label.
function parts.prop(picture, text, place)
  return node "prop" { at = place,
    well "tile" { size = { 150, 150 } },
    sprite "light" { picture = "glow", size = { 150, 150 }, color = palette.gold, alpha = 0.45 },
    sprite(picture) { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 96, 96 }, at = { 0, -1 } },
    label(text) { style = "gold", text = "", fontSize = 26, size = { 300, 36 }, maxLines = 1, at = { 0, -100 } },
  }
end

-- A number between a button that lowers it and one that raises it.
function parts.stepper(fewer, number, more, place)
  return {
    sprite "field" { picture = "field", size = { 170, 54 }, at = place },
    label(number) { style = "caption", text = "1", fontSize = 28, size = { 150, 40 }, maxLines = 1, at = place },
    iconButton(fewer) { icon = "minus", look = "blue", size = 62, at = offset(place, { -132, 0 }) },
    iconButton(more) { icon = "plus", look = "blue", size = 62, at = offset(place, { 132, 0 }) },
  }
end

return parts
