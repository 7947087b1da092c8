-- The mask takes presses only once it is dimmed, so that a quick request never swallows one.
return panel { depth = 250,
  backdrop "mask" {},
  require("pet_widgets").tip { at = { 0, 150 } },
}
