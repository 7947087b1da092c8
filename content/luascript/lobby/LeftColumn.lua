-- The features' buttons in the left column of the home screen, which stand below the game's own. A feature's script adds
-- its button when it is loaded:
--   LeftColumn.Add("bottle", { button = "BottleButton_prefab", press = function() WidgetManager.GetPanel("BottlePanel"):Show() end })
-- `button` is a template with one button in it. With `isOffered`, a function, it is there only if that says so at the
-- player's arrival.
LeftColumn = { buttons = {} }

local MEMBERS = { button = "string", press = "function", isOffered = "function" }

function LeftColumn.Add(place, button)
  local function check(fine, fault, ...)
    if not fine then error(("LeftColumn.Add, %s: " .. fault):format(place, ...), 3) end
  end
  check(place and type(button) == "table", "it wants a place, and a table with the button")
  for member, value in pairs(button) do
    check(MEMBERS[member], "there is nothing called %s", member)
    check(type(value) == MEMBERS[member], "%s is a %s, not a %s", member, type(value), MEMBERS[member])
  end
  check(button.press, "press is missing")
  check(button.button and AssetsUtil.ContainsKey(button.button), "there is no template %s", button.button)
  check(not LeftColumn.buttons[place], "another feature has this place")
  LeftColumn.buttons[place] = button
end

return LeftColumn
