#pragma once

// The server's day, for which its limits, gifts and marks hold. The authentication tells when it ends, since the device
// may stand in another time zone.
struct ServerDay {
  static constexpr const char* kEnd = "end of the day";  // a login parameter, in Unix seconds

  // The midnight that ends today; 0 before any login.
  static int End();
  // Since the last authentication.
  static bool HasEnded();
};
