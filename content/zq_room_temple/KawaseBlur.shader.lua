-- What a mirror blurs its reflection with: four samples, each "_Offset" away.
return { name = "Hidden/KawaseBlur", floats = { _Offset = 1 } }
