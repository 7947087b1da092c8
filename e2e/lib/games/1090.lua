-- The fire lord. Each grab of the claw is a press; without it the claw drops by itself.
return { panel = "collider_obj", play = function() drive.press "collider_obj" end }
