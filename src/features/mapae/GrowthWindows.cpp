#include "features/mapae/GrowthWindows.h"

#include "core/Wallet.h"
#include "core/WordParticles.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Taps.h"
#include "features/mapae/MapaeGrowUpCon.h"
#include "ui/Helpers.h"

// --- prices

void TabletPrice::add(int kind, int64_t amount) {
  constexpr int ofCoins = 0, ofDiamonds = 1, ofPieces = 6;
  if (kind == ofCoins) coins += amount;
  if (kind == ofDiamonds) diamonds += amount;
  if (kind == ofPieces) pieces += amount;
}
bool TabletPrice::affordable() const {
  return coins <= GameMain::money && diamonds <= GameMain::rubies && pieces <= GameMain::mapaePiece;
}
void TabletPrice::show(Widget& coin, Widget& diamond, Widget& piece) const {
  showPrice(coin, coins, GameMain::money);
  showPrice(diamond, diamonds, GameMain::rubies);
  showPrice(piece, pieces, GameMain::mapaePiece);
}

namespace {
void showGrown(ItemIcon_New& icon, Widget& name, int tablet, int level) {
  const int grade = tablets::grade(tablet);
  icon.SetDirectly(tablets::icon(tablet, level), 0, AtlasType::BundleMapae);
  icon.SetGradeBg(grade);
  name = tablets::name(tablet, level);
  name.textColor(TextDataHolder::GetTextData_ItemInfo().GetItemColor(grade, false));
}
}  // namespace

// --- the windows

void Confirm_MapaeGrowUp::SetInfo(const TabletPrice& price, int tablet, int rate) {
  price.show(Text_Coin, Text_Diamond, Text_MapaePart);
  Text_SuccessPer = tablets::percent(rate);
  const int level = tablets::dataOf(tablet).iMapae_Level;
  showGrown(*itemIcon_BeforeMapae, Text_BeforeName, tablet, level);
  showGrown(*itemIcon_AfterMapae, Text_AfterName, tablet, level + 1);
}
void Confirm_MapaeGrowUp::ClickUpgrade() { above<MapaeGrowUpCon>(*this).ClickConfirmUpgrade(); }
void Confirm_MapaeGrowUp::Close() {
  above<MapaeGrowUpCon>(*this).StopUpgrade();
  UICon::Close();
}

bool Confirm_MapaeEvolution::SetInfo(const TabletPrice& price, double rate, int tablet,
                                     std::span<const int> materials) {
  const auto grown = [](int one) {
    return tablets::mostLevel(one) > 1 && tablets::dataOf(one).iMapae_Level >= tablets::mostLevel(one);
  };
  if (!grown(tablet)) return toast("진화할 수 없는 마패입니다."), false;
  if (!std::all_of(materials.begin(), materials.end(), grown))
    return toast("최대 성장 횟수를 달성한 마패만 재료로 사용 가능합니다."), false;
  price.show(Text_Coin, Text_Diamond, Text_MapaePart);
  Text_SuccessPer = tablets::percent(rate);
  TargetMapae->SetRegistMapaeInfo(tablet, true);
  for (size_t i = 0; i < TargetMaterialMapae.size(); ++i)
    TargetMaterialMapae[i].SetRegistMapaeInfo(i < materials.size() ? materials[i] : 0, true);
  return true;
}
void Confirm_MapaeEvolution::ClickSkip() {
  bSkip = !bSkip;
  fill();
}
void Confirm_MapaeEvolution::ClickConfirmEvolution() { above<MapaeGrowUpCon>(*this).ClickConfirmEvolution(); }
void Confirm_MapaeEvolution::Close() {
  above<MapaeGrowUpCon>(*this).StopUpgrade();
  UICon::Close();
}

void Control_MapaeAutoGrowUp::SetMapaeInfo(int tablet) {
  showGrown(*ItemIcon, Text_mapaeName, tablet, tablets::dataOf(tablet).iMapae_Level);
  const bool runs = above<MapaeGrowUpCon>(*this).isUpgrade();
  object().need<OnlyStops>().setEnabled(runs);  // its sign to close does
  usable(Button_Start, !runs);
}
void Control_MapaeAutoGrowUp::ClickAutoUpgrade() { above<MapaeGrowUpCon>(*this).beginAutoUpgrade(); }
void Control_MapaeAutoGrowUp::Close() {
  above<MapaeGrowUpCon>(*this).stopAutoUpgrade();
  UICon::Close();
}

void Control_MapaeEvolutionResult::SetEvolutionResult(int tablet) {
  ResultMapae->SetEvolutionResult(tablet);
  Text_Result = withParticles(fmt::format("마패 합성 결과 {}을(를) 획득했습니다.", ResultMapae->Text_Name.text()));
}
