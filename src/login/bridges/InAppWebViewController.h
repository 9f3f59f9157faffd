#pragma once
#include "engine/Precompiled.h"
#include "engine/services/Gallery.h"
#include "engine/services/Json.h"
#include "engine/services/WebPages.h"
#include "engine/ui/View.h"

using PageView = std::shared_ptr<WebView>;

// What the game tells a page, as the page's scripts read it.
namespace CSerialize {
Json Data(const std::vector<std::string>& _filename, const std::string& result = "0");
Json Result(const std::string& result = "0", const std::string& reason = {});
struct Result_UserInfo {
  std::string result = "0", id, hash, reason;
  Json json() const;
};
}  // namespace CSerialize

// Calls a function of the page with one text. Whatever the text holds, it stays a text there.
void tellPage(const PageView& page, const std::string& function, const Json& record);

// Closes the page or takes it back; stands above it while one is open.
class InAppWebViewToolbar : public View {
 public:
  WIDGETS(_BackButton)
  CLICKS(CloseButtonClick, BackButtonClick)
  PageView _WebView;
  void SetWebView(PageView view);
  void CloseButtonClick();
  void BackButtonClick();
  void onFrame() override;
};

// The operator's pages over the game: notices, help, guides, events, and inquiries with pictures. Only those pages are
// told who the player is.
class InAppWebViewController {
 public:
  static constexpr size_t MAX_SELECT_IMAGE = 3;
  std::shared_ptr<std::vector<std::string>> _fullfilepath =
      std::make_shared<std::vector<std::string>>();  // picked last

  void OnClickWeb(std::string ReadPath, std::string writePath);
  void OpenGuide(const std::string& strGuideKey, int type = 0);
  void OpenEventWebView(std::string ReadPath, std::string writePath);
  void OnClickWebToSafeBrowsing(std::string ReadPath, const std::string& writePath);
  bool IsOpen() const;
  PageView uppermost();  // of the open pages

  CSerialize::Result_UserInfo GetUserInfo() const;
  static std::string GenerateSHA256(const std::string& key);
  static std::string GenerateBase64Encode(const std::string& strinputText);
  void PickImages(PageView page);
  void Send(const PageView& page, std::vector<std::pair<std::string, std::string>> args, const std::string& url);
  bool OnWebViewShouldClose(const PageView& page);
  void OnWebViewMultipleWindowClose(int multipleWindowId);
  void forgetPlayer();  // the next one finds neither his pages nor the pictures that he has picked
  void forget();        // of an earlier run

 private:
  bool show(const PageView& page, const std::string& address, const std::string& writeTo, WebView::Style style);
  void heard(const PageView& page, const PageMessage& message);
  Routine answerPick(PageView page, Later<Gallery::Picked> picked);
  InAppWebViewToolbar& toolbar();

  PageView general_;                         // used again for each general page
  std::vector<PageView> open_;               // the uppermost last
  std::map<WebView*, std::string> writeTo_;  // where the inquiries of each open view go
  Ref<InAppWebViewToolbar> _Toolbar;
};

namespace GameMain {
extern InAppWebViewController& InAppWebViewControler;
}
