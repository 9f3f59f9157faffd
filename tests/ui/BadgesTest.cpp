// What tells a player that something new is waiting.
#include "core/Collections.h"
#include "core/Events.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Quests.h"
#include "core/Settings.h"
#include "core/Skills.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/books/TextData_MonsterDogamInfo.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/companions/TextData_EightStoneInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "data/events/TextData_SeasonPass.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/content/Localization.h"
#include "features/chat/Tabs.h"
#include "net/packets/Session.h"
#include "support/Client.h"
#include "ui/badges/EventBadges.h"
#include "ui/badges/GrowthBadges.h"
#include "ui/badges/Hooks.h"
#include "ui/badges/ItemBadges.h"
#include "ui/badges/MenuBadges.h"
#include "ui/badges/QuestBadges.h"
#include "ui/badges/SocialBadges.h"
#include "ui/services/SimpleAlarmManager.h"

namespace {
using Icon = enum_MenuIcon_New;
using BadgeManager_New::isOn, BadgeManager_New::OnOffMeNuIcon;

struct MainScreen : View {
  MenuBadges badges{this};
  void onBuilt() override { BadgeManager_New::showOn(badges); }
};

struct Badges : Client {
  Badges() {
    UIManager::UIParent[0]->add<MainScreen>();
    frame();
  }
  ~Badges() override {
    TextDataHolder::GetTextData_ItemInfo() = {};
    TextDataHolder::GetTextData_ItemDogam() = {};
    TextDataHolder::GetTextData_SuJibInfo() = {};
    TextDataHolder::GetTextData_SuJibInfo_Item() = {};
    TextDataHolder::GetTextData_TransformInfo() = {};
    TextDataHolder::GetTextData_EightStoneInfo() = {};
    TextDataHolder::GetTextData_ZodiacStoneInfo() = {};
    TextDataHolder::GetTextData_MonsterDogamInfo() = {};
    TextDataHolder::GetTextData_QuestInfo() = {};
    TextDataHolder::GetTextData_SeasonPassInfo() = {};
    TextDataHolder::GetTextData_SKillInfo() = {};
  }
  void news(int type) { receive(SP_New_Sync{.iType = type}); }
};

TEST_F(Badges, AMarkInsideTheFoldedMenuShowsOnItsButtonToo) {
  OnOffMeNuIcon(Icon::Chat, true);  // beside the menu
  EXPECT_TRUE(shows("_obj_Badge_Chat"));
  EXPECT_FALSE(shows("_obj_InnerMenuIcon_Badge"));
  OnOffMeNuIcon(Icon::Event, true);
  OnOffMeNuIcon(Icon::Mapae, true);
  OnOffMeNuIcon(Icon::Event, false);
  EXPECT_FALSE(shows("_obj_Badge_Event"));
  EXPECT_TRUE(shows("_obj_InnerMenuIcon_Badge"));
  OnOffMeNuIcon(Icon::Mapae, false);
  EXPECT_FALSE(shows("_obj_InnerMenuIcon_Badge"));
  EXPECT_TRUE(shows("_obj_Badge_Chat"));
}

TEST_F(Badges, TheNextCharacterSeesNoneOfTheLastOnes) {
  news(4);
  GameMain::dic_Event[enum_EventData::AccessTime] = {};
  BadgeManager_New::CheckDelay_AccessLoginTime();
  EXPECT_TRUE(shows("_obj_Badge_Mail"));
  TextDataHolder::GetTextData_ItemDogam().list_CanRegist_DogamItemIndex = {5};
  TextDataHolder::GetTextData_SeasonPassInfo().dic_SeasonPass[1].bNeedBadge = true;
  resetStates(Life::Character);
  BadgeManager_New::StartServerSet(0);
  EXPECT_FALSE(shows("_obj_Badge_Mail"));
  BadgeManager_New::SetDogamBadge();
  EXPECT_FALSE(shows("_obj_Badge_ItemDogam"));
  BadgeManager_New::CheckSeasonPassBadge();
  EXPECT_FALSE(shows("_obj_Badge_SeasonPass"));
  GameMain::dic_Event[enum_EventData::AccessTime] = {};
  advance(61);
  EXPECT_EQ(GameMain::dic_Event[enum_EventData::AccessTime].dwProgressInfo, 0u);
  BadgeManager_New::StartServerSet(1 << 2);
  EXPECT_TRUE(shows("_obj_Badge_Mail"));
}

TEST_F(Badges, EachPieceOfNewsMarksItsButton) {
  const std::pair<int, Icon> cases[] = {{2, Icon::Mail},   {3, Icon::Exchange},     {4, Icon::Mail},
                                        {12, Icon::Pet},   {13, Icon::ZodiacStone}, {14, Icon::Transform},
                                        {16, Icon::Mapae}, {30, Icon::Exchange}};
  for (auto [type, icon] : cases) {
    resetStates(Life::Character);
    for (int unknown : {0, 42}) news(unknown);
    EXPECT_FALSE(BadgeManager_New::innerMenuBadge);
    news(type);
    EXPECT_TRUE(isOn(icon)) << type;
  }
}

TEST_F(Badges, ASaleStaysMarkedUntilBothMarketsAreSettled) {
  news(3);
  news(30);
  BadgeManager_New::Update_Exchange_Off(ZoneTab::Local);
  EXPECT_TRUE(isOn(Icon::Exchange));
  BadgeManager_New::Update_Exchange_Off(ZoneTab::World);
  EXPECT_FALSE(isOn(Icon::Exchange));
}

TEST_F(Badges, EventTabsAreCheckedOnceAfterABurst) {
  auto& event = GameMain::dic_Event[enum_EventData::NewMemberAttend];
  event = {.dwProgressInfo = 0b111, .dwRewardInfo = 0b011};
  BadgeManager_New::CheckTabBadge(false);
  advance(0.2);
  BadgeManager_New::CheckTabBadge(false);
  advance(0.2);
  EXPECT_FALSE(isOn(Icon::Event));
  advance(0.2);
  EXPECT_TRUE(isOn(Icon::Event));
  event.dwRewardInfo = 0b111;
  BadgeManager_New::CheckTabBadge(false);
  advance(0.4);
  EXPECT_FALSE(isOn(Icon::Event));
}

TEST_F(Badges, NoMarkStaysOfAnEventThatEndedUnseen) {
  GameMain::list_Event_Buff = {{.uStartTime = 1}};
  GameMain::dic_Event[enum_EventData::TodaysBuff] = GameMain::list_Event_Buff[0];
  BadgeManager_New::CheckTabBadge(true);
  advance(0.4);
  EXPECT_TRUE(isOn(Icon::Event));
  GameMain::list_Event_Buff.clear();
  GameMain::dic_Event.clear();
  BadgeManager_New::CheckTabBadge(true);
  advance(0.4);
  EXPECT_FALSE(isOn(Icon::Event));
}

TEST_F(Badges, TimeInTheGameBringsItsRewardWithTheNextMinute) {
  GameMain::dic_Event[enum_EventData::AccessTime].dwProgressInfo = 1799;
  GameMain::list_Event_AccessTime_Reward = {
      {.m_byType = 1, .iVar3 = 600, .bReward = true}, {.m_byType = 1, .iVar3 = 1800}, {}};  // no step
  BadgeManager_New::CheckTabBadge(true);
  BadgeManager_New::CheckTabBadge(false);  // the later call doesn't forget that the events came
  advance(0.4);
  EXPECT_FALSE(isOn(Icon::Event));
  advance(60.1);
  EXPECT_TRUE(isOn(Icon::Event));
}

struct Books : Badges {
  static constexpr int sword = 5, herb = 6;
  Books() {
    auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    rows[sword] = {
        .iItem_Index = sword, .iItem_EquipType = 0, .iItem_EquipLoc = 2, .iItem_Job = -1, .iItem_UseSuJib = 1};
    rows[herb] = {.iItem_Index = herb, .iItem_EquipType = 2, .iItem_UseSuJib = 1};
    TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo[1] = {};
    auto& places = TextDataHolder::GetTextData_SuJibInfo_Item();
    places.m_dicTextData_SuJibInfo_Item[70] = {.iSuJibItem_Index = 70,
                                               .List_iSuJibItem_ItemIndex = {sword, herb},
                                               .List_iSuJibItem_Var = {3, 10},
                                               .iSuJibItem_SID = 1};
    for (int item : {sword, herb}) places.m_dicMapping_Item[item] = {&places.m_dicTextData_SuJibInfo_Item.at(70)};
  }
  static ItemLiveData_New& own(ItemLiveData_New item) { return GameMain::inventoryItems_New[item.unique] = item; }
  static bool canCollect() {
    BadgeManager_New::Change_InventoryItem_All();
    return !GameMain::listSuJibRegisterable_Item.empty();
  }
};

TEST_F(Books, ACollectionTakesTheRightItemOnlyWhenItIsFree) {
  ItemLiveData_New& blade = own({.index = sword, .unique = 1, .qtx = 1, .reinforcement = 4});
  EXPECT_FALSE(canCollect());
  blade.reinforcement = 3;
  EXPECT_TRUE(canCollect());
  EXPECT_TRUE(shows("_obj_Badge_ItemDogam"));
  blade.boundType = true;
  EXPECT_FALSE(canCollect());
  EXPECT_FALSE(shows("_obj_Badge_ItemDogam"));
  blade.boundType = false;
  GameMain::equipedSet_New[2][1] = {};  // in a preset that isn't worn
  EXPECT_FALSE(canCollect());
  own({.index = herb, .unique = 2, .qtx = 6});
  EXPECT_FALSE(canCollect());
  own({.index = herb, .unique = 3, .qtx = 4, .boundType = true});
  EXPECT_TRUE(canCollect()) << "one free stack is enough: all count";
}

TEST_F(Books, LockingAnItemTakesOnlyItsOwnEntriesAway) {
  TextDataHolder::GetTextData_ItemDogam().dic_AttainItemDogam[herb] = false;
  own({.index = sword, .unique = 1, .qtx = 1, .reinforcement = 3});
  ItemLiveData_New& leaf = own({.index = herb, .unique = 2, .qtx = 1});
  EXPECT_TRUE(canCollect());
  EXPECT_EQ(TextDataHolder::GetTextData_ItemDogam().list_CanRegist_DogamItemIndex, std::vector{herb});
  leaf.itemLock = ItemLock::Lock;
  BadgeManager_New::On_Lock_Item(true, 2);
  EXPECT_TRUE(TextDataHolder::GetTextData_ItemDogam().list_CanRegist_DogamItemIndex.empty());
  EXPECT_EQ(GameMain::listSuJibRegisterable_Item, std::vector{70});
}

TEST_F(Books, WhatLeavesCanNoLongerBeCollected) {
  own({.index = sword, .unique = 1, .qtx = 1, .reinforcement = 3});
  EXPECT_TRUE(canCollect());
  BadgeManager_New::Change_InventoryItem(uint64_t(1), true);  // told before it is gone
  GameMain::inventoryItems_New.erase(1);
  frame();
  EXPECT_TRUE(GameMain::listSuJibRegisterable_Item.empty());
  EXPECT_FALSE(isOn(Icon::ItemDogam));
}

TEST_F(Books, TheInventoryStaysMarkedWhileThereIsSomethingToPutOn) {
  BadgeManager_New::Change_InventoryItem(uint64_t(1), false);
  own({.index = sword, .unique = 1, .qtx = 1});
  EXPECT_TRUE(BadgeManager_New::IsContainsItem_Inven(1));
  BadgeManager_New::ClearList_InvenBadgeUnique(std::vector<uint64_t>{1}, false);
  EXPECT_FALSE(BadgeManager_New::IsContainsItem_Inven(1));
  EXPECT_TRUE(isOn(Icon::Inventory));
  constexpr int cap = 7;
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[cap] = {.iItem_EquipLoc = 3, .iItem_Job = -1};
  own({.index = cap, .unique = 2, .qtx = 1});
  GameMain::equipedSet_New[0][2] = ItemEquipPos_New(3);
  BadgeManager_New::ClearList_InvenBadgeUnique(false, false);
  EXPECT_FALSE(isOn(Icon::Inventory)) << "the last one decides";
}

TEST_F(Books, TheMonsterBookIsMarkedWhileThereIsSomethingToDoInIt) {
  constexpr int fang = 30, monsterBookItem = 41;
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[fang] = {.iItem_EquipType = 2,
                                                                             .iItem_DetailType = monsterBookItem};
  auto& tiger = TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo[1];
  tiger = {.iSubTab = 4, .iCollection_ItemIndex = fang, .iCollection_NeedCount = 2};
  GameMain::monsterDogamGroupInfo[4] = false;
  const auto marked = [] {
    BadgeManager_New::LoginMonsterBook_BadgeCheck(0);
    return isOn(Icon::NPCDogam);
  };
  EXPECT_FALSE(marked());
  own({.index = fang, .unique = 1, .qtx = 1});
  EXPECT_TRUE(marked()) << "a held item can be used";
  GameMain::inventoryItems_New.clear();
  tiger.iCollectedCount = 2;
  EXPECT_TRUE(marked()) << "its reward waits";
  tiger.bReceive = true;
  EXPECT_TRUE(marked()) << "its group's reward waits";
  GameMain::monsterDogamGroupInfo[4] = true;
  EXPECT_FALSE(marked());

  tiger.bReceive = false;
  TextDataHolder::GetTextData_MonsterDogamInfo().list_monsterItemInfo = {fang};
  BadgeManager_New::Change_InventoryItem(uint64_t(2), false);  // told before the item is there
  own({.index = fang, .unique = 2, .qtx = 1});
  BadgeManager_New::Change_InventoryItem_All();
  EXPECT_TRUE(isOn(Icon::NPCDogam)) << "a find can be used";
}

TEST_F(Badges, ANewShapeIsMarkedUntilSeenAndARedrawUntilDecided) {
  auto& shapes = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo;
  shapes[8].iTransform_Class = shapes[9].iTransform_Class = 3;
  BadgeManager_New::TransformList_Update({8, 9, 9, 404}, true);
  EXPECT_EQ(BadgeManager_New::Dic_TransformRank_Index.at(3), (std::vector{8, 9}));
  BadgeManager_New::Update_Transform_Redraw(false);
  EXPECT_TRUE(isOn(Icon::Transform)) << "nobody has looked at them";
  news(14);
  BadgeManager_New::Update_Transform_BadgeOff({{3, {8, 9}}});
  EXPECT_TRUE(BadgeManager_New::Dic_TransformRank_Index.empty());
  EXPECT_TRUE(isOn(Icon::Transform));
  BadgeManager_New::Update_Transform_Redraw(false);
  EXPECT_FALSE(isOn(Icon::Transform));
}

TEST_F(Badges, NewStonesAreMarkedByTheirGradeAndColour) {
  for (int stone : {1, 2}) {
    TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo[stone].iGrade = 2;
    TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo[stone].iES_Type = stone - 1;
  }
  BadgeManager_New::ZodiacStone_Update({1, 2}, true);
  EXPECT_TRUE(isOn(Icon::ZodiacStone));
  BadgeManager_New::Update_ZodiacStone_BadgeOff({{2, {1}}});  // the whole grade was in sight
  EXPECT_FALSE(isOn(Icon::ZodiacStone));

  BadgeManager_New::EightStorn_Update(2, true);
  EXPECT_TRUE(BadgeManager_New::WhiteEightStone_On);
  EXPECT_FALSE(BadgeManager_New::BlackEightStone_On);
  BadgeManager_New::Update_EightStorn_Redraw(true);
  EXPECT_TRUE(isOn(Icon::ZodiacStone)) << "they share a button";
}

TEST_F(Badges, AReachedGoalStaysMarkedWhateverElseIsChecked) {
  auto& quest = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[12];
  quest = {};
  quest.iQuest_Index = 12;
  quest.iQuest_Type = int(QuestType_New::Sub);
  quest.List_QuestTarget = {{.iQuest_Goal_Type = int(GoalType::Kill), .iQuest_Goal_Var = 5}};
  GameMain::dic_RegistSubQuestData[12].iQuestIndex = 12;
  BadgeManager_New::CheckQuest(QuestType_New::Sub, false);
  EXPECT_FALSE(isOn(Icon::Mission));
  GameMain::dic_RegistSubQuestData[12].iGoalCnt1 = 5;
  BadgeManager_New::CheckQuest(QuestType_New::Sub);
  EXPECT_TRUE(isOn(Icon::Mission));
  BadgeManager_New::On_Mission_Value_Change();
  BadgeManager_New::Update_RequestBadge();
  advance(1.1);
  EXPECT_TRUE(isOn(Icon::Mission));
  BadgeManager_New::Update_Remove_Quest(12);
  EXPECT_FALSE(isOn(Icon::Mission));
}

TEST_F(Badges, OnlyThoseWhoMayAnswerHearOfRequestsToTheGuild) {
  static badges::GuildPlace place;
  const Attach guild(badges::munpaInfo, []() -> std::optional<badges::GuildPlace> { return place; });
  const struct {
    badges::GuildPlace place;
    int news;
    bool marked;
  } cases[] = {{{0, 1}, 1, false}, {{7, 1}, 1, true},   {{7, 2}, 1, true}, {{7, 3}, 1, false},
               {{7, 1}, 11, true}, {{7, 2}, 11, false}, {{7, 0}, 17, true}};
  for (const auto& one : cases) {
    resetStates(Life::Character);
    place = one.place;
    news(one.news);
    EXPECT_EQ(isOn(Icon::Guild), one.marked) << "rank " << place.iClass << ", news " << one.news;
  }
  place = {};  // left, and on the next map
  BadgeManager_New::StartServerSet(1 << 1);
  EXPECT_FALSE(isOn(Icon::Guild));
}

TEST_F(Badges, WhispersAreUnreadUnlessTheOpenTabShowsThem) {
  BadgeManager_New::Update_Chat(true, int(enum_ChatType::World));
  EXPECT_FALSE(isOn(Icon::Chat));
  BadgeManager_New::Update_Chat(true, int(enum_ChatType::Whisper));
  EXPECT_TRUE(isOn(Icon::Chat));
  BadgeManager_New::Update_Chat_Off({{enum_ChatType::Whisper, false}});  // a tab without whispers
  EXPECT_TRUE(isOn(Icon::Chat));
  BadgeManager_New::Update_Chat_Off(enum_ChatType::Whisper);
  EXPECT_FALSE(isOn(Icon::Chat));

  UIManager::dic_UICon[enum_UICon::UICon_Chat] = UIManager::UIParent[0]->add<UICon>();
  for (const enum_ChatSetting tab : {enum_ChatSetting::Whisper, enum_ChatSetting::World}) {
    chat::chooseTab(tab);
    BadgeManager_New::Update_Chat(true, int(enum_ChatType::Whisper));
    EXPECT_EQ(isOn(Icon::Chat), tab != enum_ChatSetting::Whisper);
  }
}

TEST_F(Badges, ATextTellsOfMailUnlessAPrizeJustDid) {
  Localization::import("Key,Korean\nUI.Mail.System.GetPost,우편\n");
  GameMain::uSettings[size_t(SettingArray::SettingBit_Alarm)] = 1;
  const auto told = [&] {
    news(2);
    const auto toast = SimpleAlarmManager::get()->AlarmHost->child("ListItem_SimpleAlarm");
    return toast->activeSelf();
  };
  EXPECT_FALSE(told()) << "before the event window is known";
  UIManager::dic_UICon[enum_UICon::UICon_Event] = UIManager::UIParent[0]->add<UICon>();
  {
    const Attach prizes(badges::prizesShow, [] { return true; });
    EXPECT_FALSE(told());
  }
  EXPECT_TRUE(told());
  Localization::clear();
}

TEST_F(Badges, WithPointsToSpendSkillsAreMarkedWhileOneCanRise) {
  PlayData::_Stat.BonusSkillPoint = 2;
  GameMain::holdSkill[4].iSkillLevel = 10;
  BadgeManager_New::Dic_SkillBadge = {{4, false}, {5, false}};
  BadgeManager_New::ClearList_SkillBadge({4});
  EXPECT_FALSE(isOn(Icon::Skill));
  GameMain::holdSkill[6].iSkillLevel = 9;
  BadgeManager_New::ClearList_SkillBadge({5});
  EXPECT_TRUE(isOn(Icon::Skill));
}

TEST_F(Badges, ALostSkillTakesOnlyItsOwnMarkAway) {
  auto& skills = TextDataHolder::GetTextData_SKillInfo();
  for (int skill : {4, 5}) {
    skills.m_dicTextData_SKillInfo_New[skill][1]._SkillBaseType = SkillBaseType::Active;
    skills.m_dicTextData_SKillInfo_FirstLevel[skill] = 1;
  }
  constexpr int learnt = 0, removed = 2;
  BadgeManager_New::SkillChange(learnt, 4);
  BadgeManager_New::SkillChange(removed, 5);
  EXPECT_TRUE(isOn(Icon::Skill));
  BadgeManager_New::SkillChange(removed, 4);
  EXPECT_FALSE(isOn(Icon::Skill));
  OnOffMeNuIcon(Icon::Skill, true);  // there are points to spend
  BadgeManager_New::SkillChange(removed, 5);
  EXPECT_TRUE(isOn(Icon::Skill));
}
}  // namespace
