-- The widgets that the smelter's panels share.

local ui = {}

function ui.prop(name, id, spec)
  return sprite(name)(merge({ atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_" .. id, mode = "Simple", size = { 48, 48 } }, spec))
end

-- An amount of one of the smelter's currencies, in a label of that name.
function ui.balance(labelName, id, spec)
  return sprite("balance_" .. id)(merge({ picture = "pill", size = { 190, 44 },
    ui.prop("icon", id, { size = { 56, 56 }, at = { -84, 0 } }),
    label(labelName) { style = "gold", fontSize = 26, text = "0", size = { 118, 40 }, maxLines = 1, at = { 12, 0 } } }, spec))
end

-- The frame of what is chosen in a list.
function ui.chosen(size) return sprite "spr_Selected" { picture = "chosen", atlas = "Smelting", size = size, active = false } end

-- A scrolling list of cells that begins at the top left of its window. at, size: of the window; cell; columns.
function ui.cells(name, spec)
  local first = { spec.at[1] - (spec.columns - 1) / 2 * spec.cell[1], spec.at[2] + (spec.size[2] - spec.cell[2]) / 2 }
  return node(name) { at = first,
    component "UIPanel" { clipping = true, clipRegion = { spec.at[1] - first[1], spec.at[2] - first[2], spec.size[1], spec.size[2] } },
    component "UIScrollView" {},
    component "UIGrid" { cellWidth = spec.cell[1], cellHeight = spec.cell[2], maxPerLine = spec.columns } }
end

function ui.nextPage(at) return iconButton "btn_NextPage" { icon = "down", look = "orange", size = 58, at = at, node "nudge" { pulsing(1.1, 0.7) } } end

return ui
