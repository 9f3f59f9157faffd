// What a player does again and again.
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Camera.h"
#include "engine/world/CellDistance.h"
#include "net/NetworkMain.h"
#include "sandbox/walk/Walk.h"
#include "ui/framework/UIManager.h"
#include "startup/LoadingUIManager.h"
#include "features/chat/UICon_Chat.h"
#include "features/inventory/UICon_Inven.h"
#include "features/tutorial/TutorialEditor.h"
#include "world/characters/Character.h"
#include "world/characters/NpcKind.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"

namespace {
Vec2 placeOf(const Clickable& one) {  // on the screen
  const auto* who = dynamic_cast<const Character*>(&one);
  const Vec3 at =
      Camera::main()->toScreen(who ? who->centerPos->position() : one.object().position() + Vec3{0, 0.3f, 0});
  return {at.x, at.y};
}

constexpr const char *goesOn = "_Button_Next_Talk_BackGround", *questRow = "ListItem_QuestTapCon";
}  // namespace

bool Walk::inReach(const Clickable& one) {
  const Vec2 at = placeOf(one), size = Screen::size();
  return at.x > 0 && at.y > 0 && at.x < size.x && at.y < size.y && !Pointer::under(at);
}

void Walk::listen(const std::string& toWhat) {
  finger_.wait(toWhat, [this] { return finger_.free(goesOn); });
  while (finger_.free(goesOn)) {
    finger_.tap(goesOn);
    finger_.rest(0.2);
  }
}

void Walk::answerYes() {
  constexpr const char* buttons[] = {"RightBtn", "Button_Confirm", "_ConfirmBtn"};
  const char* yes = nullptr;
  finger_.wait("a question", [&] {
    for (const char* one : buttons)
      if (finger_.free(one)) yes = one;
    return yes;
  });
  finger_.tap(yes);
  finger_.rest(0.2);
}

void Walk::arriveAt(int map) {
  finger_.wait(fmt::format("map {}", map), [map] {
    return Scenes::active() == "Map_Scene_Game" && NetworkMain::currentOrder == ProcessOrder::regen &&
           GameMain::MyMapIndex == map && !GameMain::_LoadingUI->covers();
  });
  finger_.rest(1);
}

void Walk::tapOn(const Clickable& one) {
  if (!inReach(one)) throw Finger::Stuck(one.GetName() + " is out of the finger's reach");
  finger_.tapAt(placeOf(one));
}

void Walk::walkOn() {
  const Cell from = FieldObjectManage::me()->finaltilexy;
  for (const Cell way : {Cell{-4, 0}, {0, 4}, {4, 0}, {0, -4}, {-3, 0}, {0, 3}, {3, 0}, {0, -3}}) {
    const Cell to{from.x + way.x, from.y + way.y};
    const Vec3 at = Camera::main()->toScreen(GameMain::CelltoWorld(to));
    if (!GameMain::CheckTileAccessible(to) || Pointer::under({at.x, at.y})) continue;
    finger_.tapAt({at.x, at.y});
    return finger_.wait("the end of the walk", [to] { return FieldObjectManage::me()->finaltilexy == to; });
  }
  throw Finger::Stuck("there is no free ground around");
}

void Walk::walkTo(Cell goal, int near) {
  for (int taps = 0; distance(goal, FieldObjectManage::me()->finaltilexy) > near; ++taps) {
    if (taps == 20) throw Finger::Stuck("something is in the way");
    const Cell from = FieldObjectManage::me()->finaltilexy;
    Cell best = from;
    Vec3 place;
    for (int x = -4; x <= 4; ++x)
      for (int y = -4; y <= 4; ++y) {
        const Cell to{from.x + x, from.y + y};
        const Vec3 at = Camera::main()->toScreen(GameMain::CelltoWorld(to));
        if (distance(goal, to) < distance(goal, best) && GameMain::CheckTileAccessible(to) &&
            !Pointer::under({at.x, at.y}))
          best = to, place = at;
      }
    if (!(best == from)) finger_.tapAt({place.x, place.y});
    finger_.rest(2);
  }
}

Ref<Clickable> Walk::nearest(int kind) {
  Ref<Clickable> found;
  float least = 0;
  FieldObjectManage::each([&](Clickable& one) {
    const auto* its = dynamic_cast<const NpcKind*>(&one);
    if (!its || its->Index() != kind || !one.isAlive() || !inReach(one)) return;
    const float away = (placeOf(one) - Screen::size() * 0.5f).length();
    if (!found || away < least) found = one, least = away;
  });
  return found;
}

Clickable& Walk::person(int index) {
  Ref<Clickable> found;
  finger_.wait("person " + std::to_string(index), [&] { return bool(found = nearest(index)); });
  return *found;
}

void Walk::attack(int kind) {
  finger_.wait("a blow", [&] {
    using PlayerControl::Order;
    const auto target = PlayerControl::targetclickable;
    if (GameMain::mainQuest.IsClear) return true;  // it was the last one: whoever thanks him covers the field
    if (!target || !target->isAlive()) {
      if (const Ref<Clickable> next = nearest(kind)) tapOn(*next);
    } else if (PlayerControl::HaveWeActTarget() != Order::Attack && inReach(*target)) {
      tapOn(*target);
    }
    return FieldObjectManage::me<Character>()->IsActing();
  });
}

void Walk::say(const std::string& words) {
  constexpr const char* chat = "UIOpen:5";
  if (!shown<UICon_Chat>()) {
    finger_.tap("Click_MainMenu");
    finger_.waitFor(chat);
    finger_.tap(chat);
    finger_.wait("the chat", [] { return shown<UICon_Chat>(); });
    finger_.rest(0.3);
  }
  finger_.type("Chatting_InputField", words);
  finger_.tap("SendChat");
}

void Walk::order(const std::string& words) {
  say("/GM " + words);
  finger_.rest(0.3);
  leave(enum_UICon::UICon_Chat);
}

void Walk::useFromBag(int item) {
  if (!shown<UICon_Inven>()) finger_.tap("Button_Inven");
  const int tab = TextDataHolder::GetTextData_ItemInfo().find(item)->iItem_EquipType + 1;
  finger_.waitFor(fmt::format("ClickMainTab:{}", tab));
  finger_.rest(0.5);
  finger_.tap(fmt::format("ClickMainTab:{}", tab));
  const auto& cell = row<ListItem_Item_S>("item " + std::to_string(item), [&](const ListItem_Item_S& one) {
    const ItemLiveData_New* held = GameMain::inventoryItems_New.find(one.UlDataKey);
    return held && held->index == item;
  });
  finger_.tap(cell.object());
  finger_.rest(0.5);
  finger_.tap(cell.object());
}

void Walk::followGuide(const std::string& name, const std::function<bool()>& met) {
  const auto lit = [] {
    const auto* guide = shown<TutorialEditor>();
    return guide && guide->Light->shines() ? &*guide->Light : nullptr;
  };
  for (int taps = 1; !met(); ++taps) {
    step(fmt::format("{}, {}", name, taps), [&] {
      finger_.wait("the guide", [&] { return lit() || met(); });
      finger_.rest(0.7);
    });
    if (const Spotlight* light = lit(); light && !met()) finger_.tapAt(light->target().place());
    finger_.rest(0.5);
  }
}

void Walk::goOnWithQuest() { finger_.tap(questRow); }

void Walk::followQuest(int map) {
  finger_.rest(0.5);
  if (!finger_.free("Button_Confirm")) goOnWithQuest();  // some ask by themselves
  answerYes();
  arriveAt(map);
}

void Walk::takeQuest(int quest) {
  if (quest != 1) {  // most come by themselves, some behind a title
    finger_.rest(1);
    finger_.wait("the quest's offer", [&] { return finger_.free(goesOn) || finger_.free(questRow); });
    if (!finger_.free(goesOn)) goOnWithQuest();
  }
  listen("who offers the quest");
  answerYes();
  finger_.wait("the quest's beginning",
               [quest] { return GameMain::mainQuest.iQuestIndex == quest && GameMain::mainQuest.bProgress; });
}
void Walk::claimQuest(const std::string& name) {
  step(name, [&] {
    const int quest = GameMain::mainQuest.iQuestIndex;
    listen("thanks");
    finger_.wait("the next quest", [quest] { return GameMain::mainQuest.iQuestIndex != quest; });
    finger_.rest(1.5);
  });
  answerYes();
}
