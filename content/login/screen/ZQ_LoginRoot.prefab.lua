local title = require "title"

-- The managers look for an interface under this name.
return node { with(title.interface { depth = 10, node "Anchor", node "CenterAnchor" }, { name = "UIRoot" }) }
