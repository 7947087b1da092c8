-- What a projector casts the fish's shadows with. The room sets its texture and its intensity.
return { shader = "ProjectorShadow", floats = { _Intensity = 0.3 } }
