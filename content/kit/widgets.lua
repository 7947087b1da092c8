-- The widgets that panels are written with, in the game's look. Each takes a node's properties, components and children,
-- the members that are listed with it, and any field of its main component. Places count from the middle, y upward;
-- what is written later is in front.

local art = require "art"
palette = art.palette

local UI_LAYER = 5
local WHOLE_SCREEN = { 6000, 3000 }

-- Removes the named members from `fields` and returns them.
local function take(fields, ...)
  local values = {}
  for i, key in ipairs { ... } do values[i], fields[key] = fields[key], nil end
  return table.unpack(values, 1, select("#", ...))
end

-- The maker of a widget: `build(fields)` returns the components and children that come before the given ones.
local function widget(build)
  return named(function(name, spec)
    local ofNode, fields = splitSpec(spec)
    local own = build(fields)
    return node(merge({ name = name }, { own }, ofNode))
  end)
end

local function refuseOthers(fields)
  if next(fields) then error("this widget has no '" .. next(fields) .. "'", 0) end
end

-- Makes its object take presses.
function hitArea(size, pivot)
  pivot = pivot or "Center"
  local x = pivot:find "Left" and 0.5 or pivot:find "Right" and -0.5 or 0
  local y = pivot:find "Bottom" and 0.5 or pivot:find "Top" and -0.5 or 0
  return component "BoxCollider" { size = { size[1], size[2], 0 }, center = { size[1] * x, size[2] * y, 0 } }
end

-- The same between these places.
function hitBetween(left, bottom, right, top)
  return component "BoxCollider" { size = { right - left, top - bottom, 0 }, center = { (left + right) / 2, (bottom + top) / 2, 0 } }
end

-- What all rectangles take: size = {width, height}; alpha; hit = true, or the size of another hit area.
local function rectangle(class, fields)
  local size, alpha, hit = take(fields, "size", "alpha", "hit")
  if size then fields.width, fields.height = math.floor(size[1]), math.floor(size[2]) end
  if alpha then fields.color = ("%s%02x"):format((fields.color or "#ffffff"):sub(1, 7), math.floor(alpha * 255 + 0.5)) end
  return { component(class, fields), hit and hitArea(hit == true and size or hit, fields.pivot) }
end

-- An invisible rectangle: a hit area, or a group that can fade.
area = widget(function(fields) return rectangle("UIWidget", fields) end)

-- picture: a name in the common atlas, or in `atlas`. One that has a border is stretched between its borders.
local function spriteParts(fields)
  local picture, atlas = take(fields, "picture", "atlas")
  return rectangle("UISprite", merge({ atlas = (atlas or "Common") .. "_atlas", spriteName = picture, mode = "Sliced" }, fields))
end
sprite = widget(spriteParts)

-- For a panel that has an atlas to itself: `local own = spritesOf "WheelGame"`, and then `own(name, picture, size, spec)`.
function spritesOf(atlas)
  return function(name, picture, size, spec) return sprite(name, merge({ atlas = atlas, picture = picture, size = size, mode = "Simple" }, spec)) end
end

-- picture: a file of its own.
texture = widget(function(fields)
  local picture = take(fields, "picture")
  return rectangle("UITexture", merge({ texture = picture and picture .. "_png" }, fields))
end)

local function outlined(fontSize, top, bottom, rim)
  return { fontSize = fontSize, bold = true, gradient = true, gradientTop = top, gradientBottom = bottom,
           effect = "Outline", effectColor = rim, effectDistance = { 2, 2 } }
end

local textStyles = {
  body = { fontSize = 24, color = palette.foam, effect = "Shadow", effectColor = palette.night .. "b0" },
  dim = { fontSize = 20, color = "#b4d6f5", effect = "Shadow", effectColor = palette.night .. "b0" },
  caption = outlined(24, "#ffffff", palette.foam, palette.night),
  gold = outlined(28, palette.cream, palette.gold, palette.bronze),
  title = outlined(34, "#ffffff", palette.gold, palette.deep),
}

-- style: body, dim, caption, gold or title. With a size the text wraps and shrinks into it, with `wrap` = a width it
-- grows downward, and else it takes the room it needs.
label = widget(function(fields)
  local style, wrap = take(fields, "style", "wrap")
  local layout = wrap and { overflow = "ResizeHeight", width = wrap } or fields.size and { overflow = "ShrinkContent" } or nil
  if fields.text then fields.text = tostring(fields.text) end
  return rectangle("UILabel", merge(assert(textStyles[style or "body"], style), layout, fields))
end)

-- icon: one of the common atlas, such as "mail" or "coin".
local function iconPicture(name) return (name == "coin" or name == "gem") and name or "icon_" .. name end
icon = widget(function(fields)
  fields.picture = iconPicture(take(fields, "icon"))
  return spriteParts(merge({ size = { 48, 48 } }, fields))
end)

-- text; look: green, blue, orange, red, violet or grey; size; fontSize; icon; closes: whether Escape presses it; submits:
-- whether Enter does; and where code reaches them, captionName and backgroundName. Without the latter the picture is on the
-- button's own object, which then binds as either.
button = widget(function(fields)
  local text, look, size, fontSize, iconName, closes, submits, captionName, backgroundName =
    take(fields, "text", "look", "size", "fontSize", "icon", "closes", "submits", "captionName", "backgroundName")
  look, size = look or "green", size or { 190, 64 }
  local background = merge({ picture = "button_" .. look, size = size }, fields)
  local iconSize = iconName and size[2] * 0.6 or 0
  return {
    component "UIButton" {}, hitArea(size),
    closes and component "UICloseButton" {}, submits and component "UISubmitButton" {},
    backgroundName and sprite(backgroundName, background) or spriteParts(background),
    iconName and icon "icon" { icon = iconName, size = { iconSize, iconSize }, at = { 16 + (iconSize - size[1]) / 2, 2 } },
    text and label(captionName or "Label") {
      style = "caption", text = text, fontSize = fontSize or math.floor(size[2] * 0.42), effectColor = art.glosses[look][4],
      size = { size[1] - 24 - iconSize, size[2] - 6 }, maxLines = 1, at = { iconSize / 2, 3 }, depth = fields.depth },
  }
end)

-- Words below a disc of that size, and the hit area of both.
function wordsBelow(size, text, fields)
  local words = merge({ style = "caption", text = text, fontSize = 20, at = { 0, -size / 2 - 6 } }, fields)
  local side = math.max(size, art.textWidth(words.fontSize, text)) / 2
  return { hitBetween(-side, words.at[2] - words.fontSize * 0.6, side, size / 2), label "Label" (words) }
end

-- A round button. icon; look; size: a number; text: written below; textSize; closes: whether Escape presses it.
iconButton = widget(function(fields)
  local iconName, look, size, text, textSize, closes = take(fields, "icon", "look", "size", "text", "textSize", "closes")
  size = size or 72
  return {
    component "UIButton" {}, closes and component "UICloseButton" {},
    spriteParts(merge({ picture = "disc_" .. (look or "blue"), size = { size, size }, hit = not text }, fields)),
    iconName and icon "icon" { icon = iconName, size = { size * 0.58, size * 0.58 }, at = { 0, 1 }, depth = fields.depth },
    text and wordsBelow(size, text, { fontSize = textSize, depth = fields.depth }),
  }
end)

closeButton = named(function(name, spec) return iconButton(name, merge({ icon = "close", look = "red", size = 62, closes = true }, spec)) end)

-- A sprite of any picture that presses like a button.
pictureButton = widget(function(fields) return { component "UIButton" {}, spriteParts(merge({ hit = true }, fields)) } end)

-- The root of a panel's template, or a layer within it; it takes the fields of `UIPanel`.
panel = named(function(name, spec)
  local ofNode, fields = splitSpec(spec)
  return node(merge({ name = name, layer = UI_LAYER, component("UIPanel", fields) }, ofNode))
end)

-- Dims the screen and keeps presses from what is behind it, unless `hit` is false.
backdrop = named(function(name, spec)
  return sprite(name or "backdrop", merge({ picture = "white", color = "#010816", alpha = 0.65, size = WHOLE_SCREEN, hit = true,
    spec.hit ~= false and component "UIBackdrop" {} }, spec))
end)

-- A framed window. size; title; titleName; close: the name of its close button.
dialog = named(function(name, spec)
  local ofNode, fields = splitSpec(spec)
  local size, title, titleName, close = take(fields, "size", "title", "titleName", "close")
  refuseOthers(fields)
  local right, top = size[1] / 2, size[2] / 2
  return node(merge({
    name = name or "dialog",
    sprite "frame" { picture = "frame", size = size, hit = true },
    sprite "light" { picture = "glow", size = { size[1] - 40, size[2] * 0.6 }, at = { 0, top * 0.35 }, color = palette.lagoon, alpha = 0.3 },
    each({ { 44, 44, 38 }, { 78, 30, 18 }, { 34, 86, 14 } }, function(bubble, i)
      return sprite("bubble_" .. i) { picture = "bubble", size = { bubble[3], bubble[3] }, at = { bubble[1] - right, bubble[2] - top }, alpha = 0.4 }
    end),
    title and sprite "plate" { picture = "title", size = { 200 + 36 * utf8.len(title), 80 }, at = { 0, top - 8 },
      label(titleName or "title") { style = "title", text = title, at = { 0, 2 } } },
    close and closeButton(close) { at = { right - 18, top - 18 } },
  }, ofNode))
end)

-- A sunken part of a dialog, and a raised one.
well = widget(function(fields) return spriteParts(merge({ picture = "well" }, fields)) end)
card = widget(function(fields) return spriteParts(merge({ picture = "card" }, fields)) end)

-- text; size; group; value: whether it is the chosen one. Its child "lit" shows while it is.
tab = widget(function(fields)
  local text, size = take(fields, "text", "size")
  size = size or { 170, 58 }
  return {
    component "UIButton" {}, component("UIToggle", merge({ group = 1, checkmark = "lit" }, fields)),
    spriteParts { picture = "tab", size = size, hit = true },
    sprite "lit" { picture = "tab_lit", size = size },
    label "Label" { style = "caption", text = text },
  }
end)

-- Words beside a box to tick, and the hit area of both.
function wordsBeside(text, fields)
  local words = merge({ text = text, fontSize = 22, pivot = "Left", at = { 28, 0 } }, fields)
  return { hitBetween(-24, -24, words.at[1] + art.textWidth(words.fontSize, text), 24), label "Label" (words) }
end

-- text; value.
checkbox = widget(function(fields)
  local text = take(fields, "text")
  return {
    component("UIToggle", merge({ checkmark = "tick" }, fields)),
    spriteParts { picture = "field", size = { 36, 36 }, hit = not text and { 48, 48 } },
    sprite "tick" { picture = "tick", size = { 40, 40 }, at = { 3, 3 } },
    text and wordsBeside(text),
  }
end)

-- size; placeholder; password; characterLimit.
input = widget(function(fields)
  local size = take(fields, "size") or { 360, 54 }
  return {
    spriteParts { picture = "field", size = size, hit = true },
    component("UIInput", merge({ label = "Label" }, fields)),
    label "Label" { color = "#ffffff", size = { size[1] - 32, size[2] - 8 }, overflow = "ClampContent", pivot = "Left", at = { 16 - size[1] / 2, 0 } },
  }
end)

local function barParts(class, fields)
  local width = take(fields, "width") or 360
  return {
    component(class, merge({ foreground = "Foreground", background = "Background" }, fields)),
    sprite "Background" { picture = "bar_back", size = { width, 24 } },
    sprite "Foreground" { picture = "bar", size = { width - 6, 18 }, pivot = "Left", at = { 3 - width / 2, 0 } },
  }, width
end

-- width; value.
progressBar = widget(function(fields) return (barParts(take(fields, "class") or "UIProgressBar", fields)) end)
slider = widget(function(fields)
  local parts, width = barParts("UISlider", merge({ thumb = "Thumb" }, fields))
  return { parts, hitArea { width + 40, 52 }, sprite "Thumb" { picture = "disc_orange", size = { 44, 44 } } }
end)

-- An amount behind its icon. icon; width; text; labelName.
counter = widget(function(fields)
  local iconName, width, text, labelName = take(fields, "icon", "width", "text", "labelName")
  width = width or 200
  return {
    spriteParts(merge({ picture = "pill", size = { width, 40 } }, fields)),
    icon "icon" { icon = iconName or "coin", at = { 10 - width / 2, 0 } },
    label(labelName or "Label") { style = "gold", fontSize = 24, text = text or "0", size = { width - 64, 38 }, maxLines = 1, at = { 8, 0 } },
  }
end)

-- A red dot; with a text, a label on one.
badge = widget(function(fields)
  local text = take(fields, "text")
  return {
    spriteParts(merge({ picture = "badge", size = text and { 28, 28 } or { 20, 20 } }, fields)),
    text and label "Label" { text = text, fontSize = 16, bold = true, color = "#ffffff" },
  }
end)

-- Places its children. cell = {width, height}; columns: 1 for a list, 0 for a single row.
grid = widget(function(fields)
  local cell, columns = take(fields, "cell", "columns")
  return component("UIGrid", merge({ cellWidth = cell[1], cellHeight = cell[2], maxPerLine = columns or 1 }, fields))
end)

-- A prop's picture and its count on a sunken tile, which `ShowProp` fills. size: the tile's width; and where a panel
-- binds the two, iconName and countName.
propSlot = widget(function(fields)
  local size, iconName, countName = take(fields, "size", "iconName", "countName")
  size = size or 110
  return {
    spriteParts(merge({ picture = "well", size = { size, size * 1.15 } }, fields)),
    sprite "glow" { picture = "glow", size = { size, size }, at = { 0, size * 0.1 }, color = palette.gold, alpha = 0.45 },
    sprite(iconName or "icon") { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple",
      size = { size * 0.72, size * 0.72 }, at = { 0, size * 0.12 } },
    label(countName or "count") { style = "gold", text = "0", fontSize = math.floor(size * 0.22), maxLines = 1,
      size = { size - 8, size * 0.3 }, at = { 0, size * -0.39 } },
  }
end)

-- Prop slots about its own middle, as many as `ShowProps` asks for. size: a slot's width; columns: 0 for a single row.
propRow = widget(function(fields)
  local size, columns = take(fields, "size", "columns")
  refuseOthers(fields)
  size = size or 110
  return {
    component "UIGrid" { cellWidth = size * 1.14, cellHeight = size * 1.29, maxPerLine = columns or 0, pivot = "Center" },
    propSlot "slot" { size = size },
  }
end)

-- A window on children that scroll. size; movement; depth; peek: how far what comes next shows at its right.
list = widget(function(fields)
  local size, depth, peek = take(fields, "size", "depth", "peek")
  return {
    component "UIPanel" { clipping = true, clipRegion = { 0, 0, size[1], size[2] }, depth = depth, peek = peek },
    component("UIScrollView", fields),
  }
end)

-- Sparkles within a panel. `fields` are those of `ParticleSystem`.
function particles(name, depth, fields)
  return node(name) { component "UIWidget" { depth = depth }, component("ParticleSystem", merge({ atlas = "Common_atlas", sprite = "sparkle", blend = "Additive" }, fields)) }
end

-- Keeps its children at a side or corner of the screen. side: "TopLeft", "Bottom" and so on.
anchor = widget(function(fields) return component("UIAnchor", fields) end)

-- Keeps its object turning, or breathing.
function spinning(seconds) return component "RotationTween" { to = { 0, 0, -360 }, duration = seconds, style = "Loop" } end
function pulsing(scale, seconds)
  return component "ScaleTween" { to = { scale, scale, 1 }, duration = seconds or 0.8, style = "PingPong", method = "EaseInOut" }
end

-- A track of a clip: `property` of the node at `path` ("" is the one that plays the clip) over its `keys`. Without an `ease` it moves evenly.
function track(path, property, keys, ease) return { path = path, property = property, keys = keys, ease = ease } end

-- Plays these tracks whenever its node comes into view.
function playing(tracks, wrap) return component "ClipPlayer" { playOnEnable = true, clips = { { name = "play", wrap = wrap, tracks = tracks } } } end
