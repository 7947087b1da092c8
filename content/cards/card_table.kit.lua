-- The templates that the card games and the gem game have in common.

local UI_LAYER = 5

local cardTable = {}

-- The root of a game's interface: a camera, and below it the "Anchor" under which the panels are made. `spec` goes to
-- the root, and its members `camera` and `anchor` to those two nodes.
function cardTable.root(spec)
  spec = merge(spec)
  local camera, anchorNode = spec.camera, spec.anchor
  spec.camera, spec.anchor = nil, nil
  return node(merge({ layer = UI_LAYER, component "UIRoot" {}, component "UIPanel" {},
    node(merge({ name = "Camera",
      component "Camera" { orthographic = true, orthographicSize = 1, nearClipPlane = -10, farClipPlane = 10, depth = 10,
                           cullingMask = 1 << UI_LAYER },
      node("Anchor", anchorNode or {}),
      node "CenterAnchor" {}, -- for the alerts of a payment
    }, camera)),
  }, spec))
end

-- Tells that an answer is awaited.
cardTable.spinner = named(function(name, spec)
  return sprite(name, merge({ atlas = "CardTable", picture = "spinner", size = { 104, 104 }, spinning(1.1) }, spec))
end)

-- For a `MsgWaitPanel`. exit: the size of the top left corner that takes presses all the same, for the game's way out.
function cardTable.waitPanel(exit)
  exit = exit or 0
  return panel { depth = 300,
    anchor "top_left" { side = "TopLeft",
      area "blocker" { size = { 6000, 3000 }, at = { exit + 3000, 0 }, hit = true },
      area "blocker_below" { size = { 6000, 3000 }, at = { 0, -exit - 1500 }, hit = true } },
    cardTable.spinner "loading_spr" {},
  }
end

-- For a `BulletinTip`. at: the middle of the bar; width; depth.
function cardTable.bulletinTip(spec)
  local width, depth = spec.width or 640, spec.depth or 200
  return panel { depth = depth,
    area "container_tip" { size = { width, 40 }, at = spec.at,
      sprite "spri_bg" { picture = "pill", size = { width, 40 }, alpha = 0.9 },
      sprite "horn" { atlas = "CardTable", picture = "horn", size = { 46, 46 }, at = { 18 - width / 2, 1 } },
      panel "panel_info" { depth = depth + 1, clipping = true, clipRegion = { 0, 0, width - 72, 40 }, at = { 16, 0 },
        label "lb_txt" { fontSize = 22 } },
    },
  }
end

return cardTable
