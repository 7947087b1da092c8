-- The script LobbyOffersPanel puts it into the left column.
return node { layer = 5, iconButton "offers_btn" { size = 76, text = "更多优惠", sprite "picture" { atlas = "Home", picture = "home_trophy", size = { 54, 54 }, at = { 0, 2 } } } }
