#pragma once
#include <functional>
#include <string_view>

namespace net {
// What the player sees of the connection. The user interface puts its own in place; this one shows nothing.
class ConnectionScreen {
 public:
  virtual ~ConnectionScreen() = default;

  virtual void connecting() {}  // the screen is locked until the server has answered
  virtual void connected() {}   // features may send again
  virtual void roundTrip(double milliseconds) {}
  virtual void lockControl() {}
  virtual void showInterface() {}
  virtual void hideLoading() {}
  virtual void showReconnecting(bool shown) {}
  virtual void showLostOnLoginScreen() {}
  // Windows titled "알림" with the text of this key and one button, "확인".
  using Answer = std::function<void(bool confirmed)>;
  virtual void tell(std::string_view textKey, Answer answer) {}
  virtual void tellOfConnection(std::string_view textKey, Answer answer) {}

  static ConnectionScreen& shown();
  static void show(ConnectionScreen& screen);  // lives as long as the program, or until the next
};
}  // namespace net
