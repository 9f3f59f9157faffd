#include "features/eightstones/older/EightStoneRegistCon.h"

#include "core/Growth.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/eightstones/older/EightStoneUIContainer.h"
#include "world/effects/Effects.h"

int older::stonesAtHand(int stone) { return eightstones::held(stone) - int(eightstones::isWorn(stone)); }
std::string older::effectsOf(const std::vector<int>& stones) {
  OrderedMap<int, int> sums;
  for (const int stone : stones)
    for (const auto& [stat, value] : eightstones::row(stone)->dicES_Stats) sums[stat] += value;
  std::string lines;
  for (const auto& [stat, value] : sums) lines += items().GetStatData(stat, value) + "\n";
  return lines.empty() ? "-" : lines;
}

void ListItem_ESRegist::SetStone(int stone) {
  EightStoneIcon->SetIcon(stone);
  Image_Loc.shown(EightStoneIcon->stone == 0);
}
void ListItem_ESRegist::ClickListItem() {
  using enum EightStoneRegistCon::DetailInfoType;
  above<EightStoneRegistCon>(*this).SetDetailInfo(EightStoneIcon->stone, Registered);
}

void EightStoneRegistCon::onBuilt() {  // a line leads from the middle to each place
  constexpr float degrees = 57.29578f, thick = 160;
  for (size_t i = 0; i < ListItem_ESRegist.size(); ++i) {
    const Vec2 place = ListItem_ESRegist[i].object().placement.position;
    SceneObject& line = ListItem_ESLine[i].object();
    line.placement.position = place / 2;
    line.setSize({std::hypot(place.x, place.y), thick});
    line.setRotation(Quat::euler({0, 0, std::atan2(place.y, place.x) * degrees}));
  }
}
void EightStoneRegistCon::Open() {
  show();
  page_ = GameMain::eightStone_SetType;
  DetailInfoClose();
}
void EightStoneRegistCon::RegistResult() {
  const auto before = shown_;
  SetRegistEightStone();
  const bool there = clicked_ != 0 && (type_ == DetailInfoType::Registered || older::stonesAtHand(clicked_) > 0);
  if (there && shown_ == before) return showDetail(*eightstones::row(clicked_));  // he only has more of them, or fewer
  DetailInfoClose();
  constexpr int putIn = 3;
  for (size_t i = 0; i < shown_.size(); ++i)
    if (shown_[i] != 0 && shown_[i] != before[i])
      GameMain::OutPoolEffect_UI_ItemIcon_Set(putIn, ListItem_ESRegist[i].object());
}

// --- all that he wears

void EightStoneRegistCon::DetailInfoClose() {
  clicked_ = 0;
  type_ = DetailInfoType::Held;
  DetailInfo.hide();
  EffectInfo.show();
  Text_Effect_Explain = older::effectsOf(eightstones::on(page_));
  SetRegistEightStone();
  above<EightStoneUIContainer>(*this).ListItem_ESHold.refresh();
}
void EightStoneRegistCon::SetRegistEightStone() {
  const auto* chosen = eightstones::row(clicked_);
  const int its = chosen ? chosen->iES_EquipLoc % eightstones::placesOfAPage : -1;
  CenterEff.hide();
  for (int i = 0; i < eightstones::placesOfAPage; ++i) {
    ::ListItem_ESRegist& place = ListItem_ESRegist[size_t(i)];
    place.SetStone(wornAt(i));
    shown_[size_t(i)] = place.EightStoneIcon->stone;
    place.Image_Selected.shown(i == its && type_ == DetailInfoType::Registered);
    place.Image_Selected_RegistLoc.shown(i == its && type_ == DetailInfoType::Held);
    ListItem_ESLine[size_t(i)].shown(shown_[size_t(i)] != 0);
    if (shown_[size_t(i)] != 0) CenterEff.show();
  }
  usable(Button_AutoRegist, std::ranges::any_of(better(), std::identity{}));
}

// --- one stone

void EightStoneRegistCon::SetDetailInfo(int stone, DetailInfoType type) {
  const auto* its = eightstones::row(stone);
  if (!its) return;
  if (stone == clicked_ && type == type_) return ClickRegistOrRemove();
  if (type == DetailInfoType::Held && older::stonesAtHand(stone) < 1) return;
  clicked_ = stone;
  type_ = type;
  page_ = its->iES_Type;
  DetailInfo.show();
  EffectInfo.hide();
  showDetail(*its);
  SetRegistEightStone();
  above<EightStoneUIContainer>(*this).ListItem_ESHold.refresh();
}
void EightStoneRegistCon::showDetail(const _TextData_EightStoneInfo& stone) {
  const bool held = type_ == DetailInfoType::Held;
  Image_BotBG.shown(held);
  Text_Detail_Cnt = older::stonesAtHand(stone.iES_Index);
  Text_RegistOrRemove = held ? "장착" : "해제";
  Button_Type1_Detail.look(held ? "button" : "button.plain");
  Text_Detail_Name = stone.strES_Name;
  Text_Detail_Name.textColor(items().GetItemColor(stone.iES_Grade, false));
  Detail_EightStoneIcon->SetIcon(stone.iES_Index);
  Text_Detail_Explain = older::effectsOf({stone.iES_Index});
}

// --- what is asked of the server

void EightStoneRegistCon::ClickRegistOrRemove() {
  type_ == DetailInfoType::Held ? eightstones::wear(clicked_) : eightstones::takeOff(clicked_);
}
EightStoneRegistCon::Places EightStoneRegistCon::better() const {
  Places RegistID;
  for (const auto& [stone, held] : GameMain::dicEightStone_HoldData) {
    const auto* its = eightstones::row(stone);
    if (!its || its->iES_Type != page_ || held.iESCnt < 1) continue;
    int32_t& best = RegistID[size_t(its->iES_EquipLoc)];
    if (stone > std::max<int>(best, eightstones::wornAt(its->iES_EquipLoc))) best = stone;
  }
  return RegistID;
}
void EightStoneRegistCon::ClickAutoRegist() {
  if (const Places all = better(); clicked_ == 0 && std::ranges::any_of(all, std::identity{}))
    NetworkMain::EightStoneRegist(int(DetailInfoType::Held), all);
}
