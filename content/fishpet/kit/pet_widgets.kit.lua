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

-- A picture of the dialogs' atlas, and one of a kind of pet.
widgets.part = named(function(name, spec) return sprite(name, merge({ atlas = "FishPetPanels" }, spec)) end)
widgets.fish = named(function(name, spec) return sprite(name, merge({ atlas = "FishPets", picture = "taskFish_150", mode = "Simple" }, spec)) end)

-- Dark letters for a light ground.
widgets.ink = named(function(name, spec) return label(name, merge({ color = palette.bronze, effect = "None", bold = true, fontSize = 20 }, spec)) end)

-- A tab whose two looks the code switches. text; at.
widgets.tab = named(function(name, spec)
  local size = { 170, 54 }
  local function look(lookName, picture) return sprite(lookName) { picture = picture, size = size, label "Label" { style = "caption", text = spec.text } } end
  return node(name) { at = spec.at, component "UIButton" {}, hitArea(size), look("spr_0", "tab"), look("spr_1", "tab_lit") }
end)

-- The two buttons of a paged list, `reach` to either side of a place, and its page number at another.
function widgets.pager(middle, reach, numberPlace)
  return {
    iconButton "left_btn" { icon = "left", look = "orange", size = 64, at = offset(middle, { -reach, 0 }) },
    iconButton "right_btn" { icon = "right", look = "orange", size = 64, at = offset(middle, { reach, 0 }) },
    numberPlace and label "page_lab" { style = "caption", fontSize = 22, text = "1/1", at = numberPlace },
  }
end

-- An arrow that nods toward something on its right. The code gives it its way.
function widgets.pointer()
  return widgets.part "arrow_spr" { picture = "pointer", size = { 72, 60 }, depth = 2,
    component "PositionTween" { duration = 0.4, style = "PingPong", method = "EaseInOut" } }
end

-- A text in a box that the code fits to it. It grows upward from its place. The text ends with an empty line.
function widgets.boxedTip(name, boxName)
  return label(name) { fontSize = 18, pivot = "BottomLeft", depth = 6, widgets.part(boxName) { picture = "note", pivot = "BottomLeft", at = { -8, 9 }, depth = 5 } }
end

-- The fish money that the player has, on a dialog that covers the counters.
function widgets.purse(place)
  return sprite "purse" { picture = "pill", size = { 150, 36 }, at = place,
    label "caption" { text = "拥有", fontSize = 20, at = { -112, 0 } },
    widgets.tool "coin" { picture = "prop_431", size = { 42, 42 }, at = { -64, 0 } },
    label "own_money_lab" { style = "gold", fontSize = 24, size = { 100, 34 }, maxLines = 1, at = { 10, 0 } },
  }
end

-- Golden rays that turn behind an award.
function widgets.rays(size, place)
  return widgets.part "rays" { picture = "rays", size = { size, size }, at = place, spinning(14) }
end

-- A burst of sparks; the fields may make it something else.
function widgets.sparks(colour, count, fields)
  return component("ParticleSystem", merge({ atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = colour, sortingOrder = 3,
    duration = 0.2, bursts = { { 0, count } }, speed = { 60, 170 }, drag = 3, life = { 0.35, 0.7 }, size = { 14, 30 }, spin = { -180, 180 },
    alphaOverLife = { 1, 1, 0 } }, fields))
end

-- A player's portrait in a ring, over the face that shows until it has come.
function widgets.portrait(size, place)
  return {
    sprite "portrait_back" { picture = "round", color = palette.sea, size = { size, size }, at = place, icon "nobody" { icon = "user", size = { size * 0.7, size * 0.7 } } },
    texture "portrait_tex" { size = { size - 4, size - 4 }, at = place },
    widgets.part "portrait_frame" { picture = "portrait_frame", size = { size + 4, size + 4 }, at = place },
  }
end

return widgets
