-- The features' buttons in the left column of the home screen, which stand below the game's own. A feature's script adds
-- its button when it is loaded:
--   LeftColumn.Add("bottle", { button = "BottleButton_prefab", press = function() WidgetManager.GetPanel("BottlePanel"):Show() end })
-- `button` is a template with one button in it. With `isOffered`, a function, it is there only if that says so at the
-- player's arrival.
LeftColumn = { buttons = {} }

function LeftColumn.Add(place, button)
  assert(not LeftColumn.buttons[place], "two features have the place '" .. place .. "' in the left column")
  LeftColumn.buttons[place] = button
end

return LeftColumn
