#include "features/draws/older/CombineCards.h"

#include "data/books/TextData_BuJeogInfo.h"
#include "data/companions/TextData_HorseInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"

namespace {
const auto& talismans() { return TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo; }
const auto& horses() { return TextDataHolder::GetTextData_HorseInfo().m_dicTextData_HorseInfo; }
}  // namespace

void CombineCard::SetCard(int piece) {
  corRoutine.stop();
  piece_ = piece;
  bClicked = bOpen = false;
  Text_Name = "";
  showIcon("");
  Image_Deco_C.show();
  Image_ClickEff.hide();
  show();
}
void CombineCard::ClickResult() {
  if (std::exchange(bClicked, true)) return;
  Image_Deco_C.hide();
  flash();
  corRoutine = start(CardChangeEff());
}
void CombineCard::flash() {
  Image_ClickEff.hide();
  Image_ClickEff.show();
}
Routine CombineCard::CardChangeEff() {
  constexpr int icons = 30;
  const std::vector<int> pieces = all();
  for (int Counting = icons; Counting > 0 && !pieces.empty(); --Counting) {
    showIcon(face(pieces[size_t(Random::below(int(pieces.size())))])->icon);
    co_await seconds(0.1);
  }
  CardChangeEffEnd();
}
void CombineCard::CardChangeEffEnd() {
  if (std::exchange(bOpen, true)) return;
  corRoutine.stop();
  bClicked = true;
  if (const auto its = face(piece_)) {
    Image_Deco_C.hide();
    flash();
    showIcon(its->icon);
    Text_Name = its->name;
    if (its->grade > 0) Text_Name.textColor(items().GetItemColor(its->grade, false));
  }
  if (turned) turned();
}

std::vector<int> ListItem_BuJeogCombineResult::all() const { return talismans().keys(); }
std::optional<CombineCard::Face> ListItem_BuJeogCombineResult::face(int talisman) const {
  const auto* row = talismans().find(talisman);
  return row ? std::optional(Face{row->strBuJeog_Icon, row->strBuJeog_Name, row->iBuJeog_Grade}) : std::nullopt;
}
void ListItem_BuJeogCombineResult::showIcon(const std::string& icon) { ItemIcon->SetDirectly(icon, ""); }

std::vector<int> ListItem_HorseCombineResult::all() const { return horses().keys(); }
std::optional<CombineCard::Face> ListItem_HorseCombineResult::face(int horse) const {
  const auto* row = horses().find(horse);
  return row ? std::optional(Face{row->strHorse_Icon, row->strHorse_Name}) : std::nullopt;
}
void ListItem_HorseCombineResult::showIcon(const std::string& icon) {
  Image_Horse.sprite(icon);
  Image_Horse.shown(!icon.empty());
}
