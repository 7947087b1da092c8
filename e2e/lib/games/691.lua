-- The fly snake's board. One press starts its rolls.
return { panel = "ZQ_SpeFishSnakePanel", play = function() pcall(drive.press, "start_btn") end }
