return node {
  node "Main Camera" { tag = "MainCamera", at = { 0, 0, -10 },
    component "Camera" { clears = true, backgroundColor = palette.night, cullingMask = 1, depth = -1 },
  },
  node "HoldemMain" { component "DZPKMain" {} },
}
