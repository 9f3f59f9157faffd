// Ways on which he grows, and his guild with its training ground.
#include "core/Items.h"
#include "core/Player.h"
#include "engine/InputState.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "features/guild/GuildMessages.h"
#include "net/packets/Skills.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/skills/Skills.h"
#include "sandbox/game/training/TrainingGrounds.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ListItem_Item_S.h"

namespace {
using ways::arrange, ways::open, ways::tap, ways::Way;

void agree(Evening& his) {
  for (const char* const name : {"Click_RightBtn", "Button_Confirm", "RightBtn"})
    if (his.finger.free(name)) return tap(his, {name});
}
// Whatever of these he can tap, again and again; he agrees to what it comes to, and names a sum.
void tapAmong(Evening& his, const char* names, int times) {
  for (; times > 0 && Evening::onMap(); --times) {
    for (const char* const no : {"LeftBtn", "Button_Cancle"})
      if (his.finger.free(no)) tap(his, {no});  // he had agreed in vain
    tap(his, {names});
    his.rest(0.5);
    if (his.finger.free("InputField_Input")) tap(his, {"InputField_Input"});
    if (InputState::isTyping()) his.write(std::to_string(1000 << his.below(12)));
    if (his.happens(80)) agree(his);
    his.rest(0.5);
  }
}

// --- skills
void learn(Evening& his) {
  his.order("레벨 100");
  his.order(fmt::format("모든무공 {}", 1 + his.below(20)));
  his.order(fmt::format("스킬포인트설정 {}", 5 + his.below(30)));
  his.order("아이템 9503 3");
  his.order("스킬경험치 1 50");
  arrange(his, [&](sandbox::Player& me) {
    me.me().skillExp = 100 << his.below(10);
    me.send(SP_SKILL_PROFICIENCY_EXP{.i32SkillExp = me.me().skillExp});
  });
  his.rest(0.5);
}
void practice(Evening& his) {
  learn(his);
  open(his, enum_UICon::UICon_Mugong_New, {"ClickListItem", "ClickUpgradeBtn"});
  for (int times = 1 + his.below(4); times > 0; --times) {
    tap(his, {"ClickUpgrade", "ClickPlusLevel ClickMax ClickPlus", "ClickGrowUp"});
    his.rest(0.5);
    agree(his);
    his.rest(1);
  }
  tapAmong(his, "ClickReset ClickSubTab ClickListItem", 5);
}
// What he wears raises them, too.
void wearsSkills(Evening& his) {
  arrange(his, [](sandbox::Player& me) {
    SP_SKILL_LEVEL_UPDATE all;
    size_t place = 0;
    for (const auto& [index, skill] : me.me().skills)
      if (const SampleRow* const next = sandbox::skillRow(index, skill.level + 1);
          next && next->number("level") > skill.level && place < all._stSkillInfo.size())
        all._stSkillInfo[place++] = {index, skill.level, 1};
    me.send(all);
  });
}
void raiseSkills(Evening& his) {
  learn(his);
  if (his.happens(50)) wearsSkills(his);
  open(his, enum_UICon::UICon_Mugong_New, {"ClickMainTap", "ClickListItem", "ClickPlus", "Click_SkillUpgrade"});
  tap(his, {"ClickMainTap:3", "ClickListItem", "Click_PassiveSkill"});
  tapAmong(his, "Click_PassiveSkill Click_PassiveSkillBonus", 5);
  tap(his, {"Click_PassiveSkill:0", "Click_PassiveSkill:0", "Click_PassiveSkill:0"});  // in, out and in again
}

// What lies in the quick slots is used by itself once its slot was pulled down.
void tapItem(Evening& his, const std::vector<int>& wanted) {
  std::vector<Control*> all;
  for (const ListItem_Item_S* const cell : Scenes::all<ListItem_Item_S>(false)) {
    const ItemLiveData_New* const item = GameMain::inventoryItems_New.find(cell->UlDataKey);
    if (item && cell->object().control && std::ranges::count(wanted, item->index) && Finger::free(cell->object()))
      all.push_back(&*cell->object().control);
  }
  if (!all.empty()) his.press(*his.oneOf(all));
}
void forget(Evening& his) {
  raiseSkills(his);
  his.goHome();
  his.order("가방초기화");
  for (const char* const item : {"아이템 722 1", "아이템 723 1"}) his.order(item);
  open(his, enum_UICon::UICon_Inven, {"ClickMainTab:2"});
  for (int times = 2; times > 0; --times) tapItem(his, {722, 723}), tap(his, {"ClickButton:1"}), agree(his);
}
void slots(Evening& his) {
  static const std::vector<int> drinks{311, 312, 321, 404, 405}, potions{302, 304, 303};
  learn(his);
  his.order("가방초기화");
  open(his, enum_UICon::UICon_Mugong_New,
       {"ClickListItem", "ClickSlot", "ClickMainTap:1", "ClickListItem", "ClickSlot"});
  for (const int item : drinks) his.order(fmt::format("아이템 {} 5", item));
  for (const int item : potions) his.order(fmt::format("아이템 {} 50", item));
  his.goHome();
  open(his, enum_UICon::UICon_Inven, {"ClickMainTab:2"});
  for (int times = 3; times > 0; --times) tapItem(his, drinks), tap(his, {"ClickSlot"});
  for (int times = 2; times > 0; --times) tapItem(his, potions), tap(his, {"RegistPotion"});
  his.goHome();
  for (int slot = 0; slot < 8; ++slot)
    if (const SceneObject* const its = his.finger.find(fmt::format("{}{}", slot < 4 ? "Slot" : "Skill", slot % 4))) {
      const Vec2 place = its->screenRect().center();
      his.finger.drag(place, place - Vec2{0, 80}, 0.2);
    }
}

// --- awakening, and what else takes a stone
void awaken(Evening& his) {
  his.order("각성변신시간 600");
  his.rest(0.5);
  tap(his, {"Click_AwakeInfo", "OnClick"});
  for (int acts = 15; acts > 0; --acts) his.act();
  his.goHome();
  tap(his, {"Click_AwakeInfo", "OnClick"});
}
void openNodes(Evening& his) {
  his.order("아이템 5010 30");
  open(his, enum_UICon::UICon_Awakening, {});
  for (int nodes = 4 + his.below(12); nodes > 0; --nodes) tap(his, {"Click_TryAwake", "Click_ButtonNextProgress"});
}
void transcend(Evening& his) {
  his.order("돈 1000000");
  for (const char* const item : {"아이템 121 1", "아이템 201 1"})
    for (int pieces = 3; pieces > 0; --pieces) his.order(item);
  his.order("아이템 601 50"), his.order("아이템 602 50");
  open(his, enum_UICon::UICon_TranscendenceItem, {"ClickMainTab:0 ClickMainTab:1"});
  for (size_t tries = 0; tries < 6 && !his.finger.free("_TranscendenceButton"); ++tries) {
    const std::vector<Control*> places = ways::called("SelectItem");
    if (tries % 3 >= places.size()) continue;
    his.press(*places[tries % 3]);
    tap(his, {"ClickListItem", "ClickSelectItem"});
    his.rest(0.5);
  }
  tap(his, {"ClickTranscendenceButton"});
  if (his.happens(80)) his.rest(6), tap(his, {"ClickConfirm"});
}
void meridians(Evening& his) {
  his.order("아이템 716 1"), his.order("돈 1000000"), his.order("은화 5000");
  open(his, enum_UICon::UICon_CS_GyeongMaek, {"ClickItem", "ClickRestore", "RightBtn"});
  for (const int bead : {5003, 5008, 5009}) his.order(fmt::format("아이템 {} 900", bead));
  his.goHome();
  open(his, enum_UICon::UICon_GyeongMaek, {"ClickMainTab", "ClickSubTab"});
  const bool isTaught = his.happens(50);
  if (isTaught) {  // the first ones teach a skill, as long as they are open
    arrange(his, [](sandbox::Player& me) {
      constexpr int taught = 102, gone = -1;
      if (!me.me().skills.erase(taught)) return;
      me.send(SP_Skill_Upgrade{.iSkillID = taught, .iResultSkillLevel = gone});
      sandbox::tellStats(me);
    });
    tap(his, {"ClickMainTab:0", "ClickSubTab:0"});
  }
  for (int tries = isTaught ? 15 : his.below(5); tries > 0; --tries) tap(his, {"GyeongMaekFiveTry"}), his.rest(2);
  tap(his, {"GyeongMaekReset", "RightBtn Button_Confirm"});
}

// Relics are restored with energy that tributes bring.
void relics(Evening& his) {
  for (const char* const words : {"레벨 100", "돈 1000000", "가방초기화"}) his.order(words);
  for (int material = 601; material <= 606; ++material) his.order(fmt::format("아이템 {} 30", material));
  open(his, enum_UICon::UICon_Relics, {"ClickOblation"});
  for (int tributes = 3 + his.below(8); tributes > 0; --tributes)
    tap(his, {"ListItem_RelicTribute0 ListItem_RelicTribute1"});
  if (his.happens(50)) tap(his, {"OblationList0"});
  tap(his, {"OblationButtonClick", "ClickConfirm", "ClickMainTab", "ClickTab"});
  for (int relics = 4; relics > 0; --relics) {
    tapAmong(his, "ClickRestoreBtn ClickAutoBtn", 2);
    his.rest(his.between(0, 6));
    if (his.finger.free("CilckClose")) tap(his, {"CilckClose"});  // what it has brought
    tapAmong(his, "ClickTab ClickSkipBtn ClickSlot MiniInvenOpen", 1);
  }
}

// --- the training grounds
void train(Evening& his) {
  his.order("돈 1000000");
  for (const int ground : {1, 2}) {  // the second one in place of the first
    arrange(his, [&](sandbox::Player& me) {
      sandbox::TrainingGround& its = *sandbox::groundOf(*me.world, ground);
      if (!its.holder) its.holder = sandbox::guilds(*me.world).front()->unique, its.price = 1;
    });
    his.rest(3);
    UIManager::UIOpen(enum_UICon::UICon_Training_Enter, ground);
    his.rest(0.5);
    tap(his, {"ClickTimeControl:2", "ClickTimeControl:2 ClickTimeControl:3", "ClickEnter"});
    for (int questions = 2; questions > 0; --questions) his.rest(0.5), agree(his);
    his.goHome();
  }
  if (his.happens(50)) tap(his, {"ClickTimeTrainingOut", "RightBtn"});
}
// His guild holds them all.
void holdGrounds(Evening& his, bool areContested) {
  arrange(his, [&](sandbox::Player& me) {
    sandbox::Guild* const us = sandbox::guildOf(me);
    if (!us) return;
    us->coins += 100'000'000, us->diamonds += 100'000;
    sandbox::tellGuild(me);
    const auto phase = his.happens(50) ? sandbox::TrainingGround::Bidding : sandbox::TrainingGround::Defence;
    for (const int ground : {1, 2}) {
      sandbox::TrainingGround& its = *sandbox::groundOf(*me.world, ground);
      its.holder = us->unique;
      its.unspent = 5;
      its.money += 5'000'000;
      its.exp = sandbox::mostExp(ground);
      its.priceAgain = 0;
      its.defends = false;
      if (!areContested) continue;
      its.phase = phase;
      its.phaseEnds = me.world->time.now() + 30 + his.below(200);
      for (const sandbox::Guild* const one : sandbox::guilds(*me.world))
        if (one != us) its.bids[one->unique] = its.lastBid + 100;
    }
  });
}
void ownGround(Evening& his) {
  if (!guild::mine()) ways::foundGuild(his);
  const bool areContested = his.happens(50);
  holdGrounds(his, areContested);
  if (areContested) {
    open(his, enum_UICon::UICon_Training_List, {"ClickDetail", "ClickAuctionInfo"});
    tapAmong(his, "ClickBid ClickBidCancel ClickDefence", 6);
    return tap(his, {"ClickHelp"});
  }
  UIManager::UIOpen(enum_UICon::UICon_Training_Enter, 1 + his.below(2));
  his.rest(0.5);
  tap(his, {"ClickManage"});
  for (const char* const tab : {"ClickTab:0", "ClickTab:1", "ClickTab:2"}) {
    tap(his, {tab});
    tapAmong(his,
             "ClickCostChange SetIntro ClickGradeUp ClickStatInit ClickStatUp ClickAutoDefence ClickKeep ClickTakeOut "
             "ClickTakeOut_To_BangPaMaster ClickTakeOut_To_BangPaMembers",
             4);
  }
}

const Way whereTo[] = {{"his practice", practice},           {"his skills", raiseSkills},  {"skills forgotten", forget},
                       {"his quick slots", slots},           {"his awakening", awaken},    {"his nodes", openNodes},
                       {"a higher weapon", transcend, 3},    {"his meridians", meridians}, {"a training ground", train},
                       {"his guild's ground", ownGround, 2}, {"his relics", relics}};
}  // namespace
