-- The nine faces at the left; at the right six phrases, which the script QuickChat fills and sends.
return panel { depth = 105,
  backdrop "mask" { alpha = 0.3, component "UICloseButton" {} },
  sprite "expression_bg_spr" { picture = "frame", size = { 690, 340 }, at = { 8, -110 }, hit = true,
    well "faces" { size = { 356, 284 }, at = { -138, 0 } },
    node "expression_table" { at = { -138, 0 }, scale = 1.25, component "UITable" { columns = 3, padding = { 3, 2.6 }, pivot = "Center" } },
    card "one_expression_btn" { size = { 70, 54 }, hit = true, component "UIButton" {} },
    each(6, function(id)
      return button("phrase_" .. id) { look = "blue", text = "…", fontSize = 21, size = { 262, 46 }, at = { 184, 166 - 48 * id } }
    end),
  },
}
