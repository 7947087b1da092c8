-- In the left column of the home screen.
return node { layer = 5, iconButton "offers_btn" { size = 76, text = "更多优惠", sprite "picture" { atlas = "Home", picture = "home_offers", size = { 54, 54 }, at = { 0, 2 } } } }
