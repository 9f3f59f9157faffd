#include "features/rankings/older/RankUIContainer.h"

#include "data/settings/TextData_Define.h"
#include "login/bridges/InAppWebViewController.h"

namespace {
std::string page() { return TextDataHolder::GetTextData_Define().text("WebURL_AllRank"); }
}  // namespace

void RankUIContainer::fill() {
  UICon_Ranking::fill();
  Button_Type1_AllRank.shown(!page().empty());
}
void RankUIContainer::ClickAllRank() {
  if (!page().empty()) GameMain::InAppWebViewControler.OnClickWebToSafeBrowsing(page(), "");
}
