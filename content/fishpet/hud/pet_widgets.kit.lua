-- What the aquarium's panels are written with, beyond the common widgets.
local widgets = {}

-- A picture of the aquarium's own atlas: its props as "prop_431", and the icons of its panels.
widgets.tool = named(function(name, spec) return sprite(name, merge({ atlas = "FishPetTools" }, spec)) end)

-- The code counts the screen as 1200 units across. A layer that follows the water is stretched by the first of these,
-- and what stands on it takes the second to get its shape back.
widgets.STRETCHED = { 1280 / 1200, 1 }
widgets.UNSTRETCHED = { 1200 / 1280, 1 }

-- A line of text that stays a moment and fades. The code sets its width by the length of the text.
function widgets.tip(spec)
  return sprite("tip_spr", merge({ picture = "tip", size = { 348, 52 },
    component "AlphaTween" { enabled = false, from = 1, to = 0, delay = 1.6, duration = 0.5 },
    label "tip_lab" { fontSize = 20, color = "#ffffff" } }, spec))
end

-- A round button with one of the aquarium's icons; it takes what `iconButton` does.
widgets.roundButton = named(function(name, spec)
  local fields, size = copy(spec), spec.size or 72
  fields.icon = nil
  return iconButton(name, merge({ widgets.tool "icon" { picture = "icon_" .. spec.icon, size = { size * 0.6, size * 0.6 }, at = { 0, 1 } } }, fields))
end)

-- Swells for a moment when the code plays its tween.
function widgets.throb(scale)
  return component "ScaleTween" { enabled = false, from = { 1, 1, 1 }, to = { scale, scale, 1 }, duration = 0.35,
                                  curve = { keys = { { 0, 0 }, { 0.35, 1 }, { 1, 0 } } } }
end

return widgets
