#include "engine/services/WebPages.h"

#include "engine/services/Address.h"
#include "engine/services/Device.h"

namespace {
// The browser goes its own way, so here the page counts as closed as soon as it is open.
class BrowserView : public WebView, public std::enable_shared_from_this<BrowserView> {
 public:
  bool open(const std::string& address, const Style&) override {
    if (!Services::get<Device>().openAddress(address)) return false;
    MainThread::post([view = weak_from_this()] {
      const auto self = view.lock();
      if (!self) return;
      self->onOpened.tell();
      self->onClosed.tell();
    });
    return true;
  }
  bool isOpen() const override { return false; }
  void close() override {}
  bool canGoBack() const override { return false; }
  void goBack() override {}
  void runScript(const std::string&) override {}
};

class Browser : public WebPages {
 public:
  std::shared_ptr<WebView> makeView() override { return std::make_shared<BrowserView>(); }
  bool hasSafeBrowsing() const override { return false; }
  void browseSafely(const std::string& address) override { Services::get<Device>().openAddress(address); }
};
}  // namespace

PageMessage PageMessage::read(const std::string& address, std::string page) {
  PageMessage message{.raw = address, .page = std::move(page)};
  const std::string_view all = address;
  const size_t colon = std::min(all.find("://"), all.size());
  std::string_view rest = all.substr(std::min(colon + 3, all.size()));
  const size_t question = std::min(rest.find('?'), rest.size());
  message.scheme = all.substr(0, colon);
  message.arguments = Address::fields(rest.substr(std::min(question + 1, rest.size())));
  rest = rest.substr(0, question);
  if (rest.ends_with('/')) rest.remove_suffix(1);
  message.path = Address::unescaped(rest);
  return message;
}

std::unique_ptr<WebPages> WebPages::plain() { return std::make_unique<Browser>(); }
