#pragma once

class Value;

// What every receiver of the lobby's web channel makes of its failures.
namespace lobby_command {

// `content` is that of the inside message.
void OnLinkLost(const Value& content);

}  // namespace lobby_command
