#include "core/components/WebViewControler.h"

#include "core/Texts.h"
#include "engine/services/WebPages.h"

namespace {
State<std::shared_ptr<WebView>> view = freshPerRun;

std::shared_ptr<WebView> makeView() {
  auto made = Services::get<WebPages>().makeView();
  made->onOpened.add([] { Log::log("ShowUrl succeeded."); });
  made->onClosed.add([] { Log::log("close succeeded."); });
  made->onMessage.add([](const PageMessage& message) { Log::log("scheme event succeeded. data:{}", message.raw); });
  return made;
}
}  // namespace

using Controler = decltype(GameMain::WebViewControler);

bool Controler::IsOpen() const { return view && view->isOpen(); }

void Controler::OpenWebView(const std::string& strUrl) {
  if (!view) view = makeView();
  const WebView::Style style{.title = tr("SYSTEM.GAME_TITLE"), .schemes = {"scheme1", "scheme2"}, .freshCache = true};
  if (!view->open(strUrl, style)) Log::log("ShowUrl failed. code:0, message:the device shows no pages");
}

void Controler::Close() {
  if (view) view->close();
}
