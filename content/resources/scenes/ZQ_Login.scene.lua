return node { node "Boot" { component "Boot" {} } }
