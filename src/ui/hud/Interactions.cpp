#include "ui/hud/Interactions.h"

#include "core/GameOption.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "engine/ui/Taps.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NpcKind.h"
#include "world/control/PlayerControl.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldItem.h"
#include "world/objects/FieldObjectManage.h"

HUD_PANEL(Interact_Button_ManageMent, "Interact", 45)

namespace {
bool IsValidNpc(const NpcKind& npc) {
  const auto function = enum_NpcFuntion(npc.row() ? npc.row()->iNPC_Function : 0);
  return function == enum_NpcFuntion::Potion || function == enum_NpcFuntion::Merits ||
         function == enum_NpcFuntion::Storage;
}
bool offersItself(const Clickable& one) {
  if (const auto* npc = dynamic_cast<const NpcKind*>(&one)) return IsValidNpc(*npc);
  const bool isSeen = one._ModelSocket && one._ModelSocket->object().activeSelf();  // it has flown out of his prey
  return dynamic_cast<const FieldItem*>(&one) && isSeen && FieldObjectManage::isMe(one.ownerUnique);
}

std::vector<Clickable*> inReach(Cell here) {  // the nearest first
  const float reach = std::min(GameMain::gameOption.MyPc_InteractRange, GameMain::gameOption.NPC_InteractRange);
  std::vector<std::pair<float, Clickable*>> found;
  for (const auto& [unique, one] : FieldObjectManage::liveFieldDic) {
    if (!one || !offersItself(*one)) continue;
    const float away = (Clickable::CelltoWorld(one->finaltilexy) - Clickable::CelltoWorld(here)).length();
    if (away <= reach) found.emplace_back(away, one.get());
  }
  std::stable_sort(found.begin(), found.end(), [](auto& a, auto& b) { return a.first < b.first; });
  std::vector<Clickable*> all;
  for (const auto& [away, one] : found) all.push_back(one);
  return all;
}
}  // namespace

void Interact_Button::onBuilt() {
  object().need<Control>().clicks.added.push_back([this] { Interact(); });
}
void Interact_Button::offer(const std::vector<Clickable*>& near, size_t place, bool hasMoved) {
  const bool touched = object().control->pressed;  // then nobody else comes under the thumb
  if (touched && holds(near, with_.get())) return;
  Clickable* const one = touched || place >= near.size() ? nullptr : near[place];
  object().setActive(one);
  if (with_.get() == one && !hasMoved) return;
  with_ = one;
  if (!one) return;
  const auto* npc = dynamic_cast<const NpcKind*>(one);
  if (npc) Taps::comesUp(object());  // what lies there may be picked up as fast as he taps
  const auto* item =
      npc ? nullptr : TextDataHolder::GetTextData_ItemInfo().find(dynamic_cast<FieldItem&>(*one).itemIndex);
  _Image.sprite(npc ? npc->row()->strNPC_Icon : item ? item->strItem_Sprite : "");
  _Bottom_Text = one->GetName();
}
void Interact_Button::Interact() {
  if (!with_) return;
  if (dynamic_cast<NpcKind*>(with_.get())) return PlayerControl::ProcessObjClick(*with_);
  PlayerControl::ClearAllAction();
  PlayerControl::SetClickedTarget(*with_);
  PlayerControl::SetActButton(true);
  PlayerControl::ContinueAct();
}

void Interact_Button_ManageMent::onBuilt() { place_ = object().placement.position; }
void Interact_Button_ManageMent::onFrame() {
  if (Clock::realTime() < next_) return;
  next_ = Clock::realTime() + 0.2;
  constexpr float roomy = 1000;  // on a lower display the little map's buttons reach down to them: they stand aside
  const bool isLow = object().parent()->height() < roomy;
  object().placement.position = place_ + (isLow ? Vec2{-470, -192} : Vec2{});
  const bool fights = PlayerControl::acts && !dynamic_cast<const FieldItem*>(PlayerControl::targetclickable.get());
  const bool free = player::isAlive() && !AutoPlay::autoPlaytoggle && !fights;
  const std::vector<Clickable*> near = free ? inReach(GameMain::myTile()) : std::vector<Clickable*>{};
  const size_t offered = std::min(near.size(), Interact_Button.size());
  const bool move = std::exchange(offered_, offered) != offered;
  for (size_t i = 0; i < Interact_Button.size(); ++i) Interact_Button[i].offer(near, i, move);
  // Who taps as fast as he can still does when nothing is left: he doesn't mean the ground behind.
  constexpr double stillTaps = 1;
  const auto isLoot = [](const Clickable* one) { return dynamic_cast<const FieldItem*>(one); };
  if (std::ranges::any_of(near, isLoot)) picksUp_ = Clock::realTime() + stillTaps;
  object().need<Control>().touchable = near.empty() && Clock::realTime() < picksUp_;
}
