-- The testers' start scene.
return node { node "Login" { component "Login" {} } }
