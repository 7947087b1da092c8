return class("ZQ_GhostCaptainCtrl", require "KillShow")
