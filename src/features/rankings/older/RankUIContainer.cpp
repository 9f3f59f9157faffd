#include "features/rankings/older/RankUIContainer.h"

#include "data/settings/TextData_Define.h"
#include "login/bridges/InAppWebViewController.h"
#include "ui/framework/OlderWindows.h"

namespace {
std::string page() { return TextDataHolder::GetTextData_Define().text("WebURL_AllRank"); }
}  // namespace

void AllRankButton::ClickAllRank() { GameMain::InAppWebViewControler.OnClickWebToSafeBrowsing(page(), ""); }

void RankUIContainer::onBuilt() {
  UICon_Ranking::onBuilt();
  Button_Type1_AllRank->Text_AllRank = "전체 순위";
  older::stand(*Button_Type1_AllRank, {1, 0}, {-30, 30});
}
void RankUIContainer::fill() {
  UICon_Ranking::fill();
  Button_Type1_AllRank->setActive(!page().empty());
}
