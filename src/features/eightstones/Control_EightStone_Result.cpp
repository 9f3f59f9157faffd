#include "features/eightstones/Control_EightStone_Result.h"

#include "core/Growth.h"
#include "features/eightstones/UICon_EightStone.h"
#include "world/effects/Effects.h"

int Control_EightStone_Result::page() const { return above<UICon_EightStone>(*this).page; }

void Control_EightStone_Result::draw() {
  const bool serves = page() == GameMain::eightStone_SetType;
  for (size_t i = 0; i < places; ++i)
    Image_EightStoneDir[i].SetIcon(eightstones::wornAt(page() * eightstones::placesOfAPage + int(i)));
  Image_EightStone.sprite(page() == eightstones::White ? "BG_EightStone_2" : "BG_EightStone");
  Text_Page = page() == eightstones::White ? "백석의 효과" : "흑석의 효과";
  Text_Type = serves ? "쓰는 중" : "이 면을\n쓰기";
  usable(Button_Type, !serves);
  Set_SetEffectText(above<UICon_EightStone>(*this).List->chosen());
}

void Control_EightStone_Result::Set_SetEffectText(int NewIndex) {
  const TextData_EightStoneInfo& table = TextDataHolder::GetTextData_EightStoneInfo();
  const auto statsOf = [&](const std::vector<int>& stones) {
    StatFuntion::Stats stats;
    for (const auto& [stat, value] : table.GetStat(stones, true))
      stats.add(stat, StatFuntion::Item_GetStr_Diff(stat, value).SetArrowSign(true).SetPositiveSign(true));
    return stats;
  };
  std::vector<int> stones = eightstones::on(page());
  const StatFuntion::Stats now = statsOf(stones);
  const auto* candidate = eightstones::row(NewIndex);
  std::vector<std::string> lines;
  if (candidate && !eightstones::isWorn(NewIndex)) {
    std::erase(stones, eightstones::wornAt(candidate->iES_EquipLoc));
    stones.push_back(NewIndex);
    lines = StatFuntion::MakeStr_Item_Info_Compare(now, statsOf(stones));
  } else {
    lines = StatFuntion::MakeStr_Item_Info_Single(0, now);
  }
  for (size_t i = 0; i < Text_SetStat.size(); ++i) setOrHide(Text_SetStat[i], i < lines.size() ? lines[i] : "");
  _Obj_StatListNone.shown(lines.empty());
  const int chosen = candidate ? candidate->iES_EquipLoc - page() * eightstones::placesOfAPage : -1;
  for (size_t i = 0; i < places; ++i) SlotSelected[i].shown(int(i) == chosen);
}

void Control_EightStone_Result::EightStoneEffect(int place) {
  const int direction = place - page() * eightstones::placesOfAPage;
  if (direction >= 0 && direction < int(places))
    effect(eightstones::wornAt(place) != 0 ? "On" : "Off", Image_EightStoneDir[size_t(direction)].object());
}
void Control_EightStone_Result::TurnEffect() { effect("Page", *Image_EightStone.object().parent()); }
void Control_EightStone_Result::effect(const char* kind, SceneObject& where) {
  const char* const color = page() == eightstones::White ? "White" : "Black";
  GameMain::OutPoolEffect_UI(fmt::format("UI_EFF_EightStone{}_{}", kind, color), where);
}
void Control_EightStone_Result::OnClickType() {
  if (!above<UICon_EightStone>(*this).List->working()) NetworkMain::EightStoneSet(page());
}
void Control_EightStone_Result::ClickPlace(int direction) {
  above<UICon_EightStone>(*this).List->ClickListItem(
      eightstones::wornAt(page() * eightstones::placesOfAPage + direction));
}
