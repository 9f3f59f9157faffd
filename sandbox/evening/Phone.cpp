#include "sandbox/evening/Phone.h"

#include "engine/draw/Painter.h"
#include "engine/services/Cipher.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "engine/services/Gallery.h"
#include "engine/services/Identity.h"
#include "engine/services/Permissions.h"
#include "engine/services/Push.h"
#include "engine/services/WebPages.h"

namespace {
int refusals = 0;

class Allows : public Permissions {
 public:
  bool granted(const std::string&) const override { return refusals == 0; }
  Later<bool> request(const std::string&) override {
    refusals = std::max(0, refusals - 1);
    return inALaterFrame(refusals == 0);
  }
};

class Owner : public AppleSignIn {
 public:
  bool supported() const override { return true; }
  Later<Tokens> signIn(const std::string&) override {
    return inALaterFrame(Tokens{{Answer::Done, Cipher::guid()}, Cipher::guid()});
  }
};

class Page : public WebView, public std::enable_shared_from_this<Page> {
 public:
  static std::weak_ptr<Page> read;  // last

  bool open(const std::string& address, const Style&) override {
    pages_.push_back(address);
    read = weak_from_this();
    if (!std::exchange(isOpen_, true)) tellLater(&Page::onOpened);
    return true;
  }
  bool isOpen() const override { return isOpen_; }
  void close() override {
    if (std::exchange(isOpen_, false)) tellLater(&Page::onClosed);
  }
  bool canGoBack() const override { return pages_.size() > 1; }
  void goBack() override { pages_.pop_back(); }
  void runScript(const std::string&) override {}
  void speak() {
    static constexpr const char* wishes[] = {"loadinfo", "selectimg", "sendwrite?text=a", "nothing", "close"};
    if (isOpen_) onMessage.tell(PageMessage::read(fmt::format("app://{}", wishes[spoken_++ % 5]), pages_.back()));
  }

 private:
  void tellLater(Listeners<> WebView::*what) {
    MainThread::post([page = shared_from_this(), what] { (page.get()->*what).tell(); });
  }
  std::vector<std::string> pages_;
  bool isOpen_ = false;
  size_t spoken_ = 0;
};
std::weak_ptr<Page> Page::read;

class Pages : public WebPages {
 public:
  std::shared_ptr<WebView> makeView() override { return std::make_shared<Page>(); }
  bool hasSafeBrowsing() const override { return true; }
  void browseSafely(const std::string&) override {}
};
}  // namespace

void phone::start() {
  Services::use<Permissions>(std::make_unique<Allows>());
  Services::use<AppleSignIn>(std::make_unique<Owner>());
  Services::use<WebPages>(std::make_unique<Pages>());
  Gallery::folder() = Folders::data;
  Files::replace(Folders::data + "/picture.png", encodePng(*makePicture(1000, 10, std::vector<uint32_t>(10000, 0xFF))));
}
void phone::forbid(int times) { refusals = times; }
void phone::speak() {
  if (const auto page = Page::read.lock()) page->speak();
}
void phone::notice(int number) {
  Push& push = Services::get<Push>();
  push.onToken.tell("token");  // it changes now and then
  push.onMessage.tell({"the operator", fmt::format("{}", number), Push::Notice{"소식", "새 소식이 있습니다."}});
}
