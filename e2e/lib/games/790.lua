-- The king kong. Its auction needs no press.
return { panel = "ZQ_KingKongPanel", play = function() end }
