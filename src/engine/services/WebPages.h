#pragma once
#include <utility>
#include <vector>

#include "engine/base/Math.h"
#include "engine/services/Services.h"

// What a page tells the program by going to an address like "scheme://path?name=value&…".
struct PageMessage {
  std::string scheme, path, raw;
  std::vector<std::pair<std::string, std::string>> arguments;
  std::string page;  // the address of the page that speaks: it may have moved on since it was opened

  static PageMessage read(const std::string& address, std::string page = {});
};

// A view that shows web pages over the game.
class WebView {
 public:
  struct Style {
    Rect frame;  // in pixels from the top left corner; empty: the whole screen
    std::string title;
    std::vector<std::string> schemes;  // of messages, besides the view's own
    Color toolbar = colors::white;
    bool severalWindows = false, freshCache = false;
  };
  virtual ~WebView() = default;
  virtual bool open(const std::string& address, const Style& style) = 0;  // or another page in the open view
  virtual bool isOpen() const = 0;
  virtual void close() = 0;
  virtual bool canGoBack() const = 0;
  virtual void goBack() = 0;
  virtual void runScript(const std::string& script) = 0;  // in the page; its result is not awaited

  Listeners<> onOpened, onClosed;  // closed by whomever
  Listeners<PageMessage> onMessage;
  Listeners<int> onWindowClosed;  // one of several, by its number
};

class WebPages {
 public:
  virtual ~WebPages() = default;
  virtual std::shared_ptr<WebView> makeView() = 0;
  virtual bool hasSafeBrowsing() const = 0;
  virtual void browseSafely(const std::string& address) = 0;  // the system's own view, which sends no messages

  static std::unique_ptr<WebPages> plain();  // pages open in the system's browser, beside the game
};
