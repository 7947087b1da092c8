local layers = require "layers"

return node { layer = layers.UI, component "UIRoot" {}, component "UIPanel" {},
  node "UICamera" {
    component "Camera" { orthographic = true, orthographicSize = 1, nearClipPlane = -10, farClipPlane = 10, depth = 10,
                         cullingMask = layers.mask "UI" },
    node "Anchor" {},
    node "CenterAnchor" {},
    each({ "TopLeft", "TopRight", "Left" }, function(side) return anchor(side .. "Anchor") { side = side } end),
  },
}
