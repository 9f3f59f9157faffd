#include "login/bridges/InAppWebViewController.h"

#include "core/Hub.h"
#include "core/Switches.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Cipher.h"
#include "engine/services/Device.h"
#include "engine/ui/Canvas.h"
#include "login/bridges/ImageUploader.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"

InAppWebViewController& GameMain::InAppWebViewControler = []() -> InAppWebViewController& {
  static auto* one = new InAppWebViewController;
  onReset(Life::Account, [] { one->forgetPlayer(); });
  onReset(Life::Run, [] { one->forget(); });
  return *one;
}();

namespace {
const Attach event(web::OpenEventWebView, [](const std::string& page) {
  GameMain::InAppWebViewControler.OpenEventWebView(page, DEFINE_URL::cs_write_url);
});

bool underReview() { return GameMain::sceneProcess && GameMain::sceneProcess->IOSReview; }

std::string hostOf(std::string_view address) {
  const size_t start = address.find("://");
  if (start == address.npos) return "";
  address.remove_prefix(start + 3);
  address = address.substr(0, address.find_first_of("/\\?#"));  // browsers take both slashes
  const size_t at = address.rfind('@');
  std::string host(at == address.npos ? address : address.substr(at + 1));
  for (char& letter : host)
    if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
  return host;
}

// The operator's own, as the version reply named them.
bool isOperators(const std::string& page) {
  using namespace DEFINE_URL;
  const std::string host = hostOf(page);
  if (host.empty() || host == hostOf(cafe_url_main)) return false;  // on the forum anybody may write
  const auto here = [&host](const std::string& own) { return hostOf(own) == host; };
  for (const std::string* own :
       {&cs_main_url, &cs_write_url, &notice_webView_url, &notice_webView_announce, &strVerifyTokenURL})
    if (here(*own)) return true;
  for (const auto& [key, address] : dic_EventUrl)
    if (here(address)) return true;
  for (const auto& [key, addresses] : dic_GuideUrl_New)
    if (std::any_of(addresses.begin(), addresses.end(), here)) return true;
  return false;
}

// The page leaves a margin, wider above, where the toolbar stands.
Rect pageFrame() {
  const Vec2 screen = Screen::size();
  const Device::Insets insets = Services::get<Device>().insets();
  const float w = screen.x + float(insets.left + insets.right), h = screen.y + float(insets.top + insets.bottom);
  const Ref<Canvas> canvas = UIManager::mainCanvas();
  const Vec2 units = canvas ? canvas->object().size() : Vec2{1920, 1080};
  return {w * 102 / units.x, h * 172 / units.y, w - w * 204 / units.x, h - h * 274 / units.y};
}

void useDefaults(std::string& page, std::string& writeTo) {
  if (!page.empty() || !writeTo.empty()) return;
  page = DEFINE_URL::cs_main_url;
  writeTo = DEFINE_URL::cs_write_url;
}
}  // namespace

void web::OpenGuide(std::string_view key, int type) {
  GameMain::InAppWebViewControler.OpenGuide(std::string(key), type);
}
bool web::IsOpen() { return GameMain::InAppWebViewControler.IsOpen(); }

// --- what pages are told

Json CSerialize::Data(const std::vector<std::string>& _filename, const std::string& result) {
  Json names = Json::list();
  for (const std::string& name : _filename) names.add(name);
  return Json().set("_filename", names).set("result", result);
}
Json CSerialize::Result(const std::string& result, const std::string& reason) {
  return Json().set("result", result).set("reason", reason);
}
Json CSerialize::Result_UserInfo::json() const {
  return Json().set("result", result).set("id", id).set("hash", hash).set("reason", reason);
}

void tellPage(const PageView& page, const std::string& function, const Json& record) {
  page->runScript(function + "(" + Json(record.write()).write() + ")");
}

// --- the toolbar

void InAppWebViewToolbar::SetWebView(PageView view) {
  _WebView = std::move(view);
  object().setActive(_WebView != nullptr);
  if (_WebView) _BackButton.shown(_WebView->canGoBack());
}
void InAppWebViewToolbar::CloseButtonClick() {
  if (_WebView) _WebView->close();
  SetWebView(GameMain::InAppWebViewControler.uppermost());
}
void InAppWebViewToolbar::BackButtonClick() {
  if (!_WebView || !_WebView->canGoBack()) return;
  _WebView->goBack();
  _BackButton.shown(_WebView->canGoBack());
}
void InAppWebViewToolbar::onFrame() {
  if (!_WebView || !_WebView->isOpen()) return SetWebView(GameMain::InAppWebViewControler.uppermost());
  _BackButton.shown(_WebView->canGoBack());
}

InAppWebViewToolbar& InAppWebViewController::toolbar() {
  if (_Toolbar) return *_Toolbar;
  constexpr int aboveAll = 60;
  Canvas& canvas = Canvas::create("Canvas_Web", aboveAll);
  Scenes::keep(canvas.object());
  SceneObject& bar = SceneObject::create("InAppWebViewToolbar", &canvas.object());
  bar.stretch();
  bar.hide();
  _Toolbar = bar.add<InAppWebViewToolbar>();
  return *_Toolbar;
}
PageView InAppWebViewController::uppermost() {
  std::erase_if(open_, [](const PageView& page) { return !page->isOpen(); });
  return open_.empty() ? nullptr : open_.back();
}
bool InAppWebViewController::IsOpen() const { return _Toolbar && _Toolbar->activeSelf(); }
void InAppWebViewController::forgetPlayer() {
  if (general_) general_->close(), writeTo_.erase(general_.get());
  general_.reset();
  _fullfilepath->clear();
}
void InAppWebViewController::forget() {
  open_.clear();
  writeTo_.clear();
  _Toolbar = nullptr;
}

// --- opening pages

bool InAppWebViewController::show(const PageView& page, const std::string& address, const std::string& writeTo,
                                  WebView::Style style) {
  if (!writeTo_.count(page.get())) {  // a view is heard once, however many pages it shows
    const std::weak_ptr<WebView> weak = page;
    page->onMessage.add([this, weak](const PageMessage& message) {
      if (const PageView view = weak.lock()) heard(view, message);
    });
    page->onClosed.add([this, weak] {
      if (const PageView view = weak.lock()) OnWebViewShouldClose(view);
    });
    page->onWindowClosed.add([this](int window) { OnWebViewMultipleWindowClose(window); });
  }
  writeTo_[page.get()] = writeTo;
  style.frame = pageFrame();
  if (!page->open(address, style)) {
    Log::error("the page {} can't be shown", address);
    Log::log("WebViewErrorCheck - ShowResult False");
    return false;
  }
  if (page->isOpen()) {
    std::erase(open_, page);
    open_.push_back(page);
    toolbar().SetWebView(page);
  }
  return true;
}

void InAppWebViewController::OnClickWeb(std::string ReadPath, std::string writePath) {
  if (underReview()) return;
  const std::string* off = TextDataHolder::GetTextData_Define().find("OnClickWeb_Detail");
  if (off && *off != "0") return;
  useDefaults(ReadPath, writePath);
  if (!general_) general_ = Services::get<WebPages>().makeView();
  show(general_, ReadPath, writePath, {});
}

void InAppWebViewController::OpenEventWebView(std::string ReadPath, std::string writePath) {
  if (underReview()) return;
  useDefaults(ReadPath, writePath);
  show(Services::get<WebPages>().makeView(), ReadPath, writePath, {.toolbar = colors::black, .severalWindows = true});
}

void InAppWebViewController::OpenGuide(const std::string& strGuideKey, int type) {
  Log::log("OpenGuide - {} / {}", strGuideKey, DEFINE_URL::dic_GuideUrl.contains(strGuideKey) ? "True" : "False");
  const std::vector<std::string>* pages = DEFINE_URL::dic_GuideUrl_New.find(strGuideKey);
  if (pages && type >= 0 && size_t(type) < pages->size()) OnClickWeb((*pages)[size_t(type)], DEFINE_URL::cs_write_url);
}

void InAppWebViewController::OnClickWebToSafeBrowsing(std::string ReadPath, const std::string& writePath) {
  WebPages& pages = Services::get<WebPages>();
  if (!pages.hasSafeBrowsing()) {
    Log::log("SafeBrowsing Not Supported");
    return OnClickWeb(std::move(ReadPath), "");
  }
  if (underReview()) return;
  if (ReadPath.empty() && writePath.empty()) ReadPath = DEFINE_URL::cs_main_url;
  pages.browseSafely(ReadPath);
}

bool InAppWebViewController::OnWebViewShouldClose(const PageView& page) {
  Log::log("WebView is closing.");
  std::erase(open_, page);
  if (_Toolbar && _Toolbar->_WebView == page) _Toolbar->SetWebView(uppermost());
  if (page != general_) writeTo_.erase(page.get());
  return true;
}
void InAppWebViewController::OnWebViewMultipleWindowClose(int multipleWindowId) {
  Log::log("WebView is {} closing.", multipleWindowId);
}

// --- what pages ask

void InAppWebViewController::heard(const PageView& page, const PageMessage& message) {
  Log::log("WebViewErrorCheck - OnMessageReceived : {} / {}", message.path, message.scheme);
  if (message.path == "close") {
    page->close();
    if (_Toolbar) _Toolbar->SetWebView(uppermost());
    return;
  }
  // Outside pages are no partners: they learn nothing of the player and send nothing in his name.
  if (!isOperators(message.page)) return Log::warning("a page of another operator asked for {}", message.path);
  if (message.path == "selectimg") {
    if (Services::get<Gallery>().access() == Gallery::Access::Denied) return GameMain::OpenAppSetting();
    PickImages(page);
  } else if (message.path == "sendwrite") {
    Log::log("send1 start");
    Send(page, message.arguments, writeTo_[page.get()]);
    Log::log("send1 end");
  } else if (message.path == "loadinfo") {
    Log::log("loadinfo CALL!!!");
    tellPage(page, "loadinfo_result", GetUserInfo().json());
    Log::log("loadinfo_result CALL!!!");
  } else {
    tellPage(page, "error", CSerialize::Result("-1", "not found path!!![message.Path fail]"));
  }
}

CSerialize::Result_UserInfo InAppWebViewController::GetUserInfo() const {
  return {.id = std::to_string(DEFINE_URL::service_center_userID),
          .hash = GenerateSHA256(DEFINE_URL::strVerifyTokenURL)};
}
std::string InAppWebViewController::GenerateSHA256(const std::string& key) {
  return "0x" + Cipher::upperHex(Cipher::sha256(key));
}
std::string InAppWebViewController::GenerateBase64Encode(const std::string& strinputText) {
  const std::string encoded = Cipher::base64(strinputText);
  Log::log("before = {}, after = {}", strinputText, encoded);
  return encoded;
}

void InAppWebViewController::PickImages(PageView page) {
  if (!page) return;
  _fullfilepath->clear();
  GameMain::instance->start(answerPick(page, Services::get<Gallery>().pick("image/*", true)));
}
Routine InAppWebViewController::answerPick(PageView page, Later<Gallery::Picked> picked) {
  co_await picked;
  const Gallery::Picked& its = picked.get();
  Log::log("Permission result: {}", int(its.access));
  std::vector<std::string> names;
  for (const std::string& path : its.paths) {
    if (names.size() == MAX_SELECT_IMAGE) break;
    _fullfilepath->push_back(path);
    names.push_back(path.substr(path.rfind('/') + 1));
  }
  tellPage(page, "selectimg_result", CSerialize::Data(names));
}

void InAppWebViewController::Send(const PageView& page, std::vector<std::pair<std::string, std::string>> args,
                                  const std::string& url) {
  Log::log("send2 start");
  for (const auto& [name, value] : args)
    if (name == "accunique" || name == "token") return;  // who asks is not the page's to say
  const CSerialize::Result_UserInfo player = GetUserInfo();
  if (DEFINE_URL::service_center_userID > uint32_t(std::numeric_limits<int32_t>::max())) return;
  args.emplace_back("accunique", player.id);
  args.emplace_back("token", player.hash);
  const auto log = [](const std::string& text) { Log::log("{}", text); };
  ImageUploader::Initialize()
      .SetUrl(url)
      .SetImagePathMulti(_fullfilepath)
      .SetFieldName("myimage")
      .SetFileName(Cipher::guid())
      .SetType(ImageType::JPG)
      .OnError(log)
      .OnComplete(log)
      .Upload_MultiImage(page, std::move(args));
  Log::log("send2 end");
}
