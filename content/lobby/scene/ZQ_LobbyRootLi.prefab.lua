local UI_LAYER = 5

return node { layer = UI_LAYER, component "UIRoot" {}, component "UIPanel" {},
  node "UICamera" {
    component "Camera" { orthographic = true, orthographicSize = 1, nearClipPlane = -10, farClipPlane = 10, depth = 10,
                         cullingMask = 1 << UI_LAYER },
    node "Anchor" {},
    node "CenterAnchor2" {},
    node "CenterAnchor" {},
    each({ "Bottom", "Top", "Left", "Right" }, function(side) return anchor(side .. "Anchor") { side = side } end),
  },
}
