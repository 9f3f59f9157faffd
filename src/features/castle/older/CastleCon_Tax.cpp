#include "features/castle/older/CastleCon_Tax.h"

#include "core/Icons.h"
#include "ui/framework/OlderWindows.h"

using namespace castle;

std::string CastleCon_Tax::MakeCastleState(int times) {
  return times < 1 ? "빈 주인" : fmt::format("{}회 수성 성공", times);
}
void ListItem_CastleCon_Tax::show(int castle) {
  const Known one = known(castle);
  const bool owned = hasOwner(one.castle());
  DataKey = castle;
  Image_Castle.sprite(UIManager::GetSprite(one.row().strCastle_Icon, AtlasType::PictureUIAtlas).name);
  Text_Catle_Name = nameOf(castle);
  setOrHide(Text_Catle_State, owned ? CastleCon_Tax::MakeCastleState(one.castle().iDefenseSucCnt) : "");
  Image_Munpa.shown(owned);
  Image_Munpa.sprite(UIManager::GetMunpaIcon(one.castle().m_MunpaSimpleInfo.iMarkIDX).name);
  Text_OwnerMunpa = owned ? one.castle().m_MunpaSimpleInfo.strName : "";
  Text_Tax = fmt::format("{}% / {}%", one.castle().iTaxRate, one.castle().iTaxRate_Tribute);
}
void ListItem_CastleCon_Tax::ClickListItem() { above<CastleCon_Tax>(*this).choose(int(DataKey)); }

void CastleCon_Tax::onBuilt() {
  listItem_CastleCon_Taxes.fill([this](ListItem_CastleCon_Tax& row, int i) { row.show(listed_[size_t(i)]); });
}
void CastleCon_Tax::fill() {
  if (GameMain::dic_Castle.empty())
    whenKnown([] {
      if (auto* const screen = older::shown<CastleCon_Tax>()) screen->fill();
    });
  listed_.clear();
  for (const auto& [castle, its] : GameMain::dic_Castle)
    if (known(castle)) listed_.push_back(castle);
  listItem_CastleCon_Taxes.count(listed_.size());
  Text_Munpa_Gold = "";
  Text_Munpa_Money = "";
  choose(listed_.empty() ? 0 : listed_[0]);
}
void CastleCon_Tax::Click_ManageMent() {
  const bool open = Text_Munpa_Gold.text().empty();
  Text_Munpa_Gold = open ? "문파골드 " + grouped(GameMain::munpa_Dia) : "";
  Text_Munpa_Money = open ? "문파엽전 " + grouped(GameMain::munpa_Coin) : "";
}
void CastleCon_Tax::choose(int castle) {
  const Known one = known(castle);
  if (!one) return;
  listItem_CastleCon_Taxes.choose(castle);
  Text_CastleName = nameOf(castle);
  Text_DefenseCount = MakeCastleState(one.castle().iDefenseSucCnt);
  Text_MunpaName = one.castle().m_MunpaSimpleInfo.strMasterName;
  Text_TradeTax = fmt::format("{}%", one.castle().iTaxRate);
  Text_LocalTax = fmt::format("{}%", one.castle().iTaxRate_Tribute);
}
