-- Coins and items fly in the inner panel, below the numbers and the markers.
return panel { depth = 2,
  panel "mask_tex_Panel" { depth = 1 },
  each(3, function(gun)
    return sprite("aimFish" .. gun - 1) { atlas = "Drops", picture = "aim", mode = "Simple", size = { 104, 104 }, spinning(5),
      component "ScaleTween" { from = { 3, 3, 1 }, duration = 0.25, method = "EaseOut" },
      component "AlphaTween" { from = 0.2, duration = 0.2 },
    }
  end),
}
