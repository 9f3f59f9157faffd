// What opens for the player and when, the marks on what is selected, and who hears of changes.
#include "core/Quests.h"
#include "core/Texts.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/ui/LayoutGroup.h"
#include "net/session/MapLoad.h"
#include "support/Client.h"
#include "ui/framework/Gates.h"
#include "ui/framework/Markers.h"
#include "ui/framework/Refresh.h"

namespace {
// Names of the screens whose hooks have run, in the order of the calls. All tests here share it,
// so the fixture empties it before each one.
std::vector<std::string> heard;

// The body never uses N. It only makes each alias a type of its own, so that three screens with
// the same behaviour can be registered under three keys.
template <int N>
struct Listening : UICon {
  void OnItemsChanged() override { heard.push_back(nameOf(_enum_UICon)); }
  void OnTaxChanged() override {
    // The name goes in before the throw, so the list shows that the call arrived even though it
    // failed.
    heard.push_back(nameOf(_enum_UICon));
    throw Failure("a screen that fails");
  }
};
using Market = Listening<0>;
using Bag = Listening<1>;
using News = Listening<2>;

struct MenuBar : View {
  int trades = 0;
  WIDGETS(Text_Title)
  CLICKS(ClickExchange)
  void ClickExchange() { ++trades; }
};

struct Gates : Client {
  // Quest 20 gets a name and is the highest index, quest 3 carries the tutorial mark. The tests
  // build on these two: 19 is one short of the gate, 20 reaches it.
  Gates() {
    heard.clear();
    ScreenDefinition<Market>(enum_UICon::UICon_Exchange, enum_WindowType::Small, enum_SortingLayer::UIMiddle, 0);
    ScreenDefinition<Bag>(enum_UICon::UICon_Inven, enum_WindowType::Small, enum_SortingLayer::UIMiddle, 0);
    ScreenDefinition<News>(enum_UICon::UICon_Event, enum_WindowType::Small, enum_SortingLayer::UIMiddle, 0);
    auto& quests = TextDataHolder::GetTextData_QuestInfo();
    quests.m_dicTextData_QuestInfo_New[20].strQuest_Name = "첫 거래";
    quests.m_dicTextData_QuestInfo_New[3].iQuest_Tutorial = 1;
    quests.iMaxQuestIndex = 20;
  }
  // The tables belong to TextDataHolder and outlive the fixture. Without this, an entry such as
  // Use_UpdateItem_Delay would still hold in the next test.
  ~Gates() override {
    TextDataHolder::GetTextData_QuestInfo() = {};
    TextDataHolder::GetTextData_Define() = {};
  }
};

TEST_F(Gates, AButtonOnlyExplainsItselfUntilItsQuestIsReached) {
  MenuBar& bar = UIManager::UIParent[0]->add<MenuBar>();
  frame();
  Control& button = *control("ClickExchange");
  // Renamed only after the lookup above, which goes by the old name.
  button.object().name = "Button_Exchange";
  // Pairs the button with the quest index that opens it. At 19 the click must not reach
  // ClickExchange, so trades stays 0 and an explanation is left in strExpain instead.
  UIManager::dic_UiObjs = {{button, 20}};
  GameMain::mainQuest.iQuestIndex = 19;
  UIManager::BaseUIActiveController();
  button.click();
  EXPECT_EQ(bar.trades, 0);
  EXPECT_EQ(UIManager::iExchangeIndex, 20);
  EXPECT_FALSE(UIManager::strExpain.empty());
  EXPECT_FLOAT_EQ(button.color.a, 0.5f);

  GameMain::mainQuest.iQuestIndex = 20;
  UIManager::BaseUIActiveController();
  button.click();
  EXPECT_EQ(bar.trades, 1);
  EXPECT_TRUE(UIManager::bExchangeCheck);
  EXPECT_FLOAT_EQ(button.color.a, 1);

  // neverYet stands where the quest index was. The player is still at quest 20, which opened the
  // button a moment ago, yet the click no longer counts and trades stays 1.
  UIManager::dic_UiObjs = {{button, UIManager::neverYet}};
  UIManager::BaseUIActiveController();
  button.click();
  EXPECT_EQ(bar.trades, 1);
  EXPECT_EQ(UIManager::strExpain, tr("SYSTEM.ERROR.Wait.2"));
}

TEST_F(Gates, CraftingKeepsWhatItDoesFirstWhileItIsLocked) {
  std::string done;
  Control& button = SceneObject::create("Button_Make", UIManager::UIParent[0].get()).need<Control>();
  button.clicks.fixed = {{[&] { done += "a"; }}, {[&] { done += "b"; }}};
  UIManager::dic_UiObjs = {{button, 20}};
  // While locked only the first handler runs: 19 gives "a", 19 again "a", 20 gives "ab", together
  // "aaab". The second 19 matters: locking a button that is already locked must not lose the "b"
  // that has to come back at 20.
  for (int quest : {19, 19, 20}) {
    GameMain::mainQuest.iQuestIndex = quest;
    UIManager::BaseUIActiveController();
    button.click();
  }
  EXPECT_EQ(done, "aaab");
}

TEST_F(Gates, TheServerClosesAFeatureAndOpensItAgain) {
  int prepared = 0;
  receive(SP_UI_HIDE_FLAG{._ui32UIType = SP_UI_HIDE_FLAG::Exchange, ._ui32Flag = 0});
  UIManager::UIOpen(keyOf<Market>, [&](enum_UICon) { ++prepared; });
  // Gives an opening that takes a few frames the time to happen, so that the check below means
  // something. The callback of the refused request is not kept either: it does not run when the
  // screen opens later.
  frames(4);
  EXPECT_FALSE(shown<Market>());
  receive(SP_UI_HIDE_FLAG{._ui32UIType = 99, ._ui32Flag = 0});
  receive(SP_UI_HIDE_FLAG{._ui32UIType = SP_UI_HIDE_FLAG::Exchange, ._ui32Flag = 1});
  open<Market>();
  EXPECT_TRUE(shown<Market>());
  EXPECT_EQ(prepared, 0);  // that request was refused
  EXPECT_EQ(UIManager::dic_HideUI.size(), 1u);
}

TEST_F(Gates, TheTutorialHoldsTheItemPanelsBack) {
  // Quest index and the expected answer, where true means that the panels may be used. Quest 7 has
  // no entry in the fixture's table and is held back like 3; 21 lies beyond iMaxQuestIndex and is
  // free like 20.
  for (const auto& [quest, free] : std::map<int, bool>{{3, false}, {7, false}, {20, true}, {21, true}}) {
    GameMain::mainQuest.iQuestIndex = quest;
    EXPECT_EQ(UIManager::Block_UIClick(false), free) << quest;
  }
}

TEST_F(Gates, TheBackKeyClosesNothingInTheTutorial) {
  open<Bag>();
  UIManager::dic_UICon[enum_UICon::Tutorial] = known<Bag>();  // its screen is loaded
  GameMain::mainQuest.iQuestIndex = 3;
  back();
  EXPECT_TRUE(shown<Bag>());
  // The quest index stays at 3, so this flag alone makes the back key work again.
  GameMain::_bTutorialClear = true;
  back();
  EXPECT_FALSE(shown<Bag>());
}

TEST_F(Gates, OpenScreensHearOfChangesInTheirOrder) {
  // Opened in the reverse of the order in which they must hear, so a plain walk in order of
  // opening would fail the check.
  open<News>();
  open<Market>();
  open<Bag>();
  UIManager::UpdateItem();
  EXPECT_EQ(heard, (std::vector<std::string>{"UICon_Inven", "UICon_Exchange", "UICon_Event"}));

  heard.clear();
  UIManager::Update_Tax();  // one that fails keeps nobody else from hearing
  // All three throw after noting their name. Three names mean that each failure was caught before
  // the next screen was called.
  EXPECT_EQ(heard.size(), 3u);
}

TEST_F(Gates, RefreshesWaitForTheNextFrameWhereTheOperatorWantsIt) {
  open<Bag>();
  // With this entry UpdateItem only counts the request; without it the screens hear at once, as in
  // the test before. Three requests end in a single call, and the count goes back to 0.
  TextDataHolder::GetTextData_Define().m_dicTextData_Define["Use_UpdateItem_Delay"] = "1";
  for (int i = 0; i < 3; ++i) UIManager::UpdateItem();
  EXPECT_TRUE(heard.empty());
  EXPECT_EQ(UIManager::UpdateItemRequestCount, 3);
  frames(3);
  EXPECT_EQ(heard.size(), 1u);
  EXPECT_EQ(UIManager::UpdateItemRequestCount, 0);
}

TEST_F(Gates, OneMarkMovesFromRowToRow) {
  SceneObject& list = SceneObject::create("List", UIManager::UIParent[1].get());
  SceneObject& first = SceneObject::create("First", &list);
  SceneObject& second = SceneObject::create("Second", &list);
  for (SceneObject* row : {&first, &second}) {
    // The mark is expected 20 larger each way: 300 by 100 gives 320 by 120. The LayoutGroup is
    // there because it could otherwise resize a mark that is a child of the row.
    row->setSize({300, 100});
    row->add<LayoutGroup>();
  }
  UIManager::Select_ListItem(&first);
  UIManager::Select_ListItem(&second);
  frame();
  EXPECT_TRUE(first.children().empty());
  ASSERT_EQ(second.children().size(), 1u);
  EXPECT_TRUE(UIManager::CheckParent_Select_ListItem(second));
  EXPECT_EQ(UIManager::Image_Select_ListItem->size(), (Vec2{320, 120}));  // the row's own layout leaves it alone

  // The mark is a child of this row when the row is destroyed, so the next selection must cope
  // with that and still mark the first row.
  second.destroy();
  frame();
  UIManager::Select_ListItem(&first);
  EXPECT_TRUE(UIManager::CheckParent_Select_ListItem(first));
  UIManager::Select_ListItemT(nullptr, false);
  EXPECT_FALSE(UIManager::CheckParent_Select_ListItem(first));
  UIManager::Complete_DogamItem(&first, true);
  // The row's size less 90 and 160. At a height of 100 that comes to -60, which is not raised to
  // zero.
  EXPECT_EQ(UIManager::Image_Complete_DogamItem->size(), (Vec2{210, -60}));
}

TEST_F(Gates, AMarkThatWasTakenAwayIsBackAtOnce) {
  SceneObject& item = SceneObject::create("Item", UIManager::UIParent[1].get());
  const auto selections = {UIManager::Select_ShowFuntion, UIManager::Select_ListItem};
  for (auto* select : selections) {
    // Set, taken away and set again with no frame in between, so a removal still under way must
    // not take the new mark with it. One child for each kind of mark also rules out doubles.
    for (SceneObject* target : {&item, static_cast<SceneObject*>(nullptr), &item}) select(target);
    frame();
  }
  EXPECT_EQ(item.children().size(), selections.size());
  EXPECT_TRUE(UIManager::Text_ShowFuntion);
}
}  // namespace
