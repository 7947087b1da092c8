return node {
  node "Clearing Camera" { at = { 0, 0, -10 },
    component "Camera" { clears = true, backgroundColor = palette.night, cullingMask = 1, depth = -1 },
  },
  node "DouDizhuMain" { component "KXDDZMain" {} },
}
